import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { currentTheme } from '@/config/themes';
import { useFrame } from '@/kit';
import { heightPerWidth } from '@/services/format/imageSize';

/** The height that the verdict and the button need below the header. */
const ROOM_BELOW = 270;
const LEAST_HEIGHT = 260;

/**
 * Logo and picture on the brand's blue. The header shrinks in a low or wide window, so that the verdict stays visible.
 */
export function ReferralHeader() {
  const { width, height } = useFrame();
  const { top, bottom } = useSafeAreaInsets();
  const { backgroundRoundedLong, logoWhite, friendInvitation } = currentTheme;
  const ownHeight = Math.min(
    width * heightPerWidth(backgroundRoundedLong),
    Math.max(height - top - bottom - ROOM_BELOW, LEAST_HEIGHT),
  );
  const logoWidth = Math.min(Math.max(width - 248, 110), 160);

  return (
    <View
      style={[
        styles.header,
        { height: top + ownHeight, paddingTop: top + ownHeight * 0.1, paddingBottom: ownHeight * 0.14 },
      ]}
    >
      <Image aria-hidden source={backgroundRoundedLong} resizeMode="stretch" style={styles.background} />
      <Image
        aria-hidden
        source={logoWhite}
        resizeMode="contain"
        style={{ width: logoWidth, height: logoWidth * heightPerWidth(logoWhite) }}
      />
      <Image
        aria-hidden
        source={friendInvitation}
        resizeMode="contain"
        style={[styles.picture, { width: width - 100 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 16 },
  background: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
  picture: { flex: 1, height: 'auto' },
});
