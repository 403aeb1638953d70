import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { View, type ViewProps } from 'react-native';

declare module 'react-native' {
  interface ViewProps {
    /** Only a browser knows it: nothing inside takes the focus or a press. */
    inert?: boolean;
  }
}

/** The navigators keep covered pages drawn. They hide them from screen readers, but not from a browser's Tab key. */
export function InReachWhileInFront({ style, children }: PropsWithChildren<Pick<ViewProps, 'style'>>) {
  return (
    <View inert={!useIsFocused()} style={style}>
      {children}
    </View>
  );
}
