import type { Locator, Page } from '@playwright/test';

import type { Control, PreviewHandle } from '../support';

export interface Stage {
  /** Blank at first, so that a screen can prepare answers and the platform before `page.goto('/')`. */
  page: Page;
  control: Control;
  preview: PreviewHandle;
}

export interface SheetScreen {
  /** Opens the screen and waits until it is complete. */
  reach: (stage: Stage) => Promise<unknown>;
  /** Whether to make the window so long that nothing scrolls. */
  whole?: boolean;
  /** Shows only this element, in its whole length. */
  part?: (page: Page) => Locator;
}

/** The type of the `screens` that each file in `areas` exports. */
export type SheetScreens = Record<string, SheetScreen>;

export interface Variant {
  width: number;
  mode: string;
  language: string;
}

export interface Shot {
  label: string;
  image: Buffer;
}
