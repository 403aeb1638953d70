import type { ComponentType } from 'react';

import type { TextKey } from '@/i18n';
import type { GlyphName } from '@/kit/icons/Icon';
import type { ScreenProps } from '@/services/navigation';

export type Screen = ComponentType<ScreenProps>;

/** Returns the screen at once, or as soon as the screens' script is loaded. */
export type ScreenLoader = () => Screen | Promise<Screen>;

export type HeaderKind =
  /** The brand's gradient, or navy in dark mode. */
  | 'gradient'
  /** The mode's own `header` colour, which a page can continue below the header. */
  | 'coloured'
  /** The brand's plain colour. */
  | 'brand'
  /** `brand` in the signed-in area, `overContent` outside it. */
  | 'standard'
  /** Transparent: the page begins behind the header. */
  | 'overContent'
  | 'none';

interface RowOptions {
  /** Shown before the screen is loaded. A page leaves it out and sets its title itself if that depends on a result. */
  readonly title?: TextKey;
  readonly header: HeaderKind;
  readonly noBack?: boolean;
  /**
   * On iOS, a swipe doesn't close the page. The row of the whole flow then needs this too: otherwise a swipe on such a
   * page closes the flow.
   */
  readonly noSwipe?: boolean;
  readonly blackBack?: boolean;
  /** For a header over a dark picture: its title and arrow are white. */
  readonly whiteHeader?: boolean;
  /**
   * Limits links. "closed": only the app itself opens the page. "noParams": a link opens the page, but can't pass
   * parameters. "start": a link opens the first page of the flow instead, which prepares the others.
   */
  readonly links?: 'closed' | 'noParams' | 'start';
  readonly isAvailable?: () => boolean;
}

interface RowContents {
  readonly screen: ScreenLoader;
  /** A screen from the first script, so that it is drawn without a wait. */
  readonly readyScreen: Screen;
  readonly navigator: NavigatorTable;
}

type Only<Key extends keyof RowContents> = Pick<RowContents, Key> & {
  readonly [Other in Exclude<keyof RowContents, Key>]?: undefined;
};

/** Each row has exactly one of `screen`, `readyScreen` and `navigator`. */
export type StackRow = RowOptions & (Only<'screen'> | Only<'readyScreen'> | Only<'navigator'>);

export interface StackTable {
  readonly kind: 'stack';
  /** Only signed-out pages are animated. In the signed-in area a "standard" header has the brand's colour. */
  readonly look: 'signedOut' | 'activation' | 'signedIn';
  readonly initial: string;
  readonly routes: Readonly<Record<string, StackRow>>;
}

export interface TabRow {
  readonly title: TextKey;
  readonly glyph: GlyphName;
  readonly navigator: StackTable;
}

export interface TabTable {
  readonly kind: 'tabs';
  readonly initial: string;
  readonly routes: Readonly<Record<string, TabRow>>;
}

export type NavigatorTable = StackTable | TabTable;
