/*
 * Reverses the children through `Children.toArray`, which drops empty ones and gives elements the
 * keys an array needs; left-to-right rows get them untouched.
 */
import { Children } from 'react';
import { View, type ViewProps } from 'react-native';

import { translator } from '@/i18n';

import { CommonStyles } from '../theme/CommonStyles';

/** A row whose children follow the reading direction. */
export function RtlView({ children, style, ...viewProps }: ViewProps) {
  return (
    <View {...viewProps} style={[CommonStyles.flexRow, style]}>
      {translator.rtl() ? Children.toArray(children).reverse() : children}
    </View>
  );
}
