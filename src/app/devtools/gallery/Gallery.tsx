/*
 * Shows one page of samples at a time, below a switch for the page and one for the mode. Both
 * choices are state of this component. The page picks a record of sections from `galleryPages`,
 * and the mode goes down to the sections through `ThemeContext`.
 */
import { memo, useMemo, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { Heading } from '@/kit';
import { colorSetOf, ThemeContext, useThemeColors } from '@/kit/theme/ThemeColors';

import { SegmentedControl } from '../SegmentedControl';
import { galleryPages, pageNames, type GalleryPage } from './pages';

/** Shows all components of the kit. Its light or dark mode doesn't change the rest of the app. */
export const Gallery = memo(function Gallery() {
  // Called above the provider that this component renders, so it gives the app's mode and not the
  // gallery's.
  const { dark: isAppDark } = useThemeColors();
  // Undefined until a mode is pressed, and so long the gallery follows the app. Once 'light' is
  // chosen, it stays light even if the app turns dark.
  const [chosenMode, setTheme] = useState<string>();
  const [page, setPage] = useState<GalleryPage>('Components');
  const themeMode = chosenMode ?? (isAppDark ? 'dark' : 'light');
  // Keeps the context's value the same object when only the page changes, so its consumers aren't
  // rendered again for nothing.
  const theme = useMemo(() => ({ themeMode, setTheme }), [themeMode]);
  // The frame lies outside its own provider's reach, so it looks its colours up by mode.
  const { colors } = colorSetOf(themeMode);

  return (
    <ThemeContext value={theme}>
      <View testID="gallery" style={[styles.gallery, { backgroundColor: colors.background }]}>
        <View style={[styles.switches, { borderColor: colors.textLightGray }]}>
          <SegmentedControl label="Page" values={pageNames} selected={page} onSelect={setPage} />
          <SegmentedControl label="Mode" values={['light', 'dark']} selected={themeMode} onSelect={setTheme} />
        </View>
        {Object.entries<ComponentType>(galleryPages[page]).map(([title, Section]) => (
          <View
            key={title}
            role="region"
            aria-label={title}
            style={[styles.section, { borderColor: colors.textLightGray }]}
          >
            <Heading size={20}>{title}</Heading>
            <Section />
          </View>
        ))}
      </View>
    </ThemeContext>
  );
});

const styles = StyleSheet.create({
  gallery: { flexGrow: 1 },
  switches: { gap: 8, padding: 20, borderTopWidth: 1 },
  section: { gap: 20, paddingHorizontal: 20, paddingVertical: 24, borderTopWidth: 1 },
});
