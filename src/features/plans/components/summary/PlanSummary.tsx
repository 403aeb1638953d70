/*
 * Draws the whole bill of a plan from two sources: the formatted options supply the item rows, and
 * the bill supplies the sums, which are shown as given and not added up from the rows. Only the
 * base plan's price comes from the store. The order carries meaning: monthly items come first,
 * then their sum and the months paid ahead, then what is paid once, and finally the total.
 */
import { StyleSheet, View } from 'react-native';

import { BonusDetails } from '@/features/loyalty/components';
import { t } from '@/i18n';
import { FullButton, quietTextColor, Separator, Text, useThemeColors } from '@/kit';
import type { FormattedOptions } from '@/services/format/options';
import { formatAmount } from '@/services/format/prices';
import { useAppSelector } from '@/services/store';

import { is5gPass, newOfferPlanPriceSelector, type Bill } from '../../state';
import { BillRow, BillSection, TaxNote } from './BillRow';
import { AddOnSection, Allowances, EntryRow } from './OptionSections';
import { creditLabel, planAllowanceText, type SummaryEntry } from './optionTexts';
import { SumRows } from './SumRows';

export interface PlanSummaryProps {
  /**
   * May be null or absent. The bill is then drawn without allowances and add-ons.
   */
  options?: FormattedOptions<SummaryEntry> | null;
  bill: Bill;
  /** "simple" shows the allowances side by side, and hides the sums. */
  type?: 'simple';
  /**
   * Without this flag goToChangePlan is never used.
   */
  showChangePlanButton?: boolean;
  goToChangePlan?: () => void;
  /**
   * On unless it is set to false, unlike the other flags, which are off by default.
   */
  showBonusDetail?: boolean;
  /**
   * Hides only the subtotal. A discount or saving above 0 still gets its row.
   */
  hideSubtotal?: boolean;
  /**
   * Hides the tax note together with the total, since the note refers to the sum above it.
   */
  hideYourNewPlan?: boolean;
  hideOnlyCharge?: boolean;
}

/**
 * Needs the whole list besides its own entry, because the 5G pass is a separate option that is
 * listed under the data's heading with its own price.
 */
function Allowance({ entry, all }: { entry: SummaryEntry; all: readonly SummaryEntry[] }) {
  const pass = entry.type === 'DATA' && all.find(is5gPass);
  return (
    <BillSection title={creditLabel(entry.type)}>
      <EntryRow label={planAllowanceText(entry, all)} entry={entry} />
      {pass && <EntryRow label={t('SignUp.ConfirmPlan.5gPass')} entry={pass} />}
    </BillSection>
  );
}

/** The base plan gets a row only if it costs money. Most often it is free. */
function BasePlan() {
  const price = useAppSelector(newOfferPlanPriceSelector);
  return price > 0 && <BillRow label={t('SignUp.ConfirmPlan.basePlan')} amount={formatAmount(price)} />;
}

/**
 * Follows the rows that are paid each month. It shows their sum, and then the price of all months that are paid ahead.
 */
function Validity({ bill: { days, cycles, price } }: Pick<PlanSummaryProps, 'bill'>) {
  // Spells out the sum for the reader: with 12 cycles the label ends in "12 ×" and the monthly
  // price, and the amount beside it is 12 times that price. One-time add-ons and the SIM fee are
  // drawn after this section, so they don't seem to be multiplied.
  const months = `${cycles} × ${formatAmount(price)}`;
  return (
    <>
      <Separator noMargin />
      <BillRow label={t('SignUp.ConfirmPlan.perMonth')} amount={formatAmount(price)} />
      <BillSection title={t('PlanSelection.validity')}>
        <BillRow
          label={`${t('SignUp.CustomiseValidity.days', { value: days })} (${months})`}
          amount={formatAmount(price * cycles)}
        />
      </BillSection>
    </>
  );
}

function Sums({ bill, hideSubtotal, hideYourNewPlan, hideOnlyCharge }: PlanSummaryProps) {
  const { dark } = useThemeColors();
  // With 0 days nothing is paid ahead, and the label leaves out the validity.
  const total = bill.days
    ? t('SignUp.ConfirmPlan.yrNewPlanValidity', { day: bill.days })
    : t('SignUp.ConfirmPlan.yrNewPlan');
  return (
    <>
      <Separator noMargin />
      <SumRows bill={bill} hideSubtotal={hideSubtotal} />
      {!hideYourNewPlan && (
        <BillSection>
          <BillRow kind="total" label={total} amount={formatAmount(bill.total)} />
          <TaxNote bill={bill} />
        </BillSection>
      )}
      {!hideOnlyCharge && (
        <Text size={11} color={quietTextColor(dark)}>
          {t('SignUp.ConfirmPlan.onlyBeCharged')}
        </Text>
      )}
    </>
  );
}

/** The bill of a plan: a row for each item, and below them the sums up to the total. */
export function PlanSummary(props: PlanSummaryProps) {
  // The remaining flags stay in props, which is handed on whole to Sums. In the "simple" type Sums
  // isn't drawn at all, so its hide flags have no effect there.
  const { options, bill, type, showBonusDetail = true } = props;
  const allowances = options?.creditable ?? [];
  const addOns = options?.service ?? [];
  return (
    <View testID="planSummary" style={styles.bill}>
      <Allowances
        entries={allowances}
        sideBySide={type === 'simple'}
        draw={entry => <Allowance entry={entry} all={allowances} />}
      />
      <AddOnSection addOns={addOns.filter(({ isOneTime }) => !isOneTime)} />
      <BasePlan />
      {bill.days > 0 && <Validity bill={bill} />}
      <AddOnSection title={t('SignUp.ConfirmPlan.paidOnce')} addOns={addOns.filter(({ isOneTime }) => isOneTime)} />
      {bill.fee > 0 && (
        <BillSection title={t('eSim.sim')}>
          <BillRow label={t('eSim.title')} amount={formatAmount(bill.fee)} />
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

/**
 * Sections are spaced by the gap alone, so one that draws nothing, such as a free base plan,
 * leaves no hole.
 */
const styles = StyleSheet.create({
  bill: { gap: 16 },
  change: { gap: 8, marginVertical: 4 },
});
