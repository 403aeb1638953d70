import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';

import { eSim } from '@/device/phone/eSim';
import { t } from '@/i18n';
import { SecondaryFullButton, SuccessPage, type SuccessPageProps } from '@/kit';
import type { PageError } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { rateApp } from '@/services/rateApp';

interface FinalPageProps {
  /** True while the app waits for the order's end. */
  isLoading?: boolean;
  /** How the order failed, or that it is still in progress. */
  error?: PageError;
  pageTitle?: string;
  title?: string;
  text?: string;
  image?: ImageSourcePropType;
  isEsim?: boolean;
  /** If given, a successful activation asks whether to install the eSIM on this device. */
  onInstallEsim?: () => void;
  /** The phone number, for the page that "Other device" opens. */
  msisdn?: string;
  showGetHelpButton?: boolean;
  /** Further buttons after a success. */
  belowButtons?: ReactNode;
  goToDashboard: () => void;
}

type Buttons = Pick<SuccessPageProps, 'confirmButtonText' | 'confirmButtonAction'> & Partial<SuccessPageProps>;

function installChoice(onInstall: () => void, msisdn?: string): Buttons {
  return {
    asksQuestion: true,
    confirmButtonText: t('yes'),
    confirmButtonAction: () => void eSim.requestPermission().then(isAllowed => isAllowed && onInstall()),
    secondaryButton: (
      <SecondaryFullButton text={t('SignUp.CongratsEsim.other')} onPress={() => navigate('congrats', { msisdn })} />
    ),
  };
}

function wayHome(
  { isLoading, error, showGetHelpButton, belowButtons, goToDashboard }: FinalPageProps,
  hasError: boolean,
): Buttons {
  return {
    offersHelp: hasError || showGetHelpButton,
    belowButtons: !isLoading && !hasError && belowButtons,
    confirmButtonText: t(hasError ? 'backToHome' : 'SignUp.FinalPage.goToHome'),
    confirmButtonAction() {
      if (!error) rateApp();
      goToDashboard();
    },
  };
}

/** The last page of an activation or an order: waiting, then done, pending or failed. */
export function FinalPage(props: FinalPageProps) {
  const { isLoading, error, isEsim, onInstallEsim } = props;
  const hasError = error !== undefined;

  if (isLoading) {
    return (
      <SuccessPage
        pageTitle={props.pageTitle}
        {...wayHome(props, false)}
        isWaiting
        offersHelp={false}
        successTitle={t('SignUp.Congrats.processingActivation')}
        successText={isEsim ? t('SignUp.Congrats.processingActivationEsim') : undefined}
      />
    );
  }
  return (
    <SuccessPage
      pageTitle={props.pageTitle}
      {...(onInstallEsim && !hasError ? installChoice(onInstallEsim, props.msisdn) : wayHome(props, hasError))}
      error={error}
      successImage={props.image}
      successTitle={error ? undefined : props.title}
      successText={props.text}
    />
  );
}
