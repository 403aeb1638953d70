/*
 * Opens the news list, one story from it and the list of deals, always as the same customer. The
 * deals are reached through the news list, so openList must finish first.
 */
import { signIn } from '../../support/session';
import type { SheetScreens, Stage } from '../types';

/**
 * Finds both the button that opens the story and the heading that proves it is open.
 */
const FIRST_STORY = /^5G (is here|sudah tiba)$/;

async function openList({ page }: Stage) {
  await signIn(page, 'ben');
  await page.getByRole('button', { name: /^(View More|Lihat Lagi)$/ }).click();
  await page.getByRole('button', { name: /^(Bring a friend|Ajak kawan)$/ }).waitFor();
}

export const screens: SheetScreens = {
  list: { reach: openList },
  story: {
    async reach({ page }) {
      await signIn(page, 'ben');
      await page.getByRole('button', { name: FIRST_STORY }).click();
      await page.getByRole('heading', { name: FIRST_STORY }).waitFor();
    },
  },
  deals: {
    async reach(stage) {
      await openList(stage);
      await stage.preview.navigate('dealsList');
    },
  },
};
