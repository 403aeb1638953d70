import { ActivityIndicator as Spinner, type ActivityIndicatorProps } from 'react-native';

import { t } from '@/i18n';

import { useThemeColors } from '../theme/ThemeColors';

export function ActivityIndicator({ color, ...rest }: ActivityIndicatorProps) {
  const { colors } = useThemeColors();
  return <Spinner aria-label={t('loading')} {...rest} color={color ?? colors.textGray} />;
}
