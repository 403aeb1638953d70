import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { Camera } from '@/device/phone/camera/Camera';
import type { CameraProps } from '@/device/phone/camera/cameraTypes';
import { t } from '@/i18n';
import { FullButton, Text } from '@/kit';

function Unavailable({ openSettings }: { openSettings?: () => void }) {
  return (
    <View role="status" style={styles.notice}>
      <Text size={13} textAlign="center" style={styles.text}>
        {t(openSettings ? 'camera.refused' : 'camera.inUse')}
      </Text>
      {openSettings && <FullButton gradient small text={t('camera.openSettings')} onPress={openSettings} />}
    </View>
  );
}

/** The camera of a page. Runs only while the page is in front. Give its parent a dark background for its messages. */
export function Viewfinder(props: Omit<CameraProps, 'renderUnavailable'>) {
  if (!useIsFocused()) return null;
  return <Camera {...props} renderUnavailable={openSettings => <Unavailable openSettings={openSettings} />} />;
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 10, paddingHorizontal: 20 },
  text: { color: currentTheme.white },
});
