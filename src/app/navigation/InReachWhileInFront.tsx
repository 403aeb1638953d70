import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { View, type ViewProps } from 'react-native';

declare module 'react-native' {
  interface ViewProps {
    /** Only browsers know this. Nothing inside the view can get the focus or a press. */
    inert?: boolean;
  }
}

/**
 * Keeps a browser's Tab key out of covered pages, which the navigators still draw and hide only from screen readers.
 */
export function InReachWhileInFront({ style, children }: PropsWithChildren<Pick<ViewProps, 'style'>>) {
  return (
    <View inert={!useIsFocused()} style={style}>
      {children}
    </View>
  );
}
