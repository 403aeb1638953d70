// Takes the row of screenshots at the top of the README.
import { chromium } from '@playwright/test';
import sharp from 'sharp';

import { ensureBrowser } from '../../scripts/lib/browser.mjs';
import { ensurePreview } from '../../scripts/lib/preview.mjs';
import { command, inProject } from '../../scripts/lib/project.mjs';
import { screens as activation } from './areas/activation';
import { screens as dashboard } from './areas/dashboard';
import { screens as paymentsTab } from './areas/paymentsTab';
import { screens as plans } from './areas/plans';
import { screens as topUps } from './areas/topUps';
import { shoot } from './shoot';

const WINDOW = { width: 390, height: 844 };
const GAP = 24;

/**
 * The order here is the order of the pictures from left to right.
 */
const row = [
  [dashboard.line, 'light'],
  [plans.readyMade, 'light'],
  [topUps.powerPass, 'dark'],
  [paymentsTab.list, 'light'],
  [activation.checkout, 'light'],
] as const;

async function takeRow() {
  await ensurePreview();
  const browser = await chromium.launch({ executablePath: await ensureBrowser() });
  const shots = row.map(async ([screen, mode], place) => {
    if (!screen) throw new Error(`The sheets no longer have screen ${place + 1} of the row`);
    // Passes on only the steps and not `whole`, which powerPass sets: a lengthened window would
    // give a picture taller than the others.
    const { image, faults } = await shoot(browser, { reach: screen.reach }, { ...WINDOW, mode, language: 'en' });
    if (faults.length > 0) throw new Error(faults.join('\n'));
    // Each picture starts one width and one gap after the last: the third, at place 2, stands at
    // 24 + 2 × 414 = 852.
    return { input: image, top: GAP, left: GAP + place * (WINDOW.width + GAP) };
  });
  // The browser serves all the pictures at once, so it is closed after the last one, or as soon as
  // one fails.
  const pictures = await Promise.all(shots).finally(() => browser.close());

  // There is one gap more than there are pictures: 24 + 5 × 414 = 2094 wide, and 844 + 48 = 892
  // high.
  const size = { width: GAP + row.length * (WINDOW.width + GAP), height: WINDOW.height + 2 * GAP };
  await sharp({ create: { ...size, channels: 3, background: '#dfe5ec' } })
    .composite(pictures)
    .webp({ quality: 80 })
    .toFile(inProject('docs', 'screens.webp'));
}

void command(takeRow);
