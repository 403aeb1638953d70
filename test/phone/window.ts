import { act, render } from '@testing-library/react-native';
import { createElement, type ReactElement } from 'react';
import { Linking } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { platform } from '@/config/platform';
import { OverlayHost } from '@/device/overlay';

/** What a `SafeAreaProvider` learns from the system. */
const metrics = {
  insets: { top: 59, right: 0, bottom: 34, left: 0 },
  frame: { x: 0, y: 0, width: 390, height: 844 },
};

const fewTurns = () => act(() => new Promise<void>(resolve => setTimeout(resolve, 20)));

/** Tells the app the insets, as the system does after the layout. */
const layOut = ({ UNSAFE_root }: ReturnType<typeof render>) =>
  act(async () =>
    UNSAFE_root.findAll(({ type }) => String(type) === 'RNCSafeAreaProvider').forEach(({ props }) =>
      props.onInsetsChange({ nativeEvent: metrics }),
    ),
  );

/** Draws only what lies over the app's pages. */
export const drawOverlays = () =>
  render(createElement(SafeAreaProvider, { initialMetrics: metrics }, createElement(OverlayHost)));

/** Draws the whole app in a phone's window. `link` is the link that opened the app. */
export async function openWindow(app: ReactElement, link: string | null = null) {
  const openingLink = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
  let drawing = render(app);
  await layOut(drawing);
  return {
    /**
     * Recreates the window. Android does this when the font or display size changes, and when the customer returns
     * after Android has discarded the window. The script keeps running. Expo's activity removes the old drawing only
     * after the new one has started.
     */
    async makeAnew() {
      // An iPhone still reports the link with which the script started. Android reports none for the new window,
      // because the generated project drops the old link (scripts/native/mends.ts).
      if (platform.os === 'android') openingLink.mockResolvedValue(null);
      const old = drawing;
      drawing = render(app);
      await fewTurns();
      old.unmount();
      await layOut(drawing);
    },
    close: () => drawing.unmount(),
  };
}
