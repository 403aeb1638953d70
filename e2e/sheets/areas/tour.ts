/*
 * Makes one screen for each numbered screenshot in the theme's folder, so adding or removing a
 * file changes the number of screens. Each screen starts the tour anew and presses onward to its
 * slide.
 */
import { readdirSync } from 'node:fs';

import { inProject } from '../../../scripts/lib/project.mjs';
import { onwardButton } from '../../support/tour';
import type { SheetScreen, SheetScreens } from '../types';

const screenshots = readdirSync(inProject('src', 'config', 'themes', 'pelvar', 'img', 'apptour'));
const slideCount = screenshots.filter(file => /\d\.png$/.test(file)).length;

const slide = (index: number): SheetScreen => ({
  async reach({ page }) {
    await page.goto('/#apptour');
    await onwardButton(page).waitFor();
    // The first slide needs no press; slide3 has index 2 and needs two.
    for (let turn = 0; turn < index; turn++) await onwardButton(page).click();
  },
});

export const screens: SheetScreens = Object.fromEntries(
  Array.from({ length: slideCount }, (_, index) => [`slide${index + 1}`, slide(index)]),
);
