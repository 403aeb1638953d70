import { useSyncExternalStore, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { createListeners } from '@/device/listeners';

import { PageTopContext } from '../layout/PageTopContext';

let height = 0;
const listeners = createListeners<[]>();

/** How much room the toast needs below the status bar, in points. It is 0 while no toast shows. */
export const toastRoom = {
  current: () => height,
  subscribe: listeners.add,
  set(next: number) {
    height = next;
    listeners.tellAll();
  },
};

export const useToastRoom = () => useSyncExternalStore(toastRoom.subscribe, toastRoom.current);

/** Moves its children down while a toast shows, so that the toast never covers a title or a control. */
export function BelowToast({ children }: PropsWithChildren) {
  const marginTop = useToastRoom();
  return (
    <View style={[styles.fill, { marginTop }]}>
      <PageTopContext value={marginTop}>{children}</PageTopContext>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
