import { useRoute } from '@react-navigation/native';
import type { Action, Store } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';

import {
  CANCELLED,
  LIABILITY_CANNOT_SHIFT,
  LIABILITY_NOT_SHIFTED,
  type CardAnswer,
} from '@/device/vendors/payment/cardAnswer';
import { cardForm } from '@/device/vendors/payment/cardForm';
import { t } from '@/i18n';
import { ActivityIndicator, GradientPage, Notice } from '@/kit';
import { setLoading } from '@/services/loadingStatus';
import { navigate, useDeadEnd, type RouteName } from '@/services/navigation';
import { useAppDispatch, useAppSelector, type RootState } from '@/services/store';
import { Toast } from '@/services/toast';

import { useBackWhenOver } from '../../components/useBackWhenOver';
import { braintreeClientTokenSelector, managedCard, type PaymentInfo } from '../../state';
import { cardHolderOf } from './cardHolder';
import { WebCardForm } from './WebCardForm';

const isBanksRefusal = (code?: string) => code === LIABILITY_CANNOT_SHIFT || code === LIABILITY_NOT_SHIFTED;

function tellFailure(code?: string) {
  if (isBanksRefusal(code)) Toast.showError(t('SignUp.Payment.3DSError'));
  else if (code) Toast.showError(`${t('SignUp.Payment.error')} - ${code}`);
}

/** Shows the card form. While its loading key is set, no link opens a page: the customer would lose what she typed. */
async function enterCard({ dispatch, getState }: Store<RootState>, clientToken: string) {
  dispatch(setLoading('enterCard', true));
  const answer = await cardForm.show({
    clientToken,
    holder: cardHolderOf(getState()),
    labels: { confirm: t('confirm'), cancel: t('cancel') },
  });
  dispatch(setLoading('enterCard', false));
  return answer;
}

/**
 * The form of each page, by the page's key. Android may draw the app anew while a form is open or a card is paying.
 * Each page, even one in the way back, then finds its form here and opens no second one. No page deletes its entry,
 * since the entries are small.
 */
const forms = new Map<string, { answer: Promise<CardAnswer>; isAnswered: boolean }>();

interface DropInCarrierProps {
  clientToken: string;
  isAnswered: boolean;
  onAnswer: (answer: CardAnswer) => void;
}

/** The page under the provider's card form. It stays until the payment with the card has ended. */
function DropInCarrier({ clientToken, isAnswered, onAnswer }: DropInCarrierProps) {
  useDeadEnd();
  const store = useStore<RootState>();
  const { key } = useRoute();
  const answer = useEffectEvent(onAnswer);

  useEffect(() => {
    let isWaiting = true;
    const form = forms.get(key) ?? { answer: enterCard(store, clientToken), isAnswered: false };
    forms.set(key, form);
    void form.answer.then(given => {
      if (!isWaiting || form.isAnswered) return;
      form.isAnswered = true;
      answer(given);
    });
    return () => void (isWaiting = false);
  }, [key, clientToken, store]);

  return (
    <GradientPage style={styles.page}>
      <Notice visual={<ActivityIndicator size="large" />} title={isAnswered ? t('orderReceived') : undefined} />
    </GradientPage>
  );
}

interface NewPaymentMeanPageProps {
  addPaymentMean: (paymentInfo: PaymentInfo) => Action;
  issuePage: RouteName;
}

export function NewPaymentMeanPage({ addPaymentMean, issuePage }: NewPaymentMeanPageProps) {
  const dispatch = useAppDispatch();
  const [clientToken = ''] = useState(useAppSelector(braintreeClientTokenSelector));
  const [embed] = useState(cardForm.embedding);
  const { key } = useRoute();
  const [isAnswered, setAnswered] = useState(() => Boolean(forms.get(key)?.isAnswered));
  useBackWhenOver({ hasDoneItsPart: isAnswered });

  function onAnswer(answer: CardAnswer) {
    if ('nonce' in answer) {
      dispatch(addPaymentMean({ braintreeNonce: answer.nonce }));
    } else if (answer.code !== CANCELLED) {
      tellFailure(answer.code);
      navigate(issuePage, { isUnanswered: !isBanksRefusal(answer.code) });
    }
    setAnswered(true);
  }

  return embed ? (
    <WebCardForm
      paysPurchase={addPaymentMean !== managedCard.addPaymentMean}
      embed={embed}
      clientToken={clientToken}
      isAnswered={isAnswered}
      onAnswer={onAnswer}
    />
  ) : (
    <DropInCarrier clientToken={clientToken} isAnswered={isAnswered} onAnswer={onAnswer} />
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
