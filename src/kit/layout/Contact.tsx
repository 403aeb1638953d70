import { currentTheme } from '@/config/themes';

import { Icon, type GlyphName } from '../icons/Icon';
import { RtlAwareStyleSheet } from '../rtl/RtlAwareStyleSheet';
import { RtlView } from '../rtl/RtlView';
import { VelmoraText } from '../text/VelmoraText';

export function Contact({ icon, value, color }: { icon: GlyphName; value: string; color?: string }) {
  return (
    <RtlView style={styles.row}>
      <Icon name={icon} size={15} color={color ?? currentTheme.grey} />
      <VelmoraText color={color} style={styles.value}>
        {value}
      </VelmoraText>
    </RtlView>
  );
}

const styles = RtlAwareStyleSheet.create({
  row: { alignItems: 'center', gap: 5, rtlAware: { justifyContent: 'flex-start' } },
  value: { flexShrink: 1 },
});
