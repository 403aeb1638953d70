import type { ComponentType } from 'react';

import type { TextKey } from '@/i18n';
import type { GlyphName } from '@/kit/icons/Icon';
import type { ScreenProps } from '@/services/navigation';

export type Screen = ComponentType<ScreenProps>;

/** Gives the screen at once, or once the screens' script has come. */
export type ScreenLoader = () => Screen | Promise<Screen>;

export type HeaderKind =
  /** The brand's gradient; navy in dark mode. */
  | 'gradient'
  /** The `header` colour of the mode, so that a page can carry it on below. */
  | 'coloured'
  /** The brand's plain colour. */
  | 'brand'
  /** `brand` in the signed-in area, `overContent` outside it. */
  | 'standard'
  /** No surface of its own: the page begins behind it. */
  | 'overContent'
  | 'none';

interface RowOptions {
  /** It shows before the screen does, so a page that tells one of several endings has none and names itself. */
  readonly title?: TextKey;
  readonly header: HeaderKind;
  readonly noBack?: boolean;
  /**
   * An iPhone's swipe doesn't close it. A flow needs this too as soon as one of its pages has it: otherwise the swipe on
   * that page closes the whole flow.
   */
  readonly noSwipe?: boolean;
  readonly blackBack?: boolean;
  /** The header lies over a dark picture. */
  readonly whiteHeader?: boolean;
  /**
   * "closed": only a flow opens the page, never a link. "noParams": a link opens it, and hands it nothing.
   * "start": a link opens the first page of its navigator instead, since the flow has to be prepared there.
   */
  readonly links?: 'closed' | 'noParams' | 'start';
  readonly isAvailable?: () => boolean;
}

interface RowContents {
  readonly screen: ScreenLoader;
  /** A screen of the first script. It is drawn with its navigator, without a blank moment. */
  readonly readyScreen: Screen;
  readonly navigator: NavigatorTable;
}

type Only<Key extends keyof RowContents> = Pick<RowContents, Key> & {
  readonly [Other in Exclude<keyof RowContents, Key>]?: undefined;
};

/** A row shows exactly one thing: without any it doesn't compile. */
export type StackRow = RowOptions & (Only<'screen'> | Only<'readyScreen'> | Only<'navigator'>);

export interface StackTable {
  readonly kind: 'stack';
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
