import { StyleSheet, View } from 'react-native';

import { ChoiceCard, SectionIcon } from '@/features/plans/components';
import { brandTextColor, quietTextColor, Text, useThemeColors } from '@/kit';

interface PassRowProps {
  /** The group of the pass, where a list holds several. It brings the glyph of data or of calls. */
  type?: string;
  title: string;
  description?: string;
  price: string;
  selected: boolean;
  onPress: () => void;
}

/** A pass that can be chosen, in the look of the boosters' rows. */
export function PassRow({ type, title, description, price, selected, onPress }: PassRowProps) {
  const { dark } = useThemeColors();
  return (
    <ChoiceCard role="radio" selected={selected} onPress={onPress}>
      {!!type && <SectionIcon unitType={type} />}
      <View style={styles.texts}>
        <Text bold gray size={16}>
          {title}
        </Text>
        {!!description && (
          <Text size={12} color={quietTextColor(dark)}>
            {description}
          </Text>
        )}
      </View>
      <Text bold size={16} color={brandTextColor(dark)}>
        {price}
      </Text>
    </ChoiceCard>
  );
}

const styles = StyleSheet.create({ texts: { flex: 1, minHeight: 36, justifyContent: 'center' } });
