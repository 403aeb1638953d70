import { StyleSheet, View } from 'react-native';

import { AppliedPromotion } from '@/features/loyalty/components';
import { promotionPriceSelector } from '@/features/loyalty/state';
import { selectedTopUpsDutyFreePriceSelector, selectedTopUpsTaxIncludedPriceSelector } from '@/features/topup/state';
import { t } from '@/i18n';
import { Separator } from '@/kit';
import type { Amounts } from '@/platform';
import type { FormattedOptions } from '@/services/format/options';
import { formatAmount } from '@/services/format/prices';
import { useAppSelector } from '@/services/store';

import { lessPromotion } from '../../state';
import { BillRow, BillSection } from './BillRow';
import { AddOnSection, Allowances, EntryRow } from './OptionSections';
import { topUpAllowanceText, type SummaryEntry } from './optionTexts';
import { SubtotalRows } from './SubtotalRows';

export interface TopUpSummaryProps {
  options: FormattedOptions<SummaryEntry>;
  /** "simple" puts the allowances side by side, and leaves the sums out. */
  type?: 'simple';
  /** Adds the row of an eSIM. */
  showSimType?: boolean;
  eSimPrice?: Pick<Amounts, 'taxIncludedAmount'> | null;
}

function ESimSection({ price }: { price: number }) {
  const label = price === 0 ? `${t('eSim.title')} ${t('eSim.promo')}` : t('eSim.title');
  return (
    <BillSection title={t('eSim.sim')}>
      <BillRow label={label} amount={formatAmount(price)} />
    </BillSection>
  );
}

/** The bill of the selected top-ups. Unlike a plan's, its subtotal is without tax. */
export function TopUpSummary({ options, type, showSimType, eSimPrice }: TopUpSummaryProps) {
  const dutyFree = useAppSelector(selectedTopUpsDutyFreePriceSelector);
  const taxIncluded = useAppSelector(selectedTopUpsTaxIncludedPriceSelector);
  const promotion = useAppSelector(promotionPriceSelector);
  return (
    <View testID="topUpSummary" style={styles.bill}>
      {showSimType && <ESimSection price={eSimPrice?.taxIncludedAmount ?? 0} />}
      <Allowances
        entries={options.creditable}
        sideBySide={type === 'simple'}
        draw={entry => (
          <BillSection asCode title={entry.type}>
            <EntryRow label={topUpAllowanceText(entry)} entry={entry} />
          </BillSection>
        )}
      />
      <AddOnSection addOns={options.service} />
      <AppliedPromotion />
      {type !== 'simple' && (
        <>
          <Separator noMargin />
          <BillSection>
            <SubtotalRows subtotal={lessPromotion(dutyFree, promotion)} tax={taxIncluded - dutyFree} />
          </BillSection>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ bill: { gap: 16 } });
