import { act, screen } from '@testing-library/react-native';
import { Dimensions, Modal, StyleSheet, type ViewStyle } from 'react-native';

import { withLocalPlatform, type LocalPlatformOptions } from '../localPlatform';
import { endTransitions } from './iPhoneModals';

/** Where a "dev" build on a phone looks for the local platform and the services that it stands in for. */
const DEV_HOST = 'http://localhost:3000';

const display = { width: 390, height: 844, scale: 3, fontScale: 1 };

const nextTurn = () =>
  act(async () => {
    await new Promise<void>(resolve => setTimeout(resolve));
    endTransitions();
  });

const drawn = () => screen.UNSAFE_root.findAll(({ type }) => typeof type === 'string');

/** Gives the tests of a file what a phone has around the app: a display, and a network that reaches the local platform. */
export function withPhone(options?: LocalPlatformOptions) {
  const platform = withLocalPlatform(options);
  const send = fetch;
  let openRequests = 0;

  beforeAll(() => {
    Dimensions.set({ window: display, screen: display });
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, request) => {
      openRequests += 1;
      try {
        const response = await send(String(url).replace(DEV_HOST, platform.url), request);
        await response.clone().arrayBuffer();
        return response;
      } finally {
        openRequests -= 1;
      }
    });
  });

  return {
    /** Resolves when every request has been answered, and no answer has led to another. */
    async untilQuiet() {
      for (let quietTurns = 0; quietTurns < 2; quietTurns = openRequests > 0 ? 0 : quietTurns + 1) await nextTurn();
    },
  };
}

/** Jest lays nothing out, and some views draw their content only once they know their size. */
export function measureViews() {
  const layout = { x: 0, y: 0, width: display.width, height: display.height / 2 };
  const event = { nativeEvent: { layout }, persist() {} };
  return act(async () => drawn().forEach(({ props }) => props.onLayout?.(event)));
}

/** Pictures whose names an iPhone never says. */
export const passedOverPictures = () =>
  drawn().flatMap(({ type, props }) =>
    String(type) === 'Image' && !props.accessible ? (props['aria-label'] ?? []) : [],
  );

/** As Android's back key does. What a system draws over the app, such as the card form, outlives the page. */
export const closeModals = () =>
  act(async () => screen.UNSAFE_queryAllByType(Modal).forEach(({ props }) => props.onRequestClose?.()));

const axes = [
  {
    measures: ['width', 'left', 'right', 'start', 'end'],
    paddings: ['padding', 'paddingHorizontal', 'paddingLeft', 'paddingRight', 'paddingStart', 'paddingEnd'],
  },
  {
    measures: ['height', 'top', 'bottom'],
    paddings: ['padding', 'paddingVertical', 'paddingTop', 'paddingBottom'],
  },
] satisfies Record<string, (keyof ViewStyle)[]>[];

/** Layers measured in shares of a padded parent. A phone leaves the padding out of the whole, a browser doesn't. */
export const misreadShares = () =>
  drawn().flatMap(({ props, parent }) => {
    const layer: ViewStyle = StyleSheet.flatten(props.style) ?? {};
    if (layer.position !== 'absolute') return [];
    let above = parent;
    while (above && typeof above.type !== 'string') above = above.parent;
    const box: ViewStyle = StyleSheet.flatten(above?.props.style) ?? {};
    return axes.flatMap(({ measures, paddings }) =>
      paddings.some(name => box[name]) ? measures.filter(name => String(layer[name]).endsWith('%')) : [],
    );
  });

type Drawn = ReturnType<typeof screen.toJSON> | string;

/** Texts that stand in no `Text`. A browser shows them; a phone refuses to. */
export function looseTexts(node: Drawn = screen.toJSON()): string[] {
  if (typeof node === 'string') return [node];
  if (Array.isArray(node)) return node.flatMap(inner => looseTexts(inner));
  if (!node || ['Text', 'RNSVGText', 'RNSVGTSpan'].includes(node.type)) return [];
  return (node.children ?? []).flatMap(inner => looseTexts(inner));
}
