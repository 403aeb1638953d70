/*
 * Gives each colour role a value for light and for dark mode, and hands components the set that
 * applies. The mode comes from `ThemeContext`, so a component that reads its colours through
 * `useThemeColors` draws again when the mode changes.
 */
import { createContext, use } from 'react';

import { currentTheme } from '@/config/themes';

const { gray, white } = currentTheme;

/**
 * These keys define the roles. A role added here also needs a dark value below, or the types no
 * longer match.
 */
const lightColors = {
  header: currentTheme.primaryLightColor,
  background: white,
  backgroundLight: white,
  card: white,
  backdrop: currentTheme.backdrop,
  text: currentTheme.black,
  // The brand's light blue isn't readable on white.
  textPrimary: currentTheme.secondaryColor,
  textDarkGray: gray.darkGray,
  textGray: gray.dark,
  textMediumGray: gray.mediumDark,
  textLightGray: gray.border,
  textInactive: gray.inactive,
  textNormalLight: gray.normalLight,
  linePrimary: currentTheme.secondaryColor,
  shimmerBackground: currentTheme.primaryShimmer,
};

export type ColorRole = keyof typeof lightColors;

/**
 * `shimmer` stands apart from the roles because it is three colours, not a single string.
 */
export interface ColorSet {
  readonly dark: boolean;
  readonly colors: Readonly<Record<ColorRole, string>> & { readonly shimmer: readonly [string, string, string] };
}

export const ThemeColors: Readonly<Record<'light' | 'dark', ColorSet>> = {
  light: {
    dark: false,
    colors: {
      ...lightColors,
      shimmer: ['rgba(0, 24, 112, 0.25)', 'rgba(0, 100, 220, 0.55)', 'rgba(0, 24, 112, 0.25)'],
    },
  },
  dark: {
    dark: true,
    colors: {
      header: gray.navy,
      background: gray.darkGray,
      backgroundLight: gray.navy,
      card: gray.fiord,
      // On the theme's own backdrop a dark card would hardly stand out.
      backdrop: 'rgba(6, 11, 15, 0.85)',
      text: white,
      textPrimary: currentTheme.thirdColor,
      textDarkGray: white,
      textGray: white,
      textMediumGray: white,
      textLightGray: gray.slate,
      textInactive: white,
      textNormalLight: white,
      linePrimary: white,
      shimmerBackground: gray.fiord,
      shimmer: ['rgba(35,54, 70, 0.35)', gray.navy, 'rgba(35,54, 70, 0.35)'],
    },
  },
};

/**
 * The default is undefined, so a component outside a provider gets the light colours.
 */
export const ThemeContext = createContext<{ themeMode: string; setTheme: (mode: string) => void } | undefined>(
  undefined,
);

/**
 * Only the exact word "dark" gives the dark set; another mode, or none, gives the light one. The
 * result is one of two constant objects, so it keeps its identity between renders.
 */
export const colorSetOf = (themeMode?: string) => (themeMode === 'dark' ? ThemeColors.dark : ThemeColors.light);

/** Returns the colours of the current mode, light or dark. */
export const useThemeColors = () => colorSetOf(use(ThemeContext)?.themeMode);
