import type { ComponentType } from 'react';

import { TextSection } from './sections/TextSection';

/** Each page of the gallery with its sections, by their titles. */
export const galleryPages = {
  Components: {
    Text: TextSection,
  },
  Glyphs: {},
  Pictures: {},
  Flags: {},
} satisfies Record<string, Record<string, ComponentType>>;

export type GalleryPage = keyof typeof galleryPages;

export const pageNames: readonly GalleryPage[] = ['Components', 'Glyphs', 'Pictures', 'Flags'];
