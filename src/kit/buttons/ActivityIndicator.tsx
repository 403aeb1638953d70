import { ActivityIndicator as Spinner, type ActivityIndicatorProps } from 'react-native';

import { platform } from '@/config/platform';
import { t } from '@/i18n';

import { useThemeColors } from '../theme/ThemeColors';

/** React Native's spinner understands `aria-` names only in a browser. */
function namesFor(label: string, isHidden?: boolean): ActivityIndicatorProps {
  if (platform.isBrowser) return { 'aria-label': label, 'aria-hidden': isHidden };
  return isHidden
    ? { accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' }
    : { accessible: true, accessibilityLabel: label };
}

export function ActivityIndicator({ color, 'aria-hidden': isHidden, ...rest }: ActivityIndicatorProps) {
  const { colors } = useThemeColors();
  return <Spinner {...namesFor(t('loading'), isHidden)} {...rest} color={color ?? colors.textGray} />;
}
