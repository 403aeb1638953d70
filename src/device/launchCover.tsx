import { LinearGradient } from 'expo-linear-gradient';
import { Image, Modal, StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';

import { showOverlay } from './overlay';

let remove: (() => void) | undefined;

/** The launch screen once more: the system shows its own only at a start. */
export function showLaunchCover() {
  if (remove) return;
  void showOverlay<void>(close => {
    remove = close;
    return (
      <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="fade">
        <LinearGradient testID="launch-cover" colors={currentTheme.gradient.pastelBlue} style={styles.cover}>
          <Image source={currentTheme.splashScreenLogo} resizeMode="cover" style={styles.cover} />
        </LinearGradient>
      </Modal>
    );
  });
}

export function removeLaunchCover() {
  remove?.();
  remove = undefined;
}

/** A restart that fails must not leave the app under its cover. */
export async function restartOrUncover(restart: () => unknown) {
  try {
    await restart();
  } catch (error) {
    removeLaunchCover();
    throw error;
  }
}

const styles = StyleSheet.create({ cover: { width: '100%', height: '100%' } });
