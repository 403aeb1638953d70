import type { ComponentProps } from 'react';

import { SuccessPage } from '@/features/lines/components';
import { t } from '@/i18n';
import { pop } from '@/services/navigation';
import { useIsLoading } from '@/services/store';

import { DoItLater } from '../../components/DoItLater';

function IssuePage(props: Pick<ComponentProps<typeof SuccessPage>, 'pageTitle' | 'isConfirming' | 'belowButtons'>) {
  return (
    <SuccessPage
      pageTitle={t('SignUp.RegisterPaymentDetails.titleFailed')}
      {...props}
      error={{ title: t('SignUp.Payment.error'), text: t('SignUp.Payment.callBankText') }}
      confirmButtonText={t('SignUp.Payment.callToActionText')}
      // This page and the card page.
      confirmButtonAction={() => pop(2)}
    />
  );
}

export const CardRegistrationIssue = () => <IssuePage />;

export const CardRegistrationIssueDuringActivate = () => (
  <IssuePage pageTitle={t('SignUp.RegisterPaymentDetails.title')} />
);

export const CardRegistrationIssueDuringSignUp = () => (
  <IssuePage isConfirming={useIsLoading('confirmPlan')} belowButtons={<DoItLater />} />
);
