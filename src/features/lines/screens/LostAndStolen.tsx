import { useState } from 'react';

import { currentTheme } from '@/config/themes';
import {
  currentSubscriptionPhoneNumberSelector,
  currentSubscriptionSelector,
  isSubscriptionActive,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import {
  BulletList,
  ConfirmationDialog,
  EmphasizedSubText,
  FooterPage,
  FullButton,
  Illustration,
  Notice,
  PostRequestModal,
} from '@/kit';
import { lineNumber } from '@/services/format/lines';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { OnceLinesAreKnown } from '../components';
import { suspendLine } from '../state';

function Suspension() {
  const dispatch = useAppDispatch();
  const phoneNumber = lineNumber(useAppSelector(currentSubscriptionPhoneNumberSelector));
  const isSuspending = useIsLoading('suspendSuccess');
  const [isAsking, setAsking] = useState(false);

  return (
    <FooterPage
      footer={
        <FullButton
          gradient
          text={t('Dashboard.LostAndStolen.suspendLineButton', { phoneNumber })}
          isLoading={isSuspending}
          onPress={() => setAsking(true)}
        />
      }
    >
      <Notice
        visual={<Illustration source={currentTheme.suspendLostSimImage} side={220} />}
        title={t('Dashboard.LostAndStolen.conditions')}
      >
        <BulletList points={([1, 2, 3, 4] as const).map(point => t(`Dashboard.LostAndStolen.consequence${point}`))} />
      </Notice>
      <ConfirmationDialog
        opened={isAsking}
        icon="question"
        title={t('Dashboard.LostAndStolen.modalConfirmationTitle')}
        confirmContent={
          <EmphasizedSubText gray text={t('Dashboard.LostAndStolen.modalConfirmationText', { phoneNumber })} />
        }
        confirmText={t('suspend')}
        cancel={() => setAsking(false)}
        confirm={() => {
          setAsking(false);
          dispatch(suspendLine());
        }}
      />
    </FooterPage>
  );
}

/** Suspends the current line, whose SIM is lost or stolen. */
export function LostAndStolen() {
  const line = useAppSelector(currentSubscriptionSelector);
  const isSuspending = useIsLoading('suspendSuccess');
  return (
    <OnceLinesAreKnown>
      {line && isSubscriptionActive(line) ? (
        <Suspension />
      ) : (
        <FooterPage>
          <Notice
            visual={<Illustration source={currentTheme.lostAndStolenImage} side={220} />}
            text={t('Dashboard.LostAndStolen.noLineToSuspend')}
          />
        </FooterPage>
      )}
      <PostRequestModal isLoading={isSuspending} />
    </OnceLinesAreKnown>
  );
}
