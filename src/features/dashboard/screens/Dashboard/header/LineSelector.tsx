import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { t } from '@/i18n';
import { Button, Icon } from '@/kit';
import { navigate } from '@/services/navigation';

import { HeaderText } from './HeaderText';
import { useShownLine } from './useShownLine';

interface LineSelectorProps extends Pick<ViewProps, 'style'> {
  color: string;
  /** Shown on the other side of the line's label. */
  hint?: ReactNode;
}

/** Shows the current line's label and number. A tap opens the list of lines. */
export function LineSelector({ color, hint, style }: LineSelectorProps) {
  const line = useShownLine();
  return (
    <Button
      aria-label={[line?.label, line?.number, t('Dashboard.ManageLines.title')].filter(Boolean).join(', ')}
      onPress={() => navigate('lineSelector')}
      activeOpacity={0.7}
      style={style}
    >
      <View style={styles.labelRow}>
        <HeaderText text={line?.label} expectedWidth={64} bold size={12} color={color} />
        {hint}
      </View>
      <View style={styles.numberRow}>
        <HeaderText text={line?.number} expectedWidth={164} medium size={20} color={color} />
        {line?.multipleLines && <Icon name="arrow-down" size={20} color={color} />}
      </View>
    </Button>
  );
}

const styles = StyleSheet.create({
  labelRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  numberRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
