import { act, screen } from '@testing-library/react-native';
import { Dimensions, Modal, StyleSheet, type ViewStyle } from 'react-native';

import { withLocalPlatform, type LocalPlatformOptions } from '../localPlatform';
import { endTransitions } from './iPhoneModals';

/**
 * The address at which a "dev" build on a phone looks for the local platform, and for the services that the platform
 * imitates.
 */
const DEV_HOST = 'http://localhost:3000';

const display = { width: 390, height: 844, scale: 3, fontScale: 1 };

const nextTurn = () =>
  act(async () => {
    await new Promise<void>(resolve => setTimeout(resolve));
    endTransitions();
  });

const drawn = () => screen.UNSAFE_root.findAll(({ type }) => typeof type === 'string');

/** Gives the tests of a file what a phone provides: a display, and a network that reaches the local platform. */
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
    get control() {
      return platform.control;
    },
    /** Resolves when every request has been answered, and no answer has led to another request. */
    async untilQuiet() {
      for (let quietTurns = 0; quietTurns < 2; quietTurns = openRequests > 0 ? 0 : quietTurns + 1) await nextTurn();
    },
  };
}

/** Tells each view a size. Jest has no layout, and some views draw their content only when they know their size. */
export function measureViews() {
  const layout = { x: 0, y: 0, width: display.width, height: display.height / 2 };
  const event = { nativeEvent: { layout }, persist() {} };
  return act(async () => drawn().forEach(({ props }) => props.onLayout?.(event)));
}

/** Returns the names of pictures that an iPhone doesn't read out. */
export const passedOverPictures = () =>
  drawn().flatMap(({ type, props }) =>
    String(type) === 'Image' && !props.accessible ? (props['aria-label'] ?? []) : [],
  );

/**
 * Counts the places that only take touches, but at which Android's screen reader stops: a `Pressable` is clickable for
 * it unless the `Pressable` is out of a keyboard's reach.
 */
export const strayStops = () =>
  drawn().filter(({ props }) => props.accessible === false && props.focusable && props.tabIndex !== -1).length;

/**
 * Closes the open modals as Android's back key does. Some things that the system draws over the app, such as the card
 * form, would stay after their page has gone.
 */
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

/**
 * Finds layers whose size or position is a percentage of a parent with padding. A phone and a browser calculate that
 * differently: only the browser includes the padding.
 */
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

/**
 * Finds safe areas inside a modal that have no provider there. An iPhone doesn't measure them, so they begin under the
 * clock.
 */
export const unmeasuredSafeAreas = () =>
  drawn().filter(({ type, parent }) => {
    let above = parent;
    while (above && !['ModalHostView', 'RNCSafeAreaProvider'].includes(String(above.type))) above = above.parent;
    return String(type) === 'RNCSafeAreaView' && String(above?.type) === 'ModalHostView';
  });

type Drawn = ReturnType<typeof screen.toJSON> | string;

/** Finds texts outside a `Text`. A browser shows them, but a phone throws an error. */
export function looseTexts(node: Drawn = screen.toJSON()): string[] {
  if (typeof node === 'string') return [node];
  if (Array.isArray(node)) return node.flatMap(inner => looseTexts(inner));
  if (!node || ['Text', 'RNSVGText', 'RNSVGTSpan'].includes(node.type)) return [];
  return (node.children ?? []).flatMap(inner => looseTexts(inner));
}
