/** The kit's icon set fills this in, as it lies in a higher layer. */
export interface GlyphNames {}

export type GlyphName = keyof GlyphNames;

export type ColorStops = readonly [string, string, ...string[]];

export interface CatalogStyle {
  readonly icon: GlyphName;
  readonly iconBackground?: ColorStops;
  readonly color?: string;
  readonly gradient?: ColorStops;
}

export interface UsageStyle {
  readonly icon: string;
  readonly color: string;
}

/** Texts that replace those of a translation table, by language code. */
export type LabelOverrides = Readonly<Record<string, Readonly<Record<string, unknown>>>>;
