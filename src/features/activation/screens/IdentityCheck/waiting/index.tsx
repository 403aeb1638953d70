import type { PropsWithChildren } from 'react';
import { Easing, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { isLineOperationRunningSelector } from '@/features/lines/state';
import { t } from '@/i18n';
import {
  FooterPage,
  Notice,
  NoticeText,
  PostRequestModal,
  ProgressBar,
  StatusEmblem,
  SubmitButton,
  Text,
  useAnnouncement,
  useThemeColors,
} from '@/kit';
import { back, navigate, useDeadEnd } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { checkIdStatus, nextPageAfterIdResubmission, setNextActionResubmission } from '../../../state';
import { useProcessCountdown } from './countdown';

interface WaitingPageProps {
  title?: string;
  /** Asks the customer for patience until she can go on. */
  request: string;
  buttonText: string;
  /** The button's name for screen readers, which must not change every second. */
  buttonName: string;
  isReady: boolean;
  isLoading: boolean;
  onContinue: () => void;
}

function WaitingPage(props: PropsWithChildren<WaitingPageProps>) {
  const { title, request, buttonText, buttonName, isReady, isLoading, onContinue, children } = props;
  const announcement = isReady ? t('SignUp.ConfirmPersonalInfo.idVerificationInProgress.ready') : '';
  useAnnouncement(announcement);

  return (
    <FooterPage
      footer={
        <SubmitButton
          text={buttonText}
          aria-label={buttonName}
          valid={isReady}
          isLoading={isLoading}
          onPress={onContinue}
        />
      }
    >
      <Notice visual={<StatusEmblem status="pending" />} title={title}>
        {!isReady && <NoticeText text={request} />}
        {children}
        <Text primary bold role="status" aria-live="polite" textAlign="center" style={styles.announcement}>
          {announcement}
        </Text>
      </Notice>
    </FooterPage>
  );
}

export function IdVerificationInProgress() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const { isOver, percent } = useProcessCountdown(0);
  const isLoading = useIsLoading('checkIdStatus');
  const isResubmission = useAppSelector(nextPageAfterIdResubmission) !== null;
  const text = t('SignUp.ConfirmPersonalInfo.idVerificationInProgress.continue');

  // Don't just go back: the page behind this one may belong to a payment that has been made.
  const leave = isResubmission ? back : () => navigate('confirmPlanDuringActivate');
  useDeadEnd(isLoading ? undefined : leave);

  return (
    <WaitingPage
      request={t('SignUp.ConfirmPersonalInfo.idVerificationInProgress.subtitle')}
      buttonText={text}
      buttonName={text}
      isReady={isOver}
      isLoading={isLoading}
      onContinue={() => dispatch(checkIdStatus())}
    >
      <View aria-hidden>
        <ProgressBar
          initialProgress={percent}
          progress={percent}
          easing={Easing.linear}
          easingDuration={1000}
          fillColor={currentTheme.primaryColor}
          style={[styles.bar, { backgroundColor: colors.textLightGray }]}
        />
      </View>
    </WaitingPage>
  );
}

export function IdVerificationInProgressDuringSIMSwap() {
  const dispatch = useAppDispatch();
  const { isOver, secondsLeft } = useProcessCountdown(-1);
  const isChecking = useIsLoading('checkIdStatus');
  const isSwapping = useAppSelector(isLineOperationRunningSelector);
  const counting = t('SignUp.ConfirmPersonalInfo.idVerificationInProgressSIMSwap.btnTimer', { time: secondsLeft });

  function checkForSwap() {
    // The previous check has reset this. Without it, the next check would start an activation instead of the swap.
    dispatch(setNextActionResubmission('swapSim'));
    dispatch(checkIdStatus());
  }

  return (
    <WaitingPage
      title={t('SignUp.ConfirmPersonalInfo.idVerificationInProgressSIMSwap.subtitle')}
      request={t('SignUp.ConfirmPersonalInfo.idVerificationInProgressSIMSwap.plsWait')}
      buttonText={secondsLeft > 0 ? counting : t('next')}
      buttonName={t('next')}
      isReady={isOver}
      isLoading={isChecking || isSwapping}
      onContinue={checkForSwap}
    >
      <PostRequestModal isLoading={isSwapping} />
    </WaitingPage>
  );
}

const styles = StyleSheet.create({
  bar: { width: 200, height: 10, borderRadius: 5 },
  announcement: { minHeight: 20 },
});
