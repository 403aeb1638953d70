import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Linking } from 'react-native';

import { platform } from '@/config/platform';

const insets = { top: 59, right: 0, bottom: 34, left: 0 };
const frame = { x: 0, y: 0, width: 390, height: 844 };

const fewTurns = () => act(() => new Promise<void>(resolve => setTimeout(resolve, 20)));

/** The system tells a view its insets once it has laid it out. */
const layOut = ({ UNSAFE_root }: ReturnType<typeof render>) =>
  act(async () =>
    UNSAFE_root.findAll(({ type }) => String(type) === 'RNCSafeAreaProvider').forEach(({ props }) =>
      props.onInsetsChange({ nativeEvent: { insets, frame } }),
    ),
  );

/** The window in which a phone draws the app, and the link that has opened it. */
export async function openWindow(app: ReactElement, link: string | null = null) {
  const openingLink = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
  let drawing = render(app);
  await layOut(drawing);
  return {
    /**
     * Android does this for another font or display size, and for a return after it has thrown the window away. The
     * script lives on. Expo's activity stops the old drawing only after the new one has started.
     */
    async makeAnew() {
      // An iPhone tells what the script was started with. On Android the link goes with its window (scripts/native).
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
