import { StyleSheet, View } from 'react-native';

import { ChoiceCard, SectionIcon } from '@/features/plans/components';
import { brandTextColor, quietTextColor, Text, useThemeColors } from '@/kit';

interface PassRowProps {
  /** The group of the pass, if the list has several. It decides between the icons for data and for calls. */
  type?: string;
  title: string;
  description?: string;
  price: string;
  selected: boolean;
  onPress: () => void;
}

/** A pass that the customer can choose. Looks like a row of the boosters. */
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
