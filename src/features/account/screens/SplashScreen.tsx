import { LinearGradient } from 'expo-linear-gradient';
import { Image, StatusBar, StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { splashscreenLogo } from '@/services/format/celebrationLook';

/**
 * Shown while the app starts and decides which page to open. It is in the first script, so it must not import the kit.
 */
export function SplashScreen() {
  const logo = splashscreenLogo();

  return (
    <View accessible role="img" aria-label={t('appIsStarting')} style={styles.fill}>
      <LinearGradient colors={currentTheme.gradient.pastelBlue} style={StyleSheet.absoluteFill} />
      <StatusBar barStyle="dark-content" />
      {/* With a `defaultSource`, a browser has the picture in its first draw. `removePageSplash` waits for it. */}
      <Image
        aria-hidden
        source={logo}
        defaultSource={platform.isBrowser ? logo : undefined}
        resizeMode="cover"
        fadeDuration={0}
        style={styles.fill}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
