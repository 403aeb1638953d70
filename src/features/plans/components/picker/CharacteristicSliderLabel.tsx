import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { Button, Text } from '@/kit';
import { getCharacteristicType } from '@/services/format/formatValue';

import { creditLabel } from '../summary/optionTexts';

export interface CharacteristicSliderLabelProps {
  unitType: string;
  onPressHelpIcon?: () => void;
  /** For a dark background. */
  lightColors?: boolean;
}

export function CharacteristicSliderLabel({ unitType, onPressHelpIcon, lightColors }: CharacteristicSliderLabelProps) {
  return (
    <Button onPress={AppConfig.canUseDataRecommendationTool ? onPressHelpIcon : undefined} activeOpacity={0.8}>
      <Text bold gray size={18} color={lightColors ? currentTheme.overPrimaryColor : undefined}>
        {creditLabel(getCharacteristicType(unitType))}
      </Text>
    </Button>
  );
}
