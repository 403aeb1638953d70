import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';

/**
 * Draws a ring around the element that has the keyboard's focus; phones draw their own. The ring has two colours, so
 * that one of them stands out on any background. `:where` lets a component's own ring win. The Tab key also stops at
 * areas that scroll. They have no `tabindex`, and fill the page, so their ring must be inside them.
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
    :where(div:not([tabindex]):focus-visible) {
      outline-offset: -2px;
    }
    :where([tabindex='-1']:focus-visible) {
      outline: none;
      box-shadow: none;
    }`;
  document.head.append(sheet);
}
