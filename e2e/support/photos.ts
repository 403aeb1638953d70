import type { Page } from '@playwright/test';
import sharp from 'sharp';

import { identityPictures } from '../../devserver/pictures/identity';

const TABLE = { width: 1200, height: 1600, channels: 3 as const, background: '#554433' };

/** A photo of a table on which a specimen lies. It takes about a sixth of the photo. */
async function photoOf(specimen: keyof typeof identityPictures, [left, top]: [left: number, top: number]) {
  const input = await sharp(Buffer.from(identityPictures[specimen])).resize(600).toBuffer();
  return sharp({ create: TABLE }).composite([{ input, left, top }]).jpeg().toBuffer();
}

/** On a page of the identity check in the web build. */
export async function sendPhoto(page: Page, ...photo: Parameters<typeof photoOf>) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose Photo' }).click();
  await (await chooser).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: await photoOf(...photo) });
  await page.getByRole('img', { name: 'The chosen photo' }).waitFor();
  await page.getByRole('button', { name: 'Use This Photo' }).click();
}
