import type { Page } from '@playwright/test';
import sharp from 'sharp';

import { identityPictures } from '../../devserver/pictures/identity';

interface Photo {
  /** A picture that lies on the photographed table. It takes half the photo's width. */
  subject?: Buffer;
  corner?: [left: number, top: number];
  /** Clockwise, in degrees. */
  turn?: number;
  size?: [width: number, height: number];
}

async function photoOf({ subject, corner: [left, top] = [0, 0], turn = 0, size = [1200, 1600] }: Photo) {
  const [width, height] = size;
  const table = sharp({ create: { width, height, channels: 3, background: '#554433' } }).jpeg();
  if (!subject) return table.toBuffer();
  const scaled = await sharp(subject)
    .resize(width / 2)
    .png()
    .toBuffer();
  const input = await sharp(scaled).rotate(turn, { background: '#0000' }).toBuffer();
  return table.composite([{ input, left, top }]).toBuffer();
}

/** Chooses a photo on a page of the web build that asks for one. */
export async function choosePhoto(page: Page, photo: Photo) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /^Choose (Another )?Photo$/ }).click();
  await (await chooser).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: await photoOf(photo) });
  await page.getByRole('img', { name: 'The chosen photo' }).waitFor();
}

/** Sends a photo of a specimen on a page of the identity check. */
export async function sendPhoto(page: Page, specimen: keyof typeof identityPictures, corner: Photo['corner']) {
  await choosePhoto(page, { subject: Buffer.from(identityPictures[specimen]), corner });
  await page.getByRole('button', { name: 'Use This Photo' }).click();
}
