import { StyleSheet, View } from 'react-native';

import { BonusDetails } from '@/features/loyalty/components';
import { promotionPriceSelector } from '@/features/loyalty/state';
import { t } from '@/i18n';
import { FullButton, quietTextColor, Separator, Text, useThemeColors } from '@/kit';
import type { ProductOffering } from '@/platform';
import type { FormattedOptions } from '@/services/format/options';
import { formatAmount } from '@/services/format/prices';
import { useAppSelector } from '@/services/store';

import {
  is5gPass,
  lessPromotion,
  newOfferDutyFreeAmountSelector,
  newOfferPriceSelector,
  newOfferTaxIncludedAmountSelector,
  upfrontPrice,
  validityTermsOf,
} from '../../state';
import { BillRow, BillSection, DiscountedMonth, priceText, SavingsRow } from './BillRow';
import { AddOnSection, Allowances, EntryRow } from './OptionSections';
import { creditLabel, planAllowanceText, type SummaryEntry } from './optionTexts';
import { SubtotalRows } from './SubtotalRows';

export interface PlanSummaryProps {
  options?: FormattedOptions<SummaryEntry> | null;
  /** "simple" puts the allowances side by side, and leaves the sums out. */
  type?: 'simple';
  validity?: ProductOffering | null;
  showChangePlanButton?: boolean;
  goToChangePlan?: () => void;
  showBonusDetail?: boolean;
  hideSubtotal?: boolean;
  hidePriceBottomLine?: boolean;
  /** Adds a row with what the held promotion takes off. */
  showPromoDiscount?: boolean;
  hideYourNewPlan?: boolean;
  hideOnlyCharge?: boolean;
}

function Allowance({ entry, all }: { entry: SummaryEntry; all: readonly SummaryEntry[] }) {
  const pass = entry.type === 'DATA' && all.find(is5gPass);
  return (
    <BillSection title={creditLabel(entry.type)}>
      <EntryRow label={planAllowanceText(entry, all)} entry={entry} />
      {pass && <EntryRow label={t('SignUp.ConfirmPlan.5gPass')} entry={pass} />}
    </BillSection>
  );
}

function PaidAhead({ price, promotion, validity }: { price: number; promotion: number; validity: ProductOffering }) {
  const terms = validityTermsOf(validity);
  // The discount is taken on the price before the promotion.
  const savings = (price * terms.discount) / 100;
  const total = lessPromotion(upfrontPrice(price, terms), promotion * terms.cycles);
  return (
    <>
      <BillSection>
        <BillRow
          label={t('SignUp.ConfirmPlan.subtotal')}
          amount={<DiscountedMonth price={price} savings={savings} />}
        />
        <SavingsRow savings={savings} />
      </BillSection>
      <Separator noMargin />
      <BillRow
        kind="total"
        label={t('SignUp.ConfirmPlan.yrNewPlanValidity', { day: terms.days })}
        amount={priceText(total)}
      />
    </>
  );
}

function Sums({ validity, hideSubtotal, hideYourNewPlan, ...props }: PlanSummaryProps) {
  const { dark } = useThemeColors();
  const price = useAppSelector(newOfferPriceSelector);
  const tax = useAppSelector(state => newOfferTaxIncludedAmountSelector(state) - newOfferDutyFreeAmountSelector(state));
  const promotion = useAppSelector(promotionPriceSelector) ?? 0;
  const subtotal = lessPromotion(price, promotion);
  return (
    <>
      {!hideSubtotal && (
        <>
          <Separator noMargin />
          <BillSection>
            <SubtotalRows subtotal={subtotal} tax={tax} />
            {props.showPromoDiscount && (
              <BillRow
                kind="saving"
                label={t('SignUp.ConfirmPlan.discount')}
                amount={`${promotion ? '-' : ''}${formatAmount(promotion)}`}
              />
            )}
          </BillSection>
        </>
      )}
      {(!hideYourNewPlan || !(hideSubtotal || props.hidePriceBottomLine)) && <Separator noMargin />}
      {!hideYourNewPlan &&
        (validity ? (
          <PaidAhead price={price} promotion={promotion} validity={validity} />
        ) : (
          <BillRow kind="total" label={t('SignUp.ConfirmPlan.yrNewPlan')} amount={formatAmount(subtotal)} />
        ))}
      {!props.hideOnlyCharge && (
        <Text size={11} color={quietTextColor(dark)}>
          {t('SignUp.ConfirmPlan.onlyBeCharged')}
        </Text>
      )}
    </>
  );
}

/** The bill of the offer that is being composed. The sums come from the store, the rows from `options`. */
export function PlanSummary(props: PlanSummaryProps) {
  const { options, type, validity, showBonusDetail = true } = props;
  const allowances = options?.creditable ?? [];
  return (
    <View testID="planSummary" style={styles.bill}>
      <Allowances
        entries={allowances}
        sideBySide={type === 'simple'}
        draw={entry => <Allowance entry={entry} all={allowances} />}
      />
      <AddOnSection addOns={options?.service ?? []} />
      {validity && (
        <BillSection title={t('PlanSelection.validity')}>
          <BillRow label={t('SignUp.CustomiseValidity.days', { value: validityTermsOf(validity).days })} />
        </BillSection>
      )}
      {props.showChangePlanButton && (
        <View style={styles.change}>
          <Text bold uppercase gray size={12} textAlign="center">
            {t('SignUp.ConfirmPlan.changeYourMind')}
          </Text>
          <FullButton
            secondaryButtonColors
            testID="changeMyPlanButton"
            text={t('SignUp.ConfirmPlan.editOffer')}
            onPress={props.goToChangePlan}
          />
        </View>
      )}
      {showBonusDetail && <BonusDetails />}
      {type !== 'simple' && <Sums {...props} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bill: { gap: 16 },
  change: { gap: 8, marginVertical: 4 },
});
