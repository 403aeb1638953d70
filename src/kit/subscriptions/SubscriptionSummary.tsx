/*
 * Draws a line or a plan as a card from the parts that `summarize` makes of the options and the
 * plan's characteristics. The exported component first decides between a spinner, the bare line
 * row and the full card. For the card it spreads its own props into the smaller components, which
 * each pick what they need, and adds the parts of the plan that they can't work out themselves.
 * Selection is not kept here: the caller passes `selected` and changes it in `onPress`.
 */
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import type { SubscriptionLine } from '@/platform';
import { lineName, lineNumber } from '@/services/format/lines';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { Button } from '../buttons/Button';
import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { brandTextColor, readableOn } from '../theme/readable';
import { Surface } from '../theme/Surface';
import { useThemeColors } from '../theme/ThemeColors';
import { summarize, withoutPlan, type AddOn, type ItemDetails, type ItemInputs } from './subscriptionItems';
import { AddOnRow, catalogText, CellRow, NamedRow, RoamingIDDRow } from './SummaryRows';

export interface SubscriptionSummaryProps extends ItemInputs {
  name?: string;
  /** Formatted, without the currency. */
  price?: string;
  hidePrice?: boolean;
  hideCurrency?: boolean;
  /** If it is set, even to false, a card with `onPress` is a radio button. */
  selected?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Draws the name and number of `line` above the card. */
  showLineAlias?: boolean;
  line?: Pick<SubscriptionLine, 'alias' | 'number'>;
  /** The line's position, which names a line without an alias. */
  index?: number;
  disabled?: boolean;
  /**
   * Set this when the plan is known to be loaded. Without anything to show, the card is then left
   * out instead of being replaced by a spinner.
   */
  hideLoading?: boolean;
  /**
   * Takes precedence over `isRoamingIDD` and `recommendedPlan` in the choice of the row for the
   * add-ons.
   */
  isPowerPass?: boolean;
  isRoamingIDD?: boolean;
  isUpfront?: boolean;
  /** In days. */
  upfrontValidity?: number | string;
  validity?: number | string;
  validityPeriod?: string;
  /**
   * Draws the add-ons beside the allowances, and adds the 5G badge if the options contain the 5G
   * pass.
   */
  recommendedPlan?: boolean;
  bestSeller?: boolean;
}

/**
 * The distance from the card's outer edge to its content, border included. At 16, a resting card
 * has a border of 1 and a padding of 15, and a chosen one 3 and 13.
 */
const INSET = SIZE(16);
const RING = 3;

function LineRow({ line, index = 0, disabled }: SubscriptionSummaryProps) {
  const { colors } = useThemeColors();
  const color = disabled ? colors.textInactive : colors.text;
  return (
    <View style={[styles.ends, styles.lineRow]}>
      <VelmoraText bold numberOfLines={1} color={color} style={styles.wide}>
        {lineName(line?.alias, index)}
      </VelmoraText>
      <VelmoraText color={color}>{lineNumber(line?.number)}</VelmoraText>
    </View>
  );
}

/**
 * The card passes `name` separately, as it falls back to the plan's default name. A missing
 * validity or an empty price shows as `-`, while the price text `0` isn't empty and is shown.
 */
function Head({ name, price, selected, isUpfront, upfrontValidity = '-', ...props }: SubscriptionSummaryProps) {
  const { dark, colors } = useThemeColors();
  const color = selected ? colors.linePrimary : colors.textGray;
  return (
    <View style={styles.ends}>
      <View style={styles.wide}>
        <VelmoraText bold={selected} size={16} color={color}>
          {name}
        </VelmoraText>
        {isUpfront && (
          <VelmoraText bold size={12} mt={2} color={color}>
            {t('SignUp.CustomiseValidity.validity', { value: upfrontValidity })}
          </VelmoraText>
        )}
      </View>
      {!props.hidePrice && (
        <VelmoraText bold size={18} color={selected ? colors.textPrimary : brandTextColor(dark)}>
          {`${props.hideCurrency ? '' : AppConfig.currency}${price || '-'}`}
        </VelmoraText>
      )}
    </View>
  );
}

/**
 * The text colour is derived from the fill, so it follows the theme's gradient. The automatic
 * start margin pushes the ribbon to the end of its row, with or without a badge before it.
 */
function BestSellerRibbon() {
  const fill = currentTheme.gradient.pastelBlue;
  return (
    <Surface fill={fill} style={styles.ribbon}>
      <VelmoraText bold uppercase size={10} color={readableOn(fill)}>
        {t('PlanSelection.recommended.bestSeller')}
      </VelmoraText>
    </Surface>
  );
}

/**
 * Returns a list of one cell or none, so that the card can spread it after the allowances. A
 * validity of 0, or a period other than `days` and `months`, gives none.
 */
function validityCells({ validity, validityPeriod }: SubscriptionSummaryProps): ItemDetails[] {
  if (!validity || (validityPeriod !== 'days' && validityPeriod !== 'months')) return [];
  const value = t(`PlanSelection.validityValue.${validityPeriod}`, { value: validity, count: validity });
  return [{ label: t('PlanSelection.validity'), value }];
}

/**
 * A power pass gets a named row for each add-on, and roaming or international calls share a single
 * row. Other add-ons appear as pictures, except on a recommended plan, where the card has already
 * put them beside the allowances.
 */
function AddOns({
  addOns,
  isPowerPass,
  isRoamingIDD,
  recommendedPlan,
}: SubscriptionSummaryProps & { addOns: AddOn[] }) {
  if (isPowerPass) {
    return addOns.map(({ name }, position) => (
      <NamedRow key={position} name={catalogText('catalogName', name)} detail={catalogText('validity', name)} />
    ));
  }
  if (isRoamingIDD) return <RoamingIDDRow addOns={addOns} />;
  return !recommendedPlan && <AddOnRow addOns={addOns} />;
}

/** A line or a plan as a card: name, price, allowances and add-ons. */
export function SubscriptionSummary(props: SubscriptionSummaryProps) {
  const { selected, onPress, recommendedPlan, showLineAlias } = props;
  const { dark, colors } = useThemeColors();
  // A line without a plan gets a card too, so that the customer can choose it as easily as the others.
  const plan = summarize(props) ?? (showLineAlias && onPress ? withoutPlan() : null);
  // `summarize` returns null both while the plan loads and when it has nothing to show, so only
  // `hideLoading` can tell the two apart.
  if (!plan && !props.hideLoading) return <ActivityIndicator style={styles.spinner} />;
  if (!plan) return showLineAlias && <LineRow {...props} />;

  const backgroundColor = dark ? currentTheme.gray.navy : currentTheme.white;
  // In the dark theme the resting border has the card's own colour: it can't be seen, but still
  // takes up its width.
  const restingBorder = dark ? backgroundColor : currentTheme.inactive;
  const borderColor = selected ? colors.linePrimary : restingBorder;
  const has5gBadge = recommendedPlan && plan.has5gPass;
  // Spreading `undefined` or `false` adds no props, so a card that can't be chosen gets no radio
  // role.
  const choice = onPress && selected !== undefined && { role: 'radio' as const, 'aria-checked': selected };
  return (
    <Button {...choice} onPress={onPress} activeOpacity={0.8} style={styles.rounded}>
      {showLineAlias && <LineRow {...props} />}
      <View
        style={[styles.rounded, styles.box, selected && styles.ring, { backgroundColor, borderColor }, props.style]}
      >
        <View style={(has5gBadge || props.bestSeller) && styles.belowEdge}>
          <Head {...props} name={props.name || plan.name} />
        </View>
        {plan.allowances.length > 0 && (
          <CellRow cells={[...plan.allowances, ...validityCells(props)]} addOns={recommendedPlan ? plan.addOns : []} />
        )}
        <AddOns {...props} addOns={plan.addOns} />
        {plan.hotspotCodes.map((code, position) => (
          <NamedRow key={position} name={catalogText('catalogName', code)} />
        ))}
        <CellRow cells={plan.extras} />
        <View style={[styles.edge, selected && styles.edgeInRing]}>
          {has5gBadge && (
            <Image accessible aria-label="5G" source={currentTheme.icon5g} resizeMode="contain" style={styles.badge} />
          )}
          {props.bestSeller && <BestSellerRibbon />}
        </View>
      </View>
    </Button>
  );
}

/**
 * Absolute offsets count from inside the border, so `edge` and `edgeInRing` differ to reach the
 * same spot. Resting, -12 plus the border of 1 is 11 above the outer edge; chosen, -14 plus 3 is
 * 11 again. The badge and ribbon are 22 high, so their middle lies on that edge in both states.
 */
const styles = StyleSheet.create({
  spinner: { height: 100 },
  ends: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  wide: { flex: 1 },
  lineRow: { marginBottom: 8, paddingHorizontal: 2 },
  rounded: { borderRadius: 12 },
  box: { gap: 12, borderWidth: 1, padding: INSET - 1 },
  // The padding shrinks by as much as the border grows, so that nothing moves when a card is chosen.
  ring: { borderWidth: RING, padding: INSET - RING },
  edge: { position: 'absolute', top: -12, start: INSET - 1, end: INSET - 1, flexDirection: 'row' },
  edgeInRing: { top: -11 - RING, start: INSET - RING, end: INSET - RING },
  belowEdge: { marginTop: 4 },
  badge: { width: 36, height: 22 },
  ribbon: { height: 22, marginStart: 'auto', paddingHorizontal: 12, borderRadius: 11, justifyContent: 'center' },
});
