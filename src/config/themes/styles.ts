import type { Theme } from './pelvar';
import type { CatalogStyle, UsageStyle } from './types';

type Entry<Table> = Table[keyof Table];

function entryOf<Style>(table: Readonly<Record<string, Style> & { DEFAULT: Style }>, type?: string | null): Style {
  return (type && Object.hasOwn(table, type) && table[type]) || table.DEFAULT;
}

/** Keeps the icon names as literal types, so that a name that is missing in the icon set doesn't compile. */
type WithGlyph<Style, Table extends Record<keyof Table, { icon: string }>> = Style & {
  readonly icon: Entry<Table>['icon'];
};

type CatalogEntry = WithGlyph<CatalogStyle, Theme['catalog']>;
type UsageEntry = WithGlyph<UsageStyle, Theme['usages']>;

/** Returns the look of a characteristic type, such as "DATA" or "VOICE". */
export const getCatalogStyle = (type: string | null | undefined, theme: Theme) =>
  entryOf<CatalogEntry>(theme.catalog, type);

/** Returns the look of a credit type, such as "DATA_CREDIT". */
export const getUsageStyle = (type: string | null | undefined, theme: Theme) => entryOf<UsageEntry>(theme.usages, type);
