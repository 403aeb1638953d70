import { platform } from '@/config/platform';

/**
 * Remembers the focused element if it is within `frame`, and returns the function that gives it the focus back. A
 * browser takes the focus from a button that becomes disabled.
 */
export function rememberFocus(frame: unknown) {
  if (!platform.isBrowser || !(frame instanceof Element)) return undefined;
  const focused = document.activeElement;
  if (!(focused instanceof HTMLElement) || !frame.contains(focused)) return undefined;
  return () => {
    if (document.activeElement === document.body) focused.focus();
  };
}
