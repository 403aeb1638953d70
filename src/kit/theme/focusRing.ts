import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';

/**
 * Draws a ring around whatever has the keyboard's focus; phones draw their own. It has two colours, so that one of
 * them stands out on any surface. `:where` lets the style of a component that has a ring of its own win.
 */
export function installFocusRing() {
  if (!platform.isBrowser) return;
  const sheet = document.createElement('style');
  sheet.textContent = `
    :where(:focus-visible) {
      outline: 2px solid ${currentTheme.secondaryColor};
      outline-offset: 2px;
      box-shadow: 0 0 0 2px ${currentTheme.white};
    }
    :where([tabindex='-1']:focus-visible) {
      outline: none;
      box-shadow: none;
    }`;
  document.head.append(sheet);
}
