/*
 * Holds the gallery's contents as data, from which `Gallery` builds what it shows. The inner keys
 * appear on screen as the sections' headings, in the order written here. A new section needs only
 * an entry in its page's record, while a new page must also be named in `pageNames`.
 */
import type { ComponentType } from 'react';

import { BonusesSection } from './sections/BonusesSection';
import { ButtonsSection } from './sections/ButtonsSection';
import { ControlsSection } from './sections/ControlsSection';
import { DialogsSection } from './sections/DialogsSection';
import { FlagsSection } from './sections/FlagsSection';
import { GlyphsSection } from './sections/GlyphsSection';
import { IconsSection } from './sections/IconsSection';
import { InputsSection } from './sections/InputsSection';
import { LayoutSection } from './sections/LayoutSection';
import { OffersSection } from './sections/OffersSection';
import { PicturesSection } from './sections/PicturesSection';
import { RowsSection } from './sections/RowsSection';
import { SubscriptionsSection } from './sections/SubscriptionsSection';
import { TextSection } from './sections/TextSection';

/** Each page of the gallery with its sections, by their titles. */
export const galleryPages = {
  Components: {
    Text: TextSection,
    Icons: IconsSection,
    Buttons: ButtonsSection,
    Inputs: InputsSection,
    Controls: ControlsSection,
    Rows: RowsSection,
    Subscriptions: SubscriptionsSection,
    Offers: OffersSection,
    Bonuses: BonusesSection,
    Dialogs: DialogsSection,
    Layout: LayoutSection,
  },
  Glyphs: { Glyphs: GlyphsSection },
  Pictures: { Pictures: PicturesSection },
  Flags: { Flags: FlagsSection },
} satisfies Record<string, Record<string, ComponentType>>;

/**
 * `satisfies` checks the record without widening its type, so this is the union of the four names
 * and not just `string`.
 */
export type GalleryPage = keyof typeof galleryPages;

/**
 * Sets the order of the switch's segments. The type rejects a misspelt name but doesn't notice one
 * that is left out.
 */
export const pageNames: readonly GalleryPage[] = ['Components', 'Glyphs', 'Pictures', 'Flags'];
