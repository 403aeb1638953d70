/*
 * Draws the parts that the plan and top-up summaries share: priced rows, the allowances and the
 * add-ons. The summaries pass in their entries, and for allowances also a function that draws one
 * entry, so the wording stays with them while the grouping and layout happen here. Sections
 * without entries draw nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme, getCatalogStyle } from '@/config/themes';
import { priceKeySelector } from '@/features/account/state';
import { t } from '@/i18n';
import { Icon } from '@/kit';
import { formatPrice } from '@/services/format/prices';
import { useAppSelector } from '@/services/store';

import { BillRow, BillSection } from './BillRow';
import { creditLabel, getServiceOptionName, type SummaryEntry } from './optionTexts';

/** A row with the price that this customer pays for the entry. */
export function EntryRow({ label, entry }: { label: string; entry: SummaryEntry }) {
  // Entries carry several prices under different keys, and the account state decides which one
  // applies. An entry without a price passes undefined to formatPrice.
  const priceKey = useAppSelector(priceKeySelector);
  return <BillRow label={label} amount={AppConfig.currency + formatPrice(entry.price?.[priceKey])} />;
}

interface AllowancesProps {
  entries: readonly SummaryEntry[];
  /**
   * Affects only the chosen allowances; the grey icons always stand in a row.
   */
  sideBySide: boolean;
  draw: (entry: SummaryEntry) => ReactNode;
}

/** Data, calls, texts and other allowances. An allowance of 0 is left out, and one that isn't chosen is a grey icon. */
export function Allowances({ entries, sideBySide, draw }: AllowancesProps) {
  // The value is a string, so "0" is truthy and has to be excluded by name. It fails the test for
  // unchosen as well, which is why such an entry appears in neither list.
  const chosen = entries.filter(({ characteristic }) => characteristic?.value && characteristic.value !== '0');
  const unchosen = entries.filter(({ characteristic }) => !characteristic?.value);
  return (
    <>
      {chosen.length > 0 && (
        <View style={sideBySide ? styles.sideBySide : styles.stacked}>
          {chosen.map((entry, position) => (
            <View key={position}>{draw(entry)}</View>
          ))}
        </View>
      )}
      {unchosen.length > 0 && (
        <View style={styles.sideBySide}>
          {unchosen.map(({ type }, position) => (
            <View key={position} accessible role="img" aria-label={`${creditLabel(type)}: -`} style={styles.circle}>
              <Icon name={getCatalogStyle(type, currentTheme).icon} size={26} color={currentTheme.gray.normalLight} />
            </View>
          ))}
        </View>
      )}
    </>
  );
}

interface AddOnSectionProps {
  addOns: readonly SummaryEntry[];
  title?: string;
}

/**
 * Without add-ons this gives false, which React draws as nothing, so no heading is left standing
 * alone.
 */
export const AddOnSection = ({ addOns, title = t('PlanSelection.addOn') }: AddOnSectionProps) =>
  addOns.length > 0 && (
    <BillSection title={title}>
      {addOns.map((addOn, position) => (
        <EntryRow key={position} label={getServiceOptionName(addOn)} entry={addOn} />
      ))}
    </BillSection>
  );

/**
 * The theme's grey is read once, when the module loads. The radius is half of the width and
 * height, which makes the border a circle.
 */
const styles = StyleSheet.create({
  stacked: { gap: 16 },
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
  circle: {
    width: 70,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 35,
    borderColor: currentTheme.gray.normalLight,
  },
});
