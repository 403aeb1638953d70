import { View } from 'react-native';

import { ChoiceCard } from '@/features/plans/components';
import { brandTextColor, CS, quietTextColor, Text, useThemeColors } from '@/kit';

interface PassRowProps {
  title: string;
  description?: string;
  price: string;
  selected: boolean;
  onPress: () => void;
}

/** A pass that can be chosen, in the look of the boosters' rows. */
export function PassRow({ title, description, price, selected, onPress }: PassRowProps) {
  const { dark } = useThemeColors();
  return (
    <ChoiceCard role="radio" selected={selected} onPress={onPress}>
      <View style={[CS.flex, { minHeight: 36, justifyContent: 'center' }]}>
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
