import { gallerySection, openGallery } from '../../support/gallery';
import type { SheetScreen, SheetScreens } from '../types';

const section = (title: string): SheetScreen => ({
  reach: ({ page }) => openGallery(page),
  part: page => gallerySection(page, title),
});

const galleryPage = (name: string): SheetScreen => ({
  reach: ({ page }) => openGallery(page, name),
  part: page => page.getByTestId('gallery'),
});

export const screens: SheetScreens = {
  top: { reach: ({ page }) => openGallery(page) },
  text: section('Text'),
  icons: section('Icons'),
  buttons: section('Buttons'),
  inputs: section('Inputs'),
  controls: section('Controls'),
  rows: section('Rows'),
  subscriptions: section('Subscriptions'),
  offers: section('Offers'),
  bonuses: section('Bonuses'),
  dialogs: section('Dialogs'),
  layout: section('Layout'),
  glyphs: galleryPage('Glyphs'),
  pictures: galleryPage('Pictures'),
  flags: galleryPage('Flags'),
};
