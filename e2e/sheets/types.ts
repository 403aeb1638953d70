import type { Locator, Page } from '@playwright/test';

import type { Control, PreviewHandle } from '../support';

export interface Stage {
  /** Still blank, so that answers and the platform can be prepared before `page.goto('/')`. */
  page: Page;
  control: Control;
  preview: PreviewHandle;
}

export interface SheetScreen {
  /** Leads to the screen and waits until it stands. */
  reach: (stage: Stage) => Promise<unknown>;
  /** Lengthens the window until nothing scrolls. */
  whole?: boolean;
  /** Shows this element alone, in its whole length. */
  part?: (page: Page) => Locator;
}

/** What a file in `areas` exports as `screens`. */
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
