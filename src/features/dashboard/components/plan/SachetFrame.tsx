import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { brandTextColor, Button, Icon, Text, useThemeColors } from '@/kit';
import { sortUsage } from '@/services/format/sorting';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { isCurrentSubscriptionSuspendedSelector, sachetUsagesSelector } from '../../state';
import { AllowanceList } from '../allowances/AllowanceList';
import { AllowanceRow } from '../allowances/AllowanceRow';
import { isEmptySlot, passRow } from './passRow';

function EmptySlot({ title }: { title: string }) {
  const { dark } = useThemeColors();
  const color = brandTextColor(dark);
  const text = `${t('topUpNow')} ${title}`;
  return (
    <View role="listitem">
      <Button
        testID={text}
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

/** The line's short passes, and a button for each free slot. */
export function SachetFrame({ title }: { title: string }) {
  const passes = useAppSelector(sachetUsagesSelector);
  const isSuspended = useAppSelector(isCurrentSubscriptionSuspendedSelector);
  if (passes.length === 0) return null;

  return (
    <AllowanceList label={title}>
      {sortUsage(passes).map(pass =>
        isEmptySlot(pass) ? (
          <EmptySlot key={pass.label} title={title} />
        ) : (
          <AllowanceRow key={pass.label} {...passRow(pass, isSuspended)} />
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
