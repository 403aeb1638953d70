/*
 * Photographs the app for its guided tour, in English and in Malay, and stores the pictures.
 * `takeScreenshots` makes sure that the preview and a browser are there and runs one walk per
 * language at the same time, each on its own stage. A walk prepares the customer, signs in, and
 * then goes through the tours tab by tab. Files are written only after both walks have succeeded.
 */
import { chromium } from '@playwright/test';

import { ensureBrowser } from '../../scripts/lib/browser.mjs';
import { ensurePreview } from '../../scripts/lib/preview.mjs';
import { command } from '../../scripts/lib/project.mjs';
import { tours } from '../../src/features/account/screens/AppTour/tours';
import { onStage } from '../sheets/stage';
import type { Stage } from '../sheets/types';
import type { Control } from '../support/control';
import { credentialsOf } from '../support/customers';
import { lineShown } from '../support/dashboard';
import { signIn, tab } from '../support/session';
import { writePictures, type TourPictures } from './files';
import { DENSITY, photographSlide, photographTabBar, viewport } from './photograph';
import { subjectsOn, tabOf } from './subjects';

const TIME_TO_LOAD = 2000;

/** Moves Aina to the former brand, whose customers alone see credits and points. She has the most to show. */
async function giveAinaCredits(control: Control) {
  // Copies the other fields of `customerConnected`, so that only the brand changes. This happens
  // before the sign-in, so that the app loads the changed customer.
  const { email } = credentialsOf('aina');
  const { customerConnected } = await control.customer(email);
  await control.changeCustomer(email, { customerConnected: { ...customerConnected, brand: 'FZ' } });
}

async function walkThrough({ page, control }: Stage, language: TourPictures['language']) {
  const subjects = subjectsOn(page);
  const taken: TourPictures[] = [];
  await giveAinaCredits(control);
  await signIn(page, 'aina');
  await lineShown(page);

  for (const { name, slides: layouts } of tours) {
    const tourTab = tab(page, tabOf[name]);
    await tourTab.click();
    await page.waitForTimeout(TIME_TO_LOAD);
    // Waits for the elements of all slides of this tour before the first picture, and throws if
    // one doesn't become visible in time.
    for (const part of subjects[name].flatMap(({ windows }) => windows.flat())) await part.waitFor();

    const tabBar = await photographTabBar(tourTab);
    const slides: Buffer[] = [];
    for (const [index, { top, texts: section }] of layouts.entries()) {
      // Slides and subjects are matched by position alone, so a slide added to or moved in the
      // tours' table needs the same change in `subjectsOn`. A slide without a subject stops the
      // run.
      const subject = subjects[name][index];
      if (!subject) throw new Error(`subjects.ts doesn't say what ${section} explains`);
      slides.push(await photographSlide(page, subject, top));
    }
    taken.push({ tour: name, language, tabBar, slides });
  }
  return taken;
}

async function takeScreenshots() {
  await ensurePreview();
  const browser = await chromium.launch({ executablePath: await ensureBrowser() });
  const walks = (['en', 'ms'] as const).map(language =>
    onStage(browser, { viewport, density: DENSITY, mode: 'light', language }, stage => walkThrough(stage, language)),
  );
  // Closes the browser whether the walks succeed or fail. A failure skips the next line, so the
  // existing pictures stay as they are.
  const taken = await Promise.all(walks).finally(() => browser.close());
  console.log(`${await writePictures(taken.flat())} pictures. Look at them with \`npm run sheets -- tour\`.`);
}

void command(takeScreenshots);
