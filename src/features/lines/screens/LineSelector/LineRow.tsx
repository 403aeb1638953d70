import { StyleSheet, View } from 'react-native';

import { Card, CARD } from '@/features/dashboard/components';
import { lineIndexSelector, lineStateOf, type LineState } from '@/features/dashboard/state';
import { t, type TextKey } from '@/i18n';
import { ActivityIndicator, brandTextColor, Button, Icon, quietTextColor, Text, useThemeColors } from '@/kit';
import { TOUCH_TARGET } from '@/kit/buttons/touchArea';
import type { FormattedSubscription } from '@/platform';
import { lineName, lineNumber } from '@/services/format/lines';
import { useAppSelector } from '@/services/store';

import { isBeingRenamedSelector } from '../../state';

export const ROW_HEIGHT = 76;

/** Shown on a line that the customer can't use. */
const STATE_TAGS: Partial<Record<LineState, TextKey>> = {
  lineOff: 'LineSelector.off',
  suspendedByCustomer: 'LineSelector.suspended',
  suspendedByAgent: 'LineSelector.suspended',
  beingSuspendedByCustomer: 'LineSelector.beingSuspended',
  beingSuspendedByAgent: 'LineSelector.beingSuspended',
};

interface LineRowProps {
  subscription: FormattedSubscription;
  selected: boolean;
  onSelect: () => void;
  /** Undefined for a row without a menu. */
  onOpenMenu?: () => void;
}

export function LineRow({ subscription, selected, onSelect, onOpenMenu }: LineRowProps) {
  const { dark, colors } = useThemeColors();
  const index = useAppSelector(state => lineIndexSelector(state, subscription.ouid));
  const name = lineName(subscription.line.alias, index);
  const number = lineNumber(subscription.line.number);
  const isBeingRenamed = useAppSelector(state => isBeingRenamedSelector(state, subscription.line));
  const stateTag = STATE_TAGS[lineStateOf(subscription)];
  const tag = stateTag ? t(stateTag) : selected && t('active');
  const markColor = selected ? brandTextColor(dark) : quietTextColor(dark);

  return (
    <Card style={[styles.card, selected && { borderColor: markColor }]}>
      <Button
        role="radio"
        aria-checked={selected}
        aria-label={[name, number, tag].filter(Boolean).join(', ')}
        activeOpacity={0.7}
        onPress={onSelect}
        style={styles.line}
      >
        <Icon name={selected ? 'roundcheckbox' : 'roundcheckbox-outline'} size={22} color={markColor} />
        <View style={styles.texts}>
          <Text bold gray size={15}>
            {name}
          </Text>
          <View style={styles.below}>
            <Text gray>{number}</Text>
            {!!tag && (
              <Text bold uppercase size={11} color={stateTag ? quietTextColor(dark) : markColor}>
                {tag}
              </Text>
            )}
          </View>
        </View>
      </Button>
      {isBeingRenamed ? (
        <ActivityIndicator color={colors.textGray} style={styles.menu} />
      ) : (
        onOpenMenu && (
          <Button
            aria-label={t('LineSelector.menuOf', { name })}
            activeOpacity={0.6}
            onPress={onOpenMenu}
            style={styles.menu}
          >
            <Icon name="menu-dots" size={24} color={colors.textGray} />
          </Button>
        )
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ROW_HEIGHT,
    padding: 0,
    paddingEnd: 4,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  line: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingStart: 14,
    borderRadius: CARD.radius,
  },
  texts: { flex: 1, gap: 4 },
  below: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  menu: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: TOUCH_TARGET / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
