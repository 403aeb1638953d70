import type { Browser } from '@playwright/test';

import { startPlatform } from '../../devserver/server';
import { previewDir } from '../../scripts/lib/preview.mjs';
import { controlClient } from '../support/control';
import { previewOf } from '../support/preview';
import type { Stage } from './types';

interface Device {
  viewport: { width: number; height: number };
  mode: string;
  language: string;
  density?: number;
}

/** Each stage has its own platform, so that one stage can change it while pictures are taken on others. */
export async function onStage<Result>(browser: Browser, device: Device, work: (stage: Stage) => Promise<Result>) {
  const platform = await startPlatform({ port: 0, orderDelay: 0, preview: previewDir });
  const context = await browser.newContext({
    baseURL: platform.url,
    viewport: device.viewport,
    deviceScaleFactor: device.density,
    locale: device.language,
    timezoneId: 'Asia/Kuala_Lumpur',
    reducedMotion: 'reduce',
  });
  try {
    context.setDefaultTimeout(20_000);
    // tsx wraps named functions in a helper, which doesn't exist in the page to which they are sent.
    await context.addInitScript('window.__name = value => value');
    await context.addInitScript(value => window === top && localStorage.setItem('APP_THEME', value), device.mode);
    const page = await context.newPage();
    return await work({ page, control: controlClient(platform.url), preview: previewOf(page) });
  } finally {
    await context.close();
    await platform.close();
  }
}
