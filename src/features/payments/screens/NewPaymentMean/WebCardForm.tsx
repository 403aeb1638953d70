import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';

import { answerOfFailure, type CardAnswer } from '@/device/vendors/payment/cardAnswer';
import { bankWindowStyle } from '@/device/vendors/payment/formSetup';
import type { EmbedCardForm, EmbeddedCardForm } from '@/device/vendors/payment/webDropIn';
import { t } from '@/i18n';
import { ActivityIndicator, CS, FooterPage, FullButton, Text, useThemeColors } from '@/kit';
import { priceText } from '@/services/format/prices';
import { useAppSelector, type RootState } from '@/services/store';

import { duringSelector, isPaymentRunningSelector, paymentAmountSelector } from '../../state';
import { cardHolderOf } from './cardHolder';

/** The provider's form has dark texts in both themes. */
const lightPanel = { padding: 12, borderRadius: 10, background: 'white' };

interface WebCardFormProps {
  /** False if the customer only registers the card. */
  paysPurchase: boolean;
  embed: EmbedCardForm;
  clientToken: string;
  isAnswered: boolean;
  onAnswer: (answer: CardAnswer) => void;
}

function AmountToPay() {
  const paidFor = useAppSelector(duringSelector);
  const amount = useAppSelector(paymentAmountSelector);
  return (
    <View style={styles.amount}>
      <Text bold gray size={16} style={CS.flex}>
        {t(`SelectPayment.paidFor.${paidFor}`)}
      </Text>
      <Text bold primary size={20}>
        {amount !== null && priceText(amount)}
      </Text>
    </View>
  );
}

/** The page of the web build, with the provider's card form inside. */
export function WebCardForm({ paysPurchase, embed, clientToken, isAnswered, onAnswer }: WebCardFormProps) {
  const store = useStore<RootState>();
  const isRunning = useAppSelector(isPaymentRunningSelector);
  const { dark } = useThemeColors();
  const container = useRef<HTMLDivElement>(null);
  const [form, setForm] = useState<EmbeddedCardForm>();
  const [isSubmitting, setSubmitting] = useState(false);
  const answer = useEffectEvent(onAnswer);

  useEffect(() => {
    // The provider needs an empty element, so each run of the effect adds a new one.
    const element = document.createElement('div');
    container.current?.append(element);
    let isShown = true;
    const embedded = embed(element, clientToken);
    embedded.then(
      ready => isShown && setForm(ready),
      error => isShown && answer(answerOfFailure(error)),
    );
    return () => {
      isShown = false;
      element.remove();
      embedded.then(
        ({ remove }) => remove(),
        () => {},
      );
    };
  }, [embed, clientToken]);

  async function submit() {
    setSubmitting(true);
    const given = await form?.submit(cardHolderOf(store.getState()));
    // If the customer has left the page, she buys nothing.
    if (given && container.current) onAnswer(given);
    setSubmitting(false);
  }

  const isBusy = isSubmitting || isAnswered || isRunning;
  return (
    <FooterPage
      footer={
        <FullButton gradient text={t('confirm')} disabled={!form} isLoading={isBusy} onPress={() => void submit()} />
      }
    >
      {paysPurchase && <AmountToPay />}
      {!form && <ActivityIndicator size="large" />}
      <style>{bankWindowStyle}</style>
      <div ref={container} inert={isAnswered || isRunning} style={dark ? lightPanel : undefined} />
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  amount: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 16 },
});
