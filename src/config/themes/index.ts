import { editionTheme } from './pelvar';
import type { Theme } from './types';

export type { CatalogStyle, ColorStops, Theme, UsageStyle } from './types';

export const currentTheme: Theme = { ...editionTheme };
