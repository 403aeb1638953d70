import { Modal, StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

import { currentTheme } from '@/config/themes';

import { orElse } from '../outcomes';
import { showOverlay } from '../overlay';
import type { Captcha } from './captcha';
import { captchaPage } from './captchaPage';

export const captcha: Captcha = {
  show: request =>
    orElse('error', () =>
      showOverlay<string>(close => (
        <Modal transparent animationType="fade" onRequestClose={() => close('cancel')}>
          <View style={[styles.backdrop, { backgroundColor: currentTheme.backdrop }]}>
            <WebView
              testID="captcha"
              originWhitelist={['https://*', 'about:*']}
              source={{ html: captchaPage(request), baseUrl: request.baseUrl }}
              onMessage={({ nativeEvent }) => nativeEvent.data && close(nativeEvent.data)}
              onError={() => close('error')}
              style={styles.page}
            />
          </View>
        </Modal>
      )),
    ),
};

const styles = StyleSheet.create({ backdrop: { flex: 1 }, page: { backgroundColor: 'transparent' } });
