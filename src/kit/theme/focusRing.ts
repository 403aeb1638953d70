import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';

/**
 * Draws a ring around the element that has the keyboard's focus; phones draw their own. The ring has two colours, so
 * that one of them stands out on any background. `:where` lets a component's own ring win. An area that scrolls is a
 * stop of the Tab key too. It has no role, and may fill the page, so its ring is inside it.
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
    :where(div:not([role]):focus-visible) {
      outline-offset: -2px;
      box-shadow: inset 0 0 0 4px ${currentTheme.white};
    }
    :where([tabindex='-1']:focus-visible) {
      outline: none;
      box-shadow: none;
    }`;
  document.head.append(sheet);
}
