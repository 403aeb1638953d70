import { Modal, StyleSheet } from 'react-native';
import DropIn from 'react-native-braintree-dropin-ui';
import { SafeAreaView } from 'react-native-safe-area-context';
import { WebView } from 'react-native-webview';

import { AppConfig } from '@/config';
import { platform } from '@/device/platform';

import { showOverlay } from '../../overlay';
import { answerOfFailure, answerOfResult, CANCELLED, isCardFormRehearsed, VERIFIED_AMOUNT } from './cardAnswer';
import type { CardForm } from './cardForm';

async function showRehearsal(): Promise<unknown> {
  const failWith = (code: string) => JSON.stringify({ code });
  const posted = await showOverlay<string>(close => (
    <Modal animationType="slide" onRequestClose={() => close(failWith(CANCELLED))}>
      <SafeAreaView style={styles.page}>
        <WebView
          testID="card-form"
          source={{ uri: new URL('/card-form', AppConfig.API_URL).href }}
          onMessage={({ nativeEvent }) => close(nativeEvent.data)}
          onError={() => close(failWith('NO_CARD_FORM'))}
          onHttpError={() => close(failWith('NO_CARD_FORM'))}
        />
      </SafeAreaView>
    </Modal>
  ));
  return JSON.parse(posted);
}

async function showDropIn(clientToken: string) {
  if (!DropIn) return { code: 'NO_CARD_FORM' };
  // Each system's half of the package reads the amount in its own type, and crashes on the other.
  const amount = platform.os === 'ios' ? Number(VERIFIED_AMOUNT) : VERIFIED_AMOUNT;
  return DropIn.show({ clientToken, payPal: true, threeDSecure: { amount } });
}

export const cardForm: CardForm = {
  show: clientToken =>
    (isCardFormRehearsed() ? showRehearsal() : showDropIn(clientToken)).then(answerOfResult, answerOfFailure),
  embedding: () => undefined,
};

const styles = StyleSheet.create({ page: { flex: 1, padding: 20 } });
