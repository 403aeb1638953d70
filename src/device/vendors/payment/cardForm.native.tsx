import { openAuthSessionAsync } from 'expo-web-browser';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import type { WebView, WebViewMessageEvent } from 'react-native-webview';

import { AppConfig } from '@/config';

import { orElse } from '../../outcomes';
import { showOverlay } from '../../overlay';
import { openDialogs } from '../../phone/openDialogs';
import { SystemModal } from '../../phone/SystemModal';
import { WebFrame } from '../../phone/WebFrame.native';
import { isWebAddress } from '../../webAddress';
import { answerOfFailure, answerOfResult, CANCELLED, isCardFormRehearsed, type CardAnswer } from './cardAnswer';
import type { CardForm, CardFormRequest } from './cardForm';
import { cardPage, RETURN_ADDRESS, type CardPageMessage, type CardPageSetup } from './cardPage';
import { rehearsalQuery, verificationFor, type CardHolder } from './formSetup';
import { openBankLink } from './openBankLink';

/**
 * The address of the form's page. In "dev" the local platform serves the page there. Elsewhere `cardPage` is drawn, and
 * the address only gives it a host, which the card provider requires.
 */
function pageAddress(holder: CardHolder) {
  const { href } = new URL('/card-form', AppConfig.API_URL);
  return isCardFormRehearsed() ? `${href}?${new URLSearchParams(rehearsalQuery(holder))}` : href;
}

/** Opens a page in the system's browser. Returns the address that led the customer back, or null if she closed it. */
const visit = (address: string) =>
  orElse(null, async () => {
    const visited = await openDialogs.show(() => openAuthSessionAsync(address, RETURN_ADDRESS));
    return visited.type === 'success' ? visited.url : null;
  });

interface CardSheetProps extends CardFormRequest {
  close: (answer: CardAnswer) => void;
}

function CardSheet({ clientToken, holder, labels, close }: CardSheetProps) {
  const page = useRef<WebView>(null);
  const lastVisit = useRef<Promise<string | null>>(undefined);
  const address = pageAddress(holder);
  const tell = (message: CardPageSetup | { back: string | null }) => page.current?.postMessage(JSON.stringify(message));

  async function onMessage({ nativeEvent: { url, data } }: WebViewMessageEvent) {
    // On Android the banks' frames in the page can post messages too.
    if (new URL(url).origin !== new URL(address).origin) return;
    const message: CardPageMessage = JSON.parse(data);
    if (message === 'ready') {
      tell({ authorization: clientToken, threeDSecure: verificationFor(holder), labels });
    } else if (message.open) {
      lastVisit.current = visit(message.open);
      tell({ back: await lastVisit.current });
    } else {
      close(message.failure ? answerOfFailure(message.failure) : answerOfResult(message));
    }
  }

  /** Closes the form because its page has failed. If the customer is at PayPal, waits until she is back. */
  async function fail() {
    await lastVisit.current;
    // The next page says that it didn't work, and would also show a code. So this answer has none.
    close({});
  }

  /**
   * The page itself must stay at its address. Its frames may load web pages of the provider and of banks. (Android asks
   * only about the page itself.) Links to other apps open outside.
   */
  function mayLoad({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) {
    if (isWebAddress(url)) return isTopFrame === false || url === address;
    const isEmptyFrame = url.startsWith('about:');
    if (!isEmptyFrame) void openBankLink(url);
    return isEmptyFrame;
  }

  return (
    <SystemModal animationType="slide" onRequestClose={() => close({ code: CANCELLED })}>
      {/* A modal is a window of its own, and the app's `SafeAreaProvider` doesn't measure it. */}
      <SafeAreaProvider>
        <SafeAreaView style={styles.sheet}>
          <WebFrame
            ref={page}
            testID="card-form"
            source={isCardFormRehearsed() ? { uri: address } : { html: cardPage, baseUrl: address }}
            onShouldStartLoadWithRequest={mayLoad}
            onOpenWindow={({ nativeEvent }) => void openBankLink(nativeEvent.targetUrl)}
            onMessage={event => void onMessage(event)}
            onFail={() => void fail()}
            onHttpError={() => void fail()}
          />
        </SafeAreaView>
      </SafeAreaProvider>
    </SystemModal>
  );
}

export const cardForm: CardForm = {
  show: request => showOverlay<CardAnswer>(close => <CardSheet {...request} close={close} />),
  embedding: () => undefined,
};

const styles = StyleSheet.create({ sheet: { flex: 1, backgroundColor: 'white' } });
