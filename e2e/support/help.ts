import type { Page } from '@playwright/test';
import sharp from 'sharp';

import { signIn } from './session';

// The contact sheets use these helpers in English and Malay.

export const INBOX = '/inbox/';
export const TICKETS = '/helpdesk/api/v2/requests.json';

export const bell = (page: Page) => page.getByRole('button', { name: /^(Notifications|Notifikasi)/ }).first();

export const updatesTab = (page: Page) => page.getByRole('tab', { name: /^(Updates|Makluman)/ });

export const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

export async function openInbox(page: Page) {
  await bell(page).click();
  await updatesTab(page).click();
}

export const openHelp = (page: Page, customer = 'aina') => signIn(page, customer, '/#connected/helpCenter');

export async function openTicket(page: Page, id: number) {
  await signIn(page, 'aina', '/#connected/myIssue');
  await row(page, `#${id}`).click();
}

/** Attaches a photo, and returns its bytes. */
export async function attachPhoto(page: Page) {
  const create = { width: 320, height: 200, channels: 3, background: '#f6b11d' } as const;
  const buffer = await sharp({ create }).png().toBuffer();
  const chooser = page.waitForEvent('filechooser');
  await row(page, /^(Add a photo|Tambah foto)$/).click();
  await (await chooser).setFiles({ name: 'street.png', mimeType: 'image/png', buffer });
  await row(page, /^(Change the photo|Tukar foto)$/).waitFor();
  return buffer;
}

export const messageField = (page: Page) => page.getByPlaceholder(/^(Type message|Taip mesej)$/);

const ALARM = "document.title='ran'";

/** A text with scripts. If any of them runs, it changes the page's title. */
export const hostileHtml = `<p>Harmless words</p><script>${ALARM}</script><img src="x" onerror="${ALARM}">
  <img src="data:image/gif;base64,R0lGODlhAQABAAAAACw="><iframe srcdoc="<script>parent.${ALARM}</script>"></iframe>
  <p><a href=" JavaScript:${ALARM}">Tap here</a> or <a href="https://example.com/safe">here instead</a></p>`;

export const goBack = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).click();
