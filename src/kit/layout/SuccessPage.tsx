import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { t } from '@/i18n';
import type { PageError } from '@/services/loadingStatus';
import { useDeadEnd, type ScreenProps } from '@/services/navigation';

import { FullButton } from '../buttons/FullButton';
import { SecondaryFullButton } from '../buttons/SecondaryFullButton';
import { Illustration } from '../icons/Illustration';
import { StatusEmblem } from '../icons/StatusEmblem';
import { HelpModal } from '../modals/HelpModal';
import { pageColumn } from './FooterPage';
import { GradientPage } from './GradientPage';
import { Notice, NoticeText } from './Notice';
import { WaitingRing } from './WaitingRing';

export interface SuccessPageProps {
  /** Says how the operation failed, or that it is still pending. Without it the page reports a success. */
  error?: PageError;
  /** True while the operation still runs. The page shows the texts for success, and the main button spins. */
  isWaiting?: boolean;
  /** The main button answers a question, so the back key must not do the same. It does nothing. */
  asksQuestion?: boolean;
  /** Shows the help button even if nothing has failed. */
  offersHelp?: boolean;
  /** Shows the icon of a failure even without an `error`. */
  icon?: boolean;
  pageTitle?: string;
  successImage?: ImageSourcePropType;
  successTitle?: string;
  successText?: string;
  /** A highlighted line between title and text, such as the gateway's reason or an order's id. */
  detail?: string;
  confirmButtonText: string;
  confirmButtonAction: () => void;
  /** True while the main button's action runs. The button spins, and the back key does nothing. */
  isConfirming?: boolean;
  /** What the back key does if it isn't the same as the main button. */
  onBackKey?: () => void;
  /** Drawn above the help button. */
  secondaryButton?: ReactNode;
  belowButtons?: ReactNode;
}

function useTitle(title = '') {
  const navigation = useNavigation<ScreenProps['navigation']>();
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
}

function visualOf({ error, icon, isWaiting, successImage }: SuccessPageProps) {
  const pending = <StatusEmblem status="pending" />;
  if (isWaiting) return <WaitingRing>{pending}</WaitingRing>;
  if (!icon && error?.isPending) return pending;
  if (icon || error) return <StatusEmblem status="failed" />;
  return successImage ? <Illustration source={successImage} /> : undefined;
}

function Buttons({ onGetHelp, ...props }: SuccessPageProps & { onGetHelp: () => void }) {
  const { error } = props;
  const hasFailed = error !== undefined && !error.isPending;
  return (
    <View style={styles.buttons}>
      <FullButton
        gradient={!props.isWaiting}
        inactiveColors={props.isWaiting}
        isLoading={props.isWaiting || props.isConfirming}
        text={props.confirmButtonText}
        onPress={() => props.confirmButtonAction()}
      />
      {props.secondaryButton}
      {(hasFailed || props.offersHelp) && (
        <SecondaryFullButton testID="submitTicketButton" text={t('getHelp')} onPress={onGetHelp} />
      )}
      {props.belowButtons}
    </View>
  );
}

/** Shows how an operation ended: done, failed or still pending. The customer can't go back, only use the buttons. */
export function SuccessPage(props: SuccessPageProps) {
  const { error } = props;
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  useTitle(props.pageTitle);
  const leave = props.onBackKey ?? props.confirmButtonAction;
  useDeadEnd(props.isWaiting || props.isConfirming || props.asksQuestion ? undefined : leave);

  return (
    <GradientPage>
      <ScrollView contentContainerStyle={styles.page}>
        <Notice visual={visualOf(props)} title={error?.title || props.successTitle}>
          <NoticeText selectable bold primary gray={false} text={props.detail} />
          <NoticeText text={error ? error.text : props.successText} />
        </Notice>
        <Buttons {...props} onGetHelp={() => setIsHelpOpen(true)} />
      </ScrollView>
      <HelpModal visible={isHelpOpen} press={() => setIsHelpOpen(false)} />
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  // Puts the buttons in the same place as on a `FooterPage`.
  page: { ...pageColumn, flexGrow: 1, gap: 24, paddingTop: 20, paddingBottom: 16 },
  buttons: { gap: 12 },
});
