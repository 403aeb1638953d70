import type { Page, Request } from '@playwright/test';

import { previewOf } from './preview';
import { openWelcome } from './session';

interface Table {
  routes: Record<string, { links?: string; navigator?: Table }>;
}

interface Link {
  path: string;
  isClosed: boolean;
}

/**
 * Makes a path for each row. Below the root a link names only the outermost navigator and the page, however deep the
 * page lies.
 */
const linksIn = ({ routes }: Table, navigator?: string): Link[] =>
  Object.entries(routes).flatMap(([name, row]) => [
    { path: navigator ? `${navigator}/${name}` : name, isClosed: row.links === 'closed' },
    ...(row.navigator ? linksIn(row.navigator, navigator ?? name) : []),
  ]);

/** Starts the app and returns a path for each row of its route table. */
export async function readLinks(page: Page) {
  await openWelcome(page);
  const table: Table = JSON.parse(await page.evaluate(() => JSON.stringify(window.preview?.routeTable)));
  const links = linksIn(table);
  const pathsOf = (some: Link[]) => [...new Set(some.map(({ path }) => path))];
  return { open: pathsOf(links.filter(link => !link.isClosed)), closed: pathsOf(links.filter(link => link.isClosed)) };
}

/** Makes the device forget everything at each load that follows, except the token from `startCold`. */
export const forgetBetweenStarts = (page: Page) =>
  page.addInitScript(() => {
    if (window !== top) return;
    localStorage.clear();
    localStorage.setItem('HAS_ALREADY_OPENED_APP', 'true');
    if (sessionStorage.token) localStorage.setItem('vlmr.bearerToken', sessionStorage.token);
  });

/**
 * Starts the app anew at a link. A reload keeps the compiled scripts, which a fresh page would compile again each time.
 */
export async function startCold(page: Page, path: string, token = '') {
  await page.evaluate(
    start => {
      sessionStorage.token = start.token;
      history.replaceState(null, '', `/#${start.path}`);
    },
    { path, token },
  );
  await page.reload();
}

const runningOperations = (page: Page) =>
  page.evaluate(() => {
    const { loadingStatus = {} } = Object(window.preview?.getState?.());
    return Object.keys(loadingStatus).filter(key => loadingStatus[key].isLoading);
  });

/** Call this while the app is idle. The returned function lists what the app is still waiting for. */
export async function watchWaiting(page: Page) {
  // Some reads count as running from the start, even if no page ever requests them.
  const idle = await runningOperations(page);
  const requests = new Set<Request>();
  page.on('request', request => request.resourceType() !== 'image' && requests.add(request));
  page.on('requestfinished', request => requests.delete(request));
  page.on('requestfailed', request => requests.delete(request));
  page.on('framenavigated', frame => frame === page.mainFrame() && requests.clear());

  return async (isSignedIn: boolean) => {
    const waits = await page.evaluate(async needsSession => {
      await new Promise(resolve => requestIdleCallback(resolve, { timeout: 1000 }));
      const { auth, dashboard } = Object(window.preview?.getState?.());
      const spinners = document.querySelectorAll('[role=progressbar]:not([aria-valuenow]), [aria-busy=true]');
      return [
        ...(needsSession && !auth?.token ? ['the session'] : []),
        ...(needsSession && dashboard?.deeplink ? ['the link'] : []),
        ...Array.from(spinners)
          .filter(one => one.checkVisibility() && !one.closest('[inert]'))
          .map(() => 'a spinner'),
      ];
    }, isSignedIn);
    const route = (await previewOf(page).route()) ?? 'splashscreen';
    return [
      ...waits,
      ...(route === 'splashscreen' ? ['the splash'] : []),
      ...(await runningOperations(page)).filter(key => !idle.includes(key)),
      ...[...requests].map(request => request.url()),
    ];
  };
}
