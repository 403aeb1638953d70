import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { isExemptedFromTaxSelector } from '@/features/account/state';
import { PromoCodeInputChangePlanModeOff } from '@/features/loyalty/components';
import { promotionCodeSelector } from '@/features/loyalty/state';
import { t } from '@/i18n';
import { FooterPage, GenericPostRequestModal, Text } from '@/kit';
import { getFormattedOptionsWithDefault } from '@/services/format/options';
import { useAppSelector } from '@/services/store';

import { OrderSummary, PlanSummary, ValiditySummary } from '../../components';
import { newOfferOptionsSelector, newOfferValiditySelector } from '../../state';
import { monthlyTotalSelector } from './quote';

interface ConfirmationPageProps {
  button: ReactNode;
  /** What is still to choose before the button works. */
  stillToChoose?: string;
}

/** The bill of a change of plan, above its total and its button. */
export function ConfirmationPage({ button, stillToChoose, children }: PropsWithChildren<ConfirmationPageProps>) {
  const options = useAppSelector(newOfferOptionsSelector);
  const validity = useAppSelector(newOfferValiditySelector);
  const hasCode = useAppSelector(promotionCodeSelector) !== '';
  const total = {
    label: t('yourNewPlan'),
    totalPrice: useAppSelector(monthlyTotalSelector),
    isExemptedFromTax: useAppSelector(isExemptedFromTaxSelector),
  };
  return (
    <FooterPage
      contentContainerStyle={styles.page}
      footer={
        <>
          {validity ? <ValiditySummary {...total} validity={validity} /> : <OrderSummary {...total} />}
          {!!stillToChoose && (
            <Text bold primary size={13} textAlign="center">
              {stillToChoose}
            </Text>
          )}
          {button}
        </>
      }
    >
      <PlanSummary
        options={getFormattedOptionsWithDefault(options)}
        validity={validity}
        showPromoDiscount={hasCode}
        showBonusDetail={false}
        hidePriceBottomLine
        hideYourNewPlan
        hideOnlyCharge
      />
      {!validity && <PromoCodeInputChangePlanModeOff />}
      {children}
      <GenericPostRequestModal loadingSelector="changePlanConfirmation" />
    </FooterPage>
  );
}

const styles = StyleSheet.create({ page: { gap: 24 } });
