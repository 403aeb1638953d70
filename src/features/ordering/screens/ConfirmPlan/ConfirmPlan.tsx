import type { PropsWithChildren, ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { PressGuard } from '@/device/PressGuard';
import { BonusDetails, PromoCodeInput } from '@/features/loyalty/components';
import { PaymentCover } from '@/features/payments/components';
import { PlanSummary, type PlanSummaryProps } from '@/features/plans/components';
import { t } from '@/i18n';
import { FooterPage, Heading, StepProgressBar, TermsLine, Text } from '@/kit';
import { navigate, type RouteName } from '@/services/navigation';

import type { Progress } from '../../components/progress';
import { CustomerBox, type ActivationFacts } from './CustomerBox';

interface ConfirmPlanProps extends Pick<PlanSummaryProps, 'options' | 'bill'> {
  during: 'orderSim' | 'activateSim';
  progress: Progress;
  phoneNumber?: string;
  isKeepingNumber: boolean;
  activationFacts?: ActivationFacts;
  /** A SIM without a plan. A free SIM gets its plan at the activation, a replacement takes over its line's plan. */
  bareSim?: 'free' | 'replacement';
  hiddenSums: Pick<PlanSummaryProps, 'hideSubtotal' | 'hideYourNewPlan' | 'hideOnlyCharge'>;
  editPlanRoute: RouteName;
  /** The price bar, or a plain button. */
  footer: ReactNode;
}

function BareSim({ isReplacement }: { isReplacement: boolean }) {
  return (
    <View style={styles.bareSim}>
      <Image aria-hidden source={currentTheme.freeSIM} resizeMode="contain" style={styles.picture} />
      <Heading gray size={18} textAlign="center">
        {t(isReplacement ? 'SignUp.ConfirmPlan.replacementSim' : 'SignUp.ConfirmPlan.freeSimOnly')}
      </Heading>
      <Text gray textAlign="center">
        {t(isReplacement ? 'Dashboard.SimReplacement.bulletPoint2' : 'SignUp.ConfirmPlan.customiseLater')}
      </Text>
    </View>
  );
}

/** The checkout of a SIM order or an activation. `children`, such as the delivery, stand above the terms. */
export function ConfirmPlan({ children, ...props }: PropsWithChildren<ConfirmPlanProps>) {
  const { during, progress, phoneNumber, editPlanRoute, bareSim } = props;
  const isReplacement = bareSim === 'replacement';
  const changePlan = () => navigate(editPlanRoute, { cannotGoBack: true, recommendedPlan: true });
  return (
    <FooterPage
      header={<StepProgressBar {...progress} />}
      footer={<PressGuard>{props.footer}</PressGuard>}
      contentContainerStyle={styles.bill}
    >
      {!!phoneNumber && (
        <CustomerBox facts={props.activationFacts} phoneNumber={phoneNumber} isKeepingNumber={props.isKeepingNumber} />
      )}
      {bareSim ? (
        <>
          <BareSim isReplacement={isReplacement} />
          {!isReplacement && <BonusDetails />}
        </>
      ) : (
        <PlanSummary
          options={props.options}
          bill={props.bill}
          {...props.hiddenSums}
          showBonusDetail
          showChangePlanButton
          goToChangePlan={changePlan}
        />
      )}
      {AppConfig.canEnterReferralOrPromoCode && !isReplacement && (
        <PromoCodeInput during={during} category={during.toUpperCase()} />
      )}
      {children}
      <TermsLine />
      <PaymentCover />
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  bill: { gap: 20, paddingTop: 8 },
  bareSim: { alignItems: 'center', gap: 8 },
  picture: { width: 160, height: 160 },
});
