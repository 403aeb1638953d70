import { LinearGradient } from 'expo-linear-gradient';
import { use } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { showOverlay } from '../overlay';
import { PanelLook } from '../standIns/Panel';
import { SystemModal } from './SystemModal';

/** Looks like the splash that follows it, so that nothing on screen moves during a restart. */
function LaunchCover() {
  const { card, width = '100%' } = use(PanelLook);
  return (
    <SystemModal transparent statusBarTranslucent navigationBarTranslucent animationType="fade">
      <View testID="launch-cover" style={[styles.page, { backgroundColor: card }]}>
        <LinearGradient colors={currentTheme.gradient.pastelBlue} style={[styles.fill, { width }]}>
          <Image source={currentTheme.splashScreenLogo} resizeMode="cover" style={styles.fill} />
        </LinearGradient>
      </View>
    </SystemModal>
  );
}

let remove: (() => void) | undefined;

/** Covers the app with a copy of the launch screen. The system shows its own only when it starts the app's process. */
export function showLaunchCover() {
  if (remove) return;
  void showOverlay<void>(close => {
    remove = close;
    return <LaunchCover />;
  });
}

export function removeLaunchCover() {
  remove?.();
  remove = undefined;
}

/** Restarts the app. If that fails, removes the cover, so that the customer can go on. */
export async function restartOrUncover(restart: () => unknown) {
  try {
    await restart();
  } catch (error) {
    removeLaunchCover();
    throw error;
  }
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center' }, fill: { width: '100%', height: '100%' } });
