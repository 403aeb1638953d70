import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

import { platform } from '@/config/platform';

const FADE_IN = { duration: 200, easing: 'ease-out' };
const FADE_OUT = { duration: 200, easing: 'ease-in', fill: 'forwards' } as const;
/** That of the toolkit's modals. */
const MODAL_LAYER = '9999';

/** Props for the part of an afterimage that slides down while the whole fades. */
export const sinks: object = platform.isBrowser ? { dataSet: { sinks: '' } } : {};

const rests = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

const withDescendants = (element: Element) => [element, ...Array.from(element.querySelectorAll('*'))];

function pageStyles() {
  const styles = document.createElement('style');
  styles.textContent = Array.from(document.styleSheets)
    .filter(sheet => !sheet.href)
    .flatMap(sheet => Array.from(sheet.cssRules))
    .filter(rule => rule instanceof CSSStyleRule)
    .map(rule => rule.cssText)
    .join('');
  return styles;
}

function leaveAfterimage(original: HTMLElement) {
  const { top, left, width, height } = original.getBoundingClientRect();
  const copy = original.cloneNode(true);
  if (!width || !(copy instanceof HTMLElement)) return;
  const scrollTops = withDescendants(original).map(element => element.scrollTop);
  const copies = withDescendants(copy);
  // The copy of a frame would load its page again.
  copy.querySelectorAll('iframe').forEach(frame => frame.remove());
  Object.assign(copy.style, { position: 'absolute', inset: '0', width: 'auto', transform: 'none' });

  const host = document.createElement('div');
  host.inert = true;
  host.dataset.afterimage = '';
  Object.assign(host.style, { position: 'fixed', zIndex: MODAL_LAYER, pointerEvents: 'none' });
  Object.assign(host.style, { top: `${top}px`, left: `${left}px`, width: `${width}px`, height: `${height}px` });
  // Closed off, so that nothing in the page finds its texts, roles and ids.
  host.attachShadow({ mode: 'closed' }).append(pageStyles(), copy);
  document.body.append(host);

  copies.forEach((element, position) => {
    if (scrollTops[position]) element.scrollTop = scrollTops[position];
    if (element.matches('[data-sinks]')) element.animate({ translate: '0 100%' }, FADE_OUT);
  });
  host.animate({ opacity: 0 }, FADE_OUT).onfinish = () => host.remove();
}

/**
 * In a browser, the view that gets this reference leaves a fading picture of itself when it goes. The view itself is
 * gone at once: a dialog that stayed to fade would keep the focus and the back request from what comes after it.
 */
export function useAfterimage({ fadesIn = false } = {}) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const element: unknown = ref.current;
    if (!platform.isBrowser || !(element instanceof HTMLElement)) return;
    if (fadesIn && !rests()) element.animate({ opacity: [0, 1] }, FADE_IN);
    return () => {
      if (!rests()) leaveAfterimage(element);
    };
  }, [fadesIn]);
  return ref;
}
