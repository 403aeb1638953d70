import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { customPaymentMeanSelector, fetchCustomerWallet, isLoggedInSelector } from '@/features/account/state';
import { checkLoyaltyBalance } from '@/features/loyalty/state';
import { t } from '@/i18n';
import { EmphasizedSubText } from '@/kit';
import { afterPaint } from '@/services/afterPaint';
import { priceText } from '@/services/format/prices';
import { unbroken } from '@/services/format/texts';
import { useAppDispatch, useAppSelector, useHasFailed, useIsLoading, type RootState } from '@/services/store';

import { formatPaymentMeanInfo, isPaymentRunningSelector, payerSelector } from '../state';

/**
 * Reads the points and the wallet each time the page comes to the front, because an earlier purchase may have used them
 * up. Returns false until they are read, and after a failure. While they are read again, the last result counts.
 */
function useIsPayerKnown(isNeeded: boolean) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const isToRead = isNeeded && isLoggedIn && isFocused;
  const [hasAsked, setHasAsked] = useState(false);
  const [isRead, setIsRead] = useState(false);
  const isReading = [useIsLoading('checkLoyaltyBalance'), useIsLoading('fetchCustomerWallet')].includes(true);
  const hasFailed = [useHasFailed('checkLoyaltyBalance'), useHasFailed('fetchCustomerWallet')].includes(true);

  useEffect(() => {
    if (!isToRead) return;
    const cancel = afterPaint(() => {
      dispatch(checkLoyaltyBalance({ silent: true }));
      dispatch(fetchCustomerWallet({ silent: true }));
      setHasAsked(true);
    });
    return cancel;
  }, [isToRead, dispatch]);

  if (hasAsked && !isReading && isRead === hasFailed) setIsRead(!hasFailed);
  return !isToRead || isRead;
}

function payerNote(state: RootState, cents: number) {
  const price = unbroken(priceText(cents));
  switch (payerSelector(state, cents)) {
    case 'points':
      return t('payer.points', { price, points: String(Math.round(cents)) });
    case 'credits':
      return t('payer.credits', { price });
    case 'registeredMean': {
      const { type, email, cardNumber } = formatPaymentMeanInfo(customPaymentMeanSelector(state)?.characteristics);
      return type === 'PAYPAL'
        ? // The text component would take the mask's asterisks for bold type.
          t('payer.paypal', { price, account: email.replaceAll('*', '•') })
        : t('payer.card', { price, card: unbroken(cardNumber) });
    }
    default:
      return t('payer.choose', { price });
  }
}

/** Says what the next press will charge, and to what. Show it on the last page or dialog before each charge. */
export function usePayerNote(cents: number) {
  const isKnown = useIsPayerKnown(cents > 0);
  const isPaying = useAppSelector(isPaymentRunningSelector);
  const note = useAppSelector(state => payerNote(state, cents));
  const known = cents > 0 && isKnown ? note : undefined;
  const [said, setSaid] = useState(known);
  // While the order runs, the balances have already gone down, so keep the note from before.
  if (!isPaying && said !== known) setSaid(known);
  return (isPaying && said) || known;
}

export const PayerNote = ({ cents }: { cents: number }) => (
  <EmphasizedSubText gray size={13} textAlign="center" text={usePayerNote(cents)} />
);
