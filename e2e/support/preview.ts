import type { Page } from '@playwright/test';

import type { Preview } from '@/device/standIns/preview';

type Action = Parameters<NonNullable<Preview['dispatch']>>[0];

/** Gives access to the page's `window.preview`: the device's calls and answers, the store and the navigation. */
export function previewOf(page: Page) {
  const ready = (handle: keyof Preview) => page.waitForFunction(name => Boolean(window.preview?.[name]), handle);

  /** Prepares the answer for the open page, and for every load that follows. */
  async function prepare(call: { name: string; answer?: unknown; failure?: string }) {
    const write = ({ name, answer, failure }: typeof call) => {
      window.preview ??= {};
      window.preview.answers ??= {};
      window.preview.answers[name] = failure === undefined ? answer : new Error(failure);
    };
    await page.addInitScript(write, call);
    await page.evaluate(write, call);
  }

  return {
    /**
     * Returns the arguments of each call of this name (such as "links.open"), oldest first. Use it with `expect.poll`.
     */
    async calls(name: string): Promise<unknown[][]> {
      const calls = await page.evaluate(() => window.preview?.calls ?? []);
      return calls.filter(call => call.name === name).map(call => call.args);
    },
    /** The name of the route in front. */
    route: () => page.evaluate(() => window.preview?.getCurrentRoute?.()?.name),
    answer: (name: string, answer: unknown) => prepare({ name, answer }),
    fail: (name: string, failure = `${name} failed`) => prepare({ name, failure }),
    async dispatch(action: Action) {
      await ready('dispatch');
      await page.evaluate(sent => void window.preview?.dispatch?.(sent), action);
    },
    async state(): Promise<unknown> {
      await ready('getState');
      return page.evaluate(() => window.preview?.getState?.());
    },
    async navigate(name: string, params?: Record<string, unknown>) {
      await ready('navigate');
      await page.evaluate(route => window.preview?.navigate?.(route.name, route.params), { name, params });
    },
  };
}

export type PreviewHandle = ReturnType<typeof previewOf>;
