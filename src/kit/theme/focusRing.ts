import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';

/**
 * Draws a ring around the element that has the keyboard's focus; phones draw their own. The ring has two colours, so
 * that one of them stands out on any background. `:where` lets a component's own ring win.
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
