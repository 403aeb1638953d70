import { useCallback, useState } from 'react';
import { Image, StyleSheet, View, type ImageRequireSource, type ImageURISource } from 'react-native';

import { currentTheme } from '@/config/themes';
import { useFrame, useThemeColors } from '@/kit';
import { FormatService } from '@/services/format';
import { resolveImageDimensions } from '@/services/format/imageSize';

interface Picture {
  source: ImageRequireSource | ImageURISource;
  height: number;
}

const TALLEST = 350;
/** The balloons move the line down, so the picture must be higher to reach below it. */
const LOWEST_FOR_BIRTHDAY = 300;

export function useHeaderPicture(isBirthdayMonth: boolean): Picture {
  const { dark } = useThemeColors();
  const frame = useFrame();
  const birthday = dark ? currentTheme.backgroundDashboardDarkBirthday : currentTheme.backgroundDashboardBirthday;
  const source = isBirthdayMonth ? birthday : FormatService.dashboardBackground(dark);
  const { width, height } = resolveImageDimensions(source);
  const fitted = width && height ? Math.min((frame.width * height) / width, TALLEST) : TALLEST;
  return { source, height: isBirthdayMonth ? Math.max(fitted, LOWEST_FOR_BIRTHDAY) : fitted };
}

/** Shows the everyday picture until a celebration's has loaded, as the header's white texts need a background. */
export function HeaderPicture({ source, height }: Picture) {
  const { dark, colors } = useThemeColors();
  const address = typeof source === 'object' ? source.uri : source;
  const [loaded, setLoaded] = useState<typeof address | null>(null);
  // In a browser, a new function here would make the picture load again.
  const onLoad = useCallback(() => setLoaded(address), [address]);
  const everyday = dark ? currentTheme.backgroundDashboardDark : currentTheme.backgroundDashboard;

  return (
    <View aria-hidden style={[styles.layer, { height }]}>
      <View style={[styles.aboveThePage, { backgroundColor: colors.header }]} />
      {loaded !== address && (
        <>
          <View
            style={[styles.layer, styles.ground, { backgroundColor: dark ? colors.header : currentTheme.brightBlue }]}
          />
          <Image source={everyday} resizeMode="stretch" style={styles.layer} />
        </>
      )}
      <Image source={source} resizeMode="stretch" onLoad={onLoad} style={styles.layer} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, width: '100%', height: '100%' },
  // Ends where the round edge of the pictures begins.
  ground: { height: '88%' },
  // Visible on iOS while the customer pulls the page down.
  aboveThePage: { position: 'absolute', bottom: '100%', width: '100%', height: 1000 },
});
