import { platform } from '@/device/platform';

/** Until then a page has its script and its title. */
const PATIENCE = 2000;
const PAUSE = 50;

const isInReach = (element: Element) => element.checkVisibility() && !element.closest('[inert], [aria-hidden="true"]');

const isTyping = () => Boolean(document.activeElement?.matches('input, textarea'));

const isBelowDialog = () => Boolean(document.querySelector('[aria-modal="true"]'));

/**
 * In the web build the keyboard starts at the heading of the page that has come to the front, as after a browser's own
 * change of page. The result gives up the search.
 */
export function startAtHeading() {
  if (!platform.isWebBuild) return undefined;
  const end = performance.now() + PATIENCE;
  const timer = setInterval(() => {
    const heading = Array.from(document.querySelectorAll('h1')).findLast(isInReach);
    if (!heading && performance.now() < end) return;
    clearInterval(timer);
    if (!heading || isTyping() || isBelowDialog()) return;
    heading.tabIndex = -1;
    heading.focus({ preventScroll: true });
  }, PAUSE);
  return () => clearInterval(timer);
}
