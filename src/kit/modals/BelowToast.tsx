import { useEffect, useState, useSyncExternalStore, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { createListeners } from '@/device/listeners';
import { PRESS_DELAY } from '@/device/PressGuard';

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

/**
 * Moves its children down while a toast shows, so that the toast never covers a title or a control. For a moment after
 * each move they take no presses: the customer may have aimed at another control, which was there before.
 */
export function BelowToast({ children }: PropsWithChildren) {
  const marginTop = useToastRoom();
  const [place, setPlace] = useState({ marginTop, isNew: false });
  if (place.marginTop !== marginTop) setPlace({ marginTop, isNew: true });

  useEffect(() => {
    if (!place.isNew) return;
    const timer = setTimeout(() => setPlace({ ...place, isNew: false }), PRESS_DELAY);
    return () => clearTimeout(timer);
  }, [place]);

  return (
    <View style={[styles.fill, { marginTop }]}>
      <PageTopContext value={marginTop}>{children}</PageTopContext>
      {/* Android would leave out a view that draws nothing, and presses would reach the page. */}
      {place.isNew && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
