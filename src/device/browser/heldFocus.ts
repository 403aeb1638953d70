import { platform } from '@/config/platform';

/**
 * A browser takes the keyboard away from a button that is put out of action. Where it stands within `frame`, this gives
 * the function that brings it back.
 */
export function holdFocus(frame: unknown) {
  if (!platform.isBrowser || !(frame instanceof Element)) return undefined;
  const focused = document.activeElement;
  if (!(focused instanceof HTMLElement) || !frame.contains(focused)) return undefined;
  return () => {
    if (document.activeElement === document.body) focused.focus();
  };
}
