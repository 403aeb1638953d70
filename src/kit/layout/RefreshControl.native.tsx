import { memo } from 'react';
import { RefreshControl as SystemRefreshControl, type RefreshControlProps } from 'react-native';

import { useThemeColors } from '../theme/ThemeColors';

export const RefreshControl = memo(function RefreshControl(props: RefreshControlProps) {
  const { colors } = useThemeColors();
  return <SystemRefreshControl {...props} tintColor={props.tintColor ?? colors.textGray} />;
});
