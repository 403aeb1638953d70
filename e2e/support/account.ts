import type { Page } from '@playwright/test';
import sharp from 'sharp';

// The contact sheets use these helpers in English and Malay.

export const languageButton = (page: Page) => page.getByRole('button', { name: /^(Change Language|Tukar Bahasa):/ });

export const avatar = (page: Page) => page.getByRole('button', { name: /Change profile picture|Tukar gambar profil/ });

const portrait = `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="500">
  <rect width="400" height="500" fill="#f6b11d"/>
  <circle cx="200" cy="210" r="80" fill="#8a5a3c"/>
  <ellipse cx="200" cy="450" rx="150" ry="140" fill="#27346a"/>
</svg>`;

/** Uploads a photo, from the profile through the photo menu and the library. */
export async function uploadPhoto(page: Page) {
  await avatar(page).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /Library|Galeri/ }).click();
  const buffer = await sharp(Buffer.from(portrait)).png().toBuffer();
  await (await chooser).setFiles({ name: 'portrait.png', mimeType: 'image/png', buffer });
}

export const STRONG_PASSWORD = 'kelapa-window-orbit-73';

/** Fills the text fields in the order in which they stand on the page. */
export async function fillFields(page: Page, values: readonly string[]) {
  for (const [position, value] of values.entries()) await page.getByRole('textbox').nth(position).fill(value);
}
