import { Image, Modal, StyleSheet, View } from 'react-native';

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
        <View testID="launch-cover" style={[styles.cover, { backgroundColor: currentTheme.primaryColor }]}>
          <Image source={currentTheme.splashScreenLogo} resizeMode="cover" style={styles.cover} />
        </View>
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
