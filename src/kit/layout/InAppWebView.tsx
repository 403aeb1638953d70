import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { WebPage } from '@/device/phone/WebPage';
import { isWebAddress } from '@/device/webAddress';
import { t } from '@/i18n';
import { back, type ScreenProps } from '@/services/navigation';
import { openWebPage } from '@/services/openWebPage';
import { isTrustedPage } from '@/services/trustedPages';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { VelmoraText } from '../text/VelmoraText';
import { GradientPage } from './GradientPage';

/** More than the header has room for. A link may bring a title so long that laying it out would freeze the app. */
const LONGEST_TITLE = 100;

const textOf = (param: unknown) => (typeof param === 'string' ? param : '');

interface PageProps {
  url: string;
  title: string;
  close: () => void;
}

function Page({ url, title, close }: PageProps) {
  const [state, setState] = useState(isWebAddress(url) ? 'loading' : 'failed');

  const isClosing = useRef(false);

  /** Opens the page in the browser, which shows whose page it is. Of several redirects, only the first one opens. */
  function leaveFor(address: string) {
    if (isClosing.current) return;
    void openWebPage(address);
    if (state !== 'loading') return;
    isClosing.current = true;
    close();
  }

  if (state === 'failed') {
    return (
      <View style={styles.middle}>
        <VelmoraText role="alert" gray size={16} textAlign="center" style={styles.error}>
          {t('error.webError')}
        </VelmoraText>
      </View>
    );
  }
  return (
    <View style={styles.paper}>
      <WebPage
        url={url}
        title={title || url}
        // The operator's pages lead only to its own: otherwise a redirect could show a foreign page under this title.
        mayLeadTo={isTrustedPage(url) ? isTrustedPage : undefined}
        onLeave={leaveFor}
        // Phones report the end of the load even after a failure.
        onLoad={() => setState(current => (current === 'loading' ? 'loaded' : current))}
        onError={() => setState('failed')}
      />
      {state === 'loading' && (
        <ActivityIndicator
          size="large"
          color={currentTheme.gray.dark}
          style={[StyleSheet.absoluteFill, styles.paper]}
        />
      )}
    </View>
  );
}

/** The screen of the route "inAppWebView", with the params `url` and `title`. */
export function InAppWebView({ navigation, route }: ScreenProps) {
  const url = textOf(route.params?.url);
  const title = textOf(route.params?.title).slice(0, LONGEST_TITLE);

  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  return <GradientPage>{!!url && <Page key={url} url={url} title={title} close={back} />}</GradientPage>;
}

const styles = StyleSheet.create({
  paper: { flex: 1, backgroundColor: currentTheme.white },
  middle: { flex: 1, justifyContent: 'center' },
  error: { margin: 20, lineHeight: 24 },
});
