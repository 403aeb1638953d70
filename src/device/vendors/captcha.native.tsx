import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { ignoringFailure, orElse } from '../outcomes';
import { showOverlay } from '../overlay';
import { links } from '../phone/links';
import { SystemModal } from '../phone/SystemModal';
import { WebFrame } from '../phone/WebFrame.native';
import { isWebAddress } from '../webAddress';
import type { Captcha } from './captcha';
import { captchaPage } from './captchaPage';

/** Opens a link outside the app. Otherwise an iPhone would load it in place of the captcha. */
const openLink = (address: string) => isWebAddress(address) && ignoringFailure(() => links.open(address));

export const captcha: Captcha = {
  show: request =>
    orElse('error', () =>
      showOverlay<string>(close => (
        <SystemModal transparent animationType="fade" onRequestClose={() => close('cancel')}>
          <View style={[styles.backdrop, { backgroundColor: currentTheme.backdrop }]}>
            <WebFrame
              testID="captcha"
              originWhitelist={['https://*', 'about:*']}
              source={{ html: captchaPage(request), baseUrl: request.baseUrl }}
              onOpenWindow={({ nativeEvent: { targetUrl } }) => openLink(targetUrl)}
              onMessage={({ nativeEvent }) => nativeEvent.data && close(nativeEvent.data)}
              onFail={() => close('error')}
              style={styles.page}
            />
          </View>
        </SystemModal>
      )),
    ),
};

const styles = StyleSheet.create({ backdrop: { flex: 1 }, page: { backgroundColor: 'transparent' } });
