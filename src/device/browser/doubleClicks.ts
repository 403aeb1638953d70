import { platform } from '@/config/platform';

const controlAt = ({ target }: MouseEvent) =>
  target instanceof Element ? target.closest('button, a, input, [tabindex]') : null;

/**
 * Ignores the second click of a double click if another control is under the pointer by then. In a browser the next
 * page appears at once, and that click would press a button that the customer hasn't seen.
 */
export function ignoreStrayDoubleClicks() {
  if (!platform.isBrowser) return;
  let firstControl: Element | null = null;
  const onClick = (event: MouseEvent) => {
    if (event.detail <= 1) firstControl = controlAt(event);
    else if (controlAt(event) !== firstControl) event.stopPropagation();
  };
  document.addEventListener('click', onClick, { capture: true });
}
