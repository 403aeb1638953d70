import { platform } from '@/config/platform';

const controlAt = ({ target }: MouseEvent) =>
  target instanceof Element ? target.closest('button, a, input, [tabindex]') : null;

/**
 * In a browser the next page is there at once, so the second click of a double click would press whatever has just
 * come under the pointer.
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
