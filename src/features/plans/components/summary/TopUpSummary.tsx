/*
 * Draws the bill of top-ups with the same building blocks as a plan's bill, but in a shorter form:
 * allowances, add-ons, the applied promotion and the reductions. It has no total, tax note or
 * monthly sum of its own. The promotion shows in both types.
 */
import { StyleSheet, View } from 'react-native';

import { AppliedPromotion } from '@/features/loyalty/components';
import { Separator } from '@/kit';
import type { FormattedOptions } from '@/services/format/options';

import type { Bill } from '../../state';
import { BillSection } from './BillRow';
import { AddOnSection, Allowances, EntryRow } from './OptionSections';
import { creditLabel, topUpAllowanceText, type SummaryEntry } from './optionTexts';
import { SumRows } from './SumRows';

interface TopUpSummaryProps {
  /**
   * Required here, unlike in the plan's summary, as both of its lists are read without a fallback.
   */
  options: FormattedOptions<SummaryEntry>;
  bill: Bill;
  /** "simple" shows the allowances side by side, and hides the sums. */
  type?: 'simple';
}

/** The bill of the selected top-ups. */
export const TopUpSummary = ({ options, bill, type }: TopUpSummaryProps) => (
  <View testID="topUpSummary" style={styles.bill}>
    <Allowances
      entries={options.creditable}
      sideBySide={type === 'simple'}
      draw={entry => (
        <BillSection title={creditLabel(entry.type)}>
          <EntryRow label={topUpAllowanceText(entry)} entry={entry} />
        </BillSection>
      )}
    />
    <AddOnSection addOns={options.service} />
    <AppliedPromotion />
    {type !== 'simple' && (
      <>
        <Separator noMargin />
        <SumRows bill={bill} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({ bill: { gap: 16 } });
