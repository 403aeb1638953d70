import { platform } from '@/config/platform';

/** Returns the element that scrolls the page in front. It is the outermost one, as a page may hold a wheel of numbers. */
function pageScroller() {
  let scroller: Element | null = null;
  let element = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  for (; element; element = element.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(element).overflowY)) scroller = element;
  }
  return scroller;
}

/**
 * In a wide window the app fills only a frame in the middle. Lets the mouse wheel scroll the page from beside the frame,
 * too.
 */
export function scrollFromBesideFrame() {
  if (!platform.isBrowser) return;
  document.addEventListener('wheel', ({ target, deltaY, ctrlKey }) => {
    const isBeside = target instanceof Element && target.querySelector(':scope > [role=main]') !== null;
    // With the Ctrl key, the wheel zooms.
    if (isBeside && !ctrlKey) pageScroller()?.scrollBy(0, deltaY);
  });
}
