import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Aim } from './cameraTypes';

/** Centres the camera's notices and buttons on its aim, above the page's mask. */
export function AtAim({ aim, children }: PropsWithChildren<{ aim?: Aim }>) {
  if (!aim) return null;
  const { x: left, y: top, width, height } = aim;
  return <View style={[styles.place, { left, top, width, height }]}>{children}</View>;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
