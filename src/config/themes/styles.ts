import type { Theme } from './pelvar';
import type { CatalogStyle, UsageStyle } from './types';

type Entry<Table> = Table[keyof Table];

function entryOf<Style>(table: Readonly<Record<string, Style> & { DEFAULT: Style }>, type?: string | null): Style {
  return (type && Object.hasOwn(table, type) && table[type]) || table.DEFAULT;
}

/** The looks keep their glyph names as literals, so that a name that the icon set lacks doesn't compile. */
type WithGlyph<Style, Table extends Record<keyof Table, { icon: string }>> = Style & {
  readonly icon: Entry<Table>['icon'];
};

type CatalogEntry = WithGlyph<CatalogStyle, Theme['catalog']>;
type UsageEntry = WithGlyph<UsageStyle, Theme['usages']>;

/** By characteristic type: "DATA", "VOICE". */
export const getCatalogStyle = (type: string | null | undefined, theme: Theme) =>
  entryOf<CatalogEntry>(theme.catalog, type);

/** By credit type: "DATA_CREDIT". */
export const getUsageStyle = (type: string | null | undefined, theme: Theme) => entryOf<UsageEntry>(theme.usages, type);
