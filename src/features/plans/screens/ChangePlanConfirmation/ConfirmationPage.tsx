import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual } from 'react-redux';

import { PromoCodeInputChangePlanModeOff } from '@/features/loyalty/components';
import { promotionCyclesSelector } from '@/features/loyalty/state';
import { t } from '@/i18n';
import { FooterPage, GenericPostRequestModal, Text } from '@/kit';
import { getFormattedOptionsWithDefault } from '@/services/format/options';
import { useAppSelector } from '@/services/store';

import { OrderSummary, PlanSummary } from '../../components';
import { newOfferBillSelector, newOfferOptionsSelector } from '../../state';

interface ConfirmationPageProps {
  button: ReactNode;
  /** Names what the customer must still choose before the button works. */
  stillToChoose?: string;
}

/** The bill of a change of plan, above its total and its button. */
export function ConfirmationPage({ button, stillToChoose, children }: PropsWithChildren<ConfirmationPageProps>) {
  const options = useAppSelector(newOfferOptionsSelector);
  const bill = useAppSelector(newOfferBillSelector, shallowEqual);
  const reducedMonths = useAppSelector(promotionCyclesSelector) ?? 1;
  // One-time add-ons are charged in the first month only, so the total then covers just that month.
  const dueLabel = t('firstMonths', { count: bill.once > 0 ? 1 : reducedMonths });
  return (
    <FooterPage
      contentContainerStyle={styles.page}
      footer={
        <>
          <OrderSummary label={t('yourNewPlan')} bill={bill} dueLabel={dueLabel} />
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
        bill={bill}
        showBonusDetail={false}
        hideYourNewPlan
        hideOnlyCharge
      />
      {bill.days === 0 && <PromoCodeInputChangePlanModeOff />}
      {children}
      <GenericPostRequestModal loadingSelector="changePlanConfirmation" />
    </FooterPage>
  );
}

const styles = StyleSheet.create({ page: { gap: 24 } });
