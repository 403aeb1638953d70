import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { confirmActivation } from '@/features/activation/state';
import { useActivationProgress } from '@/features/ordering/components';
import { submitOrderCheckout } from '@/features/ordering/state';
import { t } from '@/i18n';
import { FooterPage, FullButton, Illustration, Notice, StepProgressBar } from '@/kit';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { DoItLater } from '../components/DoItLater';
import { RectangularBorderPaymentUI } from '../components/RectangularBorderPaymentUI';
import { isPaymentRunningSelector } from '../state';

const logos = [
  { name: 'Visa', image: 'paymentVisa', width: 36 },
  { name: 'Mastercard', image: 'paymentMastercard', width: 36 },
  { name: 'American Express', image: 'paymentAmex', width: 36 },
  { name: 'PayPal', image: 'paymentPaypal', width: 72 },
  { name: 'GrabPay', image: 'paymentGrabpay', width: 72 },
  { name: 'Boost', image: 'paymentBoost', width: 72 },
  { name: "Touch 'n Go", image: 'paymentTng', width: 36 },
] as const;

interface IntroductionProps {
  header?: ReactNode;
  belowButton?: ReactNode;
  onNext: () => void;
}

function Introduction({ header, belowButton, onNext }: IntroductionProps) {
  const isBusy = useAppSelector(isPaymentRunningSelector);
  return (
    <FooterPage
      header={header}
      contentContainerStyle={styles.page}
      footer={
        <>
          <FullButton gradient text={t('next')} isLoading={isBusy} onPress={onNext} />
          {belowButton}
        </>
      }
    >
      <Notice
        visual={<Illustration source={currentTheme.registerPaymentImage} side={200} />}
        title={t('SignUp.RegisterPaymentDetails.subtitle')}
        text={t('SignUp.RegisterPaymentDetails.registerMessage')}
      />
      <RectangularBorderPaymentUI>
        <View style={styles.logos}>
          {logos.map(({ name, image, width }) => (
            <Image
              key={name}
              accessible
              aria-label={name}
              source={currentTheme[image]}
              resizeMode="contain"
              style={[styles.logo, { width }]}
            />
          ))}
        </View>
      </RectangularBorderPaymentUI>
    </FooterPage>
  );
}

export function RegisterPaymentDetails() {
  const dispatch = useAppDispatch();
  return <Introduction belowButton={<DoItLater />} onNext={() => dispatch(submitOrderCheckout())} />;
}

export function RegisterPaymentDetailsDuringActivate() {
  const dispatch = useAppDispatch();
  return (
    <Introduction
      header={<StepProgressBar {...useActivationProgress('checkout')} />}
      onNext={() => dispatch(confirmActivation())}
    />
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 24 },
  logo: { height: 36, borderRadius: 6 },
  logos: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, maxWidth: 240 },
});
