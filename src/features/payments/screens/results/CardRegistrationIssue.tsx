/*
 * Shows that registering a card failed, in three variants that share IssuePage. They differ only
 * in the props they add, and in each the button leads back past the card pages.
 */
import type { ComponentProps } from 'react';

import { t } from '@/i18n';
import { SuccessPage } from '@/kit';
import { back, dropFromWayBack, type ScreenProps } from '@/services/navigation';
import { useIsLoading } from '@/services/store';

import { DoItLater } from '../../components/DoItLater';
import { managedCard, paymentFlows } from '../../state';

const CARD_PAGES = [managedCard, ...Object.values(paymentFlows).map(({ card }) => card)].map(({ page }) => page);

/** Returns to the page on which the customer chose the payment. */
function chooseAnother() {
  // The card pages must leave the way back first, or back() could land on one of them.
  dropFromWayBack(CARD_PAGES);
  back();
}

type IssuePageProps = Pick<ScreenProps, 'route'> &
  Pick<ComponentProps<typeof SuccessPage>, 'pageTitle' | 'isConfirming' | 'belowButtons'>;

/**
 * The spread comes after the default pageTitle, so a variant can replace it. A variant that wants
 * the default must omit the prop, as an explicit undefined would override it too.
 */
function IssuePage({ route, ...props }: IssuePageProps) {
  const text = t(route.params?.isUnanswered ? 'SignUp.Payment.notThisTime' : 'SignUp.Payment.callBankText');
  return (
    <SuccessPage
      pageTitle={t('SignUp.RegisterPaymentDetails.titleFailed')}
      {...props}
      error={{ title: t('SignUp.Payment.error'), text }}
      confirmButtonText={t('SignUp.Payment.callToActionText')}
      confirmButtonAction={chooseAnother}
    />
  );
}

export const CardRegistrationIssue = ({ route }: ScreenProps) => <IssuePage route={route} />;

export const CardRegistrationIssueDuringActivate = ({ route }: ScreenProps) => (
  <IssuePage route={route} pageTitle={t('SignUp.RegisterPaymentDetails.title')} />
);

export const CardRegistrationIssueDuringSignUp = ({ route }: ScreenProps) => (
  <IssuePage route={route} isConfirming={useIsLoading('confirmPlan')} belowButtons={<DoItLater />} />
);
