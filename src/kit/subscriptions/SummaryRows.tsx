/*
 * Provides the rows that a summary card is built from, and the lookup of the catalogue texts used
 * in them. `CellRow` sets labelled values side by side and can end with the add-ons, which
 * `AddOnRow` draws on their own with larger pictures. `NamedRow` pairs a name with a detail, and
 * `RoamingIDDRow` works out both from a list of add-ons. The rows that take a list render nothing
 * when it is empty.
 */
import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { has, t, type TextValues } from '@/i18n';
import { formatValue } from '@/services/format/formatValue';

import { getImageIcon } from '../icons/getImageIcon';
import { IconRound } from '../icons/IconRound';
import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { brandTextColor, quietTextColor } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import type { AddOn, ItemDetails } from './subscriptionItems';

/** Returns the text for a catalogue code, or an empty text: the code itself would mean nothing to a customer. */
export function catalogEntry(code = '', values?: TextValues) {
  const key = `catalog.${code}`;
  return has(key) ? t(key, values) : '';
}

export const catalogText = (section: 'catalogName' | 'validity', code = '') => catalogEntry(`${section}.${code}`);

/**
 * Only roaming and hotspot items bring a glyph from `itemDetails`; other cells are text alone.
 */
function Cell({ label, value, glyph }: ItemDetails) {
  const { dark } = useThemeColors();
  return (
    <View style={styles.pair}>
      {glyph && <IconRound name={glyph} size={15} bgSize={28} gradient bgColor={currentTheme.gradient.navy} />}
      <View>
        <VelmoraText size={11} color={quietTextColor(dark)}>
          {label}
        </VelmoraText>
        <VelmoraText bold color={brandTextColor(dark)}>
          {value}
        </VelmoraText>
      </View>
    </View>
  );
}

/**
 * The corners follow `side`: 28 gives a radius of 7, and 23 gives 5.75. A picture whose name isn't
 * in the catalogue gets the general add-on label, as an empty one would tell a screen reader
 * nothing.
 */
function AddOnCell({ addOns, side }: { addOns: readonly AddOn[]; side: number }) {
  return (
    <View style={[styles.pair, styles.shrinking]}>
      <Cell label={t('PlanSelection.addOn')} value={t('PlanSelection.addOnValueEach')} />
      <View style={[styles.pictures, styles.shrinking]}>
        {addOns.map(({ name }, position) => (
          <Image
            key={position}
            accessible
            aria-label={catalogEntry(name) || t('PlanSelection.addOn')}
            source={getImageIcon(name)}
            style={{ width: side, height: side, borderRadius: side / 4 }}
          />
        ))}
      </View>
    </View>
  );
}

export const AddOnRow = ({ addOns }: { addOns: readonly AddOn[] }) =>
  addOns.length > 0 && <AddOnCell addOns={addOns} side={28} />;

/** Shows cells side by side, with a line between them. They wrap where the card is too narrow. */
export function CellRow({ cells, addOns = [] }: { cells: readonly ItemDetails[]; addOns?: readonly AddOn[] }) {
  // The cells alone decide: add-ons without a cell before them are not drawn here.
  if (cells.length === 0) return null;
  return (
    <View style={styles.clipped}>
      <View style={styles.cells}>
        {cells.map((cell, position) => (
          <View key={position} style={styles.cell}>
            <Cell {...cell} />
          </View>
        ))}
        {addOns.length > 0 && (
          <View style={styles.cell}>
            <AddOnCell addOns={addOns} side={23} />
          </View>
        )}
      </View>
    </View>
  );
}

export function NamedRow({ name, detail }: { name: string; detail?: string }) {
  return (
    <View style={styles.pair}>
      <VelmoraText bold gray style={styles.name}>
        {name}
      </VelmoraText>
      <VelmoraText gray size={13} textAlign="right" style={styles.shrinking}>
        {detail}
      </VelmoraText>
    </View>
  );
}

/**
 * Returns an empty list for an add-on without an amount, so that `flatMap` skips it and no stray
 * separator appears. `unit` tells a single characteristic from the list that a 5G pass has.
 */
function amountOf({ type, characteristics }: AddOn) {
  if (!characteristics || !('unit' in characteristics)) return [];
  return formatValue(characteristics.value, type?.includes('IDDSMS') ? 'SMS' : characteristics.unit);
}

/**
 * The first add-on sets the name and the kind of detail. For roaming, the detail is that add-on's
 * validity text; otherwise it joins the amounts of all add-ons, as in `A | B`.
 */
export function RoamingIDDRow({ addOns }: { addOns: readonly AddOn[] }) {
  const [first] = addOns;
  if (!first) return null;
  const detail = /RLH|ROAMING/.test(first.type ?? '')
    ? catalogText('validity', first.name)
    : addOns.flatMap(amountOf).join(' | ');
  return <NamedRow name={catalogText('catalogName', first.type)} detail={detail} />;
}

/**
 * The space on either side of a dividing line. At 10, the cells start at -11, the line takes 1 and
 * the padding 10, so the first text of each row begins exactly at 0 while its line is clipped.
 */
const CELL_INSET = SIZE(10);

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexGrow: 1, flexShrink: 1 },
  shrinking: { flexShrink: 1 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  // Every cell has a line before it. This cuts off the line before the first cell of each row.
  clipped: { overflow: 'hidden' },
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10, columnGap: CELL_INSET, marginStart: -CELL_INSET - 1 },
  cell: { maxWidth: '100%', paddingStart: CELL_INSET, borderStartWidth: 1, borderColor: currentTheme.inactive },
});
