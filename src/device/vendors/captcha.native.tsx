import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { ignoringFailure, orElse } from '../outcomes';
import { showOverlay } from '../overlay';
import { links } from '../phone/links';
import { SystemModal } from '../phone/SystemModal';
import { WebFrame } from '../phone/WebFrame.native';
import { isWebAddress } from '../webAddress';
import type { Captcha, CaptchaRequest } from './captcha';
import { captchaPage } from './captchaPage';

/** Opens a link outside the app. Otherwise an iPhone would load it in place of the captcha. */
const openLink = (address: string) => isWebAddress(address) && ignoringFailure(() => links.open(address));

interface CaptchaSheetProps extends CaptchaRequest {
  close: (answer: string) => void;
}

function CaptchaSheet({ close, ...request }: CaptchaSheetProps) {
  // If Android draws the app anew, the page that has asked for the captcha is gone.
  useEffect(() => () => close('cancel'), [close]);

  return (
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
  );
}

export const captcha: Captcha = {
  show: request => orElse('error', () => showOverlay<string>(close => <CaptchaSheet {...request} close={close} />)),
};

const styles = StyleSheet.create({ backdrop: { flex: 1 }, page: { backgroundColor: 'transparent' } });
