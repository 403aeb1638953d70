/*
 * Lists the line's passes from the store, drawing each free slot as a dashed button and any other
 * pass as a usage row. One selector tells whether the plan can be changed; if it can't, the
 * buttons are disabled and the rows are drawn as suspended. The frame's title goes on to the free
 * slots, where it also picks the screen that a press opens.
 */
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { brandTextColor, Button, Icon, quietTextColor, Text, useThemeColors } from '@/kit';
import { sortUsage } from '@/services/format/sorting';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { canChangePlanOrOptionsOfCurrentSubscriptionSelector, sachetUsagesSelector } from '../../state';
import { AllowanceList } from '../allowances/AllowanceList';
import { AllowanceRow } from '../allowances/AllowanceRow';
import { isEmptySlot, passRow } from './passRow';

/**
 * The title ends the button's text and also picks the target: exactly "Hotspot" opens
 * topUpHotspot, and any other title opens powerPass.
 */
function EmptySlot({ title, disabled }: { title: string; disabled: boolean }) {
  const { dark } = useThemeColors();
  const color = disabled ? quietTextColor(dark) : brandTextColor(dark);
  const text = `${t('topUpNow')} ${title}`;
  return (
    <View role="listitem">
      <Button
        testID={text}
        disabled={disabled}
        onPress={() => navigate(title === 'Hotspot' ? 'topUpHotspot' : 'powerPass')}
        style={styles.slot}
      >
        <Icon name="add" size={20} color={color} />
        <Text bold size={13} color={color}>
          {text}
        </Text>
      </Button>
    </View>
  );
}

/** The line's passes, and a button for each free slot. */
export function SachetFrame({ title }: { title: string }) {
  const passes = useAppSelector(sachetUsagesSelector);
  const isUsable = useAppSelector(canChangePlanOrOptionsOfCurrentSubscriptionSelector);
  // This return has to stay below the selectors, since hooks must run in the same order on every
  // render.
  if (passes.length === 0) return null;

  return (
    <AllowanceList label={title}>
      {sortUsage(passes).map(pass =>
        isEmptySlot(pass) ? (
          <EmptySlot key={pass.label} title={title} disabled={!isUsable} />
        ) : (
          <AllowanceRow key={pass.label} {...passRow(pass, !isUsable)} />
        ),
      )}
    </AllowanceList>
  );
}

const styles = StyleSheet.create({
  slot: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: currentTheme.gray.normalLight,
    borderRadius: 10,
  },
});
