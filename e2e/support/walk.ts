import type { Page } from '@playwright/test';

interface Visit {
  path: string;
  /**
   * The pressed controls, by role and name. Of controls whose names differ only in figures, and of several choices,
   * only one is pressed.
   */
  pressed: string[];
  /** The controls that did nothing when they were pressed. */
  dead: string[];
}

/**
 * Opens each link and presses every control there, "Back" last. It runs in the page: calling each of the hundreds of
 * presses from the test's process would take minutes.
 */
async function walk({ paths, patience }: { paths: string[]; patience: number }) {
  const BACK = 'button Back';
  const ROLES = ['button', 'link', 'switch', 'checkbox', 'radio', 'tab'];
  const CONTROLS = ['button', 'a[href]', ...ROLES.map(role => `[role=${role}]`)].join();
  const IDLE = ':disabled, [aria-disabled=true], [role=radio][aria-checked=true], [role=tab][aria-selected=true]';

  let openRequests = 0;
  let lastMotion = 0;
  let hasChanged = false;
  let hasAnswered = false;
  const answer = () => void (hasAnswered = true);

  // Whether the customer can see a change that a press may have caused. Changes on a covered page don't count, and
  // neither does a message that disappears by itself.
  function isSeen({ type, target, addedNodes, attributeName }: MutationRecord) {
    const element = target instanceof Element ? target : target.parentElement;
    if (!element || element.closest('[inert]')) return false;
    if (type === 'attributes') return /^(aria-|inert$)/.test(attributeName ?? '');
    return type === 'characterData' || addedNodes.length > 0;
  }
  new MutationObserver(changes => {
    lastMotion = performance.now();
    hasChanged ||= changes.some(isSeen);
  }).observe(document.body, { subtree: true, childList: true, characterData: true, attributes: true });

  const send = window.fetch;
  window.fetch = async (...request) => {
    answer();
    openRequests++;
    try {
      return await send(...request);
    } finally {
      setTimeout(() => openRequests--);
    }
  };
  // If the app wants to open another web page or a file chooser, count it as an answer to the press, and open nothing.
  const tab: Window = Object({ location: { replace: answer } });
  window.open = () => {
    answer();
    return tab;
  };
  HTMLInputElement.prototype.click = answer;
  window.addEventListener('click', event => {
    if (event.defaultPrevented || !(event.target instanceof Element) || !event.target.closest('a[href]')) return;
    event.preventDefault();
    answer();
  });

  const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));
  async function until(isSo: () => boolean) {
    for (const start = performance.now(); !isSo() && performance.now() - start < patience;) await wait(5);
    return isSo();
  }
  async function untilQuiet() {
    await wait(20);
    await until(() => openRequests === 0 && performance.now() - lastMotion > 50);
  }

  const shown = (selector: string) =>
    Array.from(document.querySelectorAll<HTMLElement>(selector)).filter(
      element =>
        element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
        !element.closest('[inert], [aria-hidden=true], [role=alert]'),
    );
  const enabledControls = () => shown(CONTROLS).filter(control => !control.matches(IDLE));
  const nameOf = (control: HTMLElement) => {
    const group = control.role === 'radio' && control.closest('[role=radiogroup]');
    const name = (group || control).ariaLabel ?? control.textContent;
    return `${control.role ?? control.localName} ${name.replace(/[\d.,]+/g, '#')}`;
  };
  const dialogs = () => shown('[aria-modal=true]');
  const place = () =>
    [location.hash, ...[...shown('[aria-level="1"], h1'), ...dialogs()].map(one => one.textContent)].join();

  async function follow(path: string) {
    hasChanged = false;
    location.hash = path;
    await until(() => hasChanged);
    await untilQuiet();
  }

  /** Closes the dialog, or goes back a page, or returns to the tab that was open before. */
  function stepBack(tabBefore?: HTMLElement) {
    const dialog = dialogs().at(-1);
    const rehearsal = dialog?.querySelector('iframe')?.contentDocument;
    if (rehearsal) Array.from(rehearsal.querySelectorAll('button')).at(-1)?.click();
    else if (dialog) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
    else (enabledControls().find(control => nameOf(control) === BACK) ?? tabBefore)?.click();
  }

  // The same tab bar is below many pages, so press each tab only once.
  const pressedTabs: string[] = [];

  async function pressAll({ path, pressed, dead }: Visit) {
    const here = place();
    const next = () => {
      const left = enabledControls().filter(control => ![...pressed, ...pressedTabs].includes(nameOf(control)));
      return left.find(control => nameOf(control) !== BACK) ?? left[0];
    };
    for (let control = next(); control; control = next()) {
      const name = nameOf(control);
      pressed.push(name);
      if (control.role === 'tab') pressedTabs.push(name);
      const tabBefore = shown('[role=tab][aria-selected=true]').at(-1);
      hasChanged = hasAnswered = false;
      control.click();
      if (!(await until(() => hasChanged || hasAnswered))) dead.push(name);
      await untilQuiet();
      if (name === BACK) return;

      for (let step = 0; step < 3 && place() !== here; step++) {
        stepBack(tabBefore);
        await untilQuiet();
      }
      if (place() !== here) await follow(path);
    }
  }

  const visits: Visit[] = [];
  for (const path of paths) {
    const visit: Visit = { path, pressed: [], dead: [] };
    visits.push(visit);
    await follow(path);
    await pressAll(visit);
  }
  return visits;
}

/** In the web build these links lead to the dashboard, or nowhere. */
const WITHOUT_PAGE =
  /(^connected|tabs|home|inAppWebView|notifications|notificationDetails|pushNotification|(whatsNew|deals)(List|Details))$/;

/** Returns the links whose pages have no way on, or a control that does nothing. Starts on the open page. */
export async function faultyPages(page: Page, paths: string[]) {
  const visits = await page.evaluate(walk, { paths: paths.filter(path => !WITHOUT_PAGE.test(path)), patience: 2000 });
  return visits
    .map(({ path, pressed, dead }) => ({ path, dead, hasWayOn: pressed.length > dead.length }))
    .filter(({ dead, hasWayOn }) => dead.length > 0 || !hasWayOn);
}
