import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

import { platform } from '@/config/platform';

const FADE_IN = { duration: 200, easing: 'ease-out' };
const FADE_OUT = { duration: 200, easing: 'ease-in', fill: 'forwards' } as const;
/** The z-index of React Native's modals in a browser. */
const MODAL_LAYER = '9999';

/** Props for a view that slides down while its afterimage fades. */
export const slidesDown: object = platform.isBrowser ? { dataSet: { slidesDown: '' } } : {};

const prefersNoMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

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
  // A copied frame would load its page again.
  copy.querySelectorAll('iframe').forEach(frame => frame.remove());
  Object.assign(copy.style, { position: 'absolute', inset: '0', width: 'auto', transform: 'none' });

  const host = document.createElement('div');
  host.inert = true;
  host.dataset.afterimage = '';
  Object.assign(host.style, { position: 'fixed', zIndex: MODAL_LAYER, pointerEvents: 'none' });
  Object.assign(host.style, { top: `${top}px`, left: `${left}px`, width: `${width}px`, height: `${height}px` });
  // A closed shadow root hides the copy's texts, roles and ids from the rest of the page.
  host.attachShadow({ mode: 'closed' }).append(pageStyles(), copy);
  document.body.append(host);

  copies.forEach((element, position) => {
    if (scrollTops[position]) element.scrollTop = scrollTops[position];
    if (element.matches('[data-slides-down]')) element.animate({ translate: '0 100%' }, FADE_OUT);
  });
  host.animate({ opacity: 0 }, FADE_OUT).onfinish = () => host.remove();
}

/**
 * Returns a reference for a view. In a browser, when that view is removed, a copy of it stays for a moment and fades.
 * The view itself must go at once: a dialog that stayed until it has faded would keep the focus, and would take a press
 * on the Back button that is meant for the next page.
 */
export function useAfterimage({ fadesIn = false } = {}) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const element: unknown = ref.current;
    if (!platform.isBrowser || !(element instanceof HTMLElement)) return;
    if (fadesIn && !prefersNoMotion()) element.animate({ opacity: [0, 1] }, FADE_IN);
    return () => {
      if (!prefersNoMotion()) leaveAfterimage(element);
    };
  }, [fadesIn]);
  return ref;
}
