import { View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { useThemeColors } from '../theme/ThemeColors';

interface SeparatorProps {
  direction?: 'horizontal' | 'vertical';
  noMargin?: boolean;
  crossAxisMargin?: number;
}

export function Separator({ direction = 'horizontal', noMargin, crossAxisMargin = 0 }: SeparatorProps) {
  const { dark, colors } = useThemeColors();
  const endMargin = noMargin ? 0 : 11;
  return (
    <View
      style={[
        { alignSelf: 'stretch', backgroundColor: dark ? colors.textLightGray : currentTheme.gray.light },
        direction === 'horizontal'
          ? { height: 1, marginHorizontal: endMargin, marginVertical: crossAxisMargin }
          : { width: 1, marginVertical: endMargin, marginHorizontal: crossAxisMargin },
      ]}
    />
  );
}
