/** The kit's set of icons fills it in. */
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

/** By language code, any part of a translation table. */
export type LabelOverrides = Readonly<Record<string, Readonly<Record<string, unknown>>>>;
