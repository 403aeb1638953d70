import { useEffect, useEffectEvent } from 'react';

import { customPaymentMeanSelector, isLoggedInSelector } from '@/features/account/state';
import { checkLoyaltyBalance, isLoyaltyBalanceKnownSelector } from '@/features/loyalty/state';
import { t, toPrice } from '@/i18n';
import { EmphasizedSubText } from '@/kit';
import { unbroken } from '@/services/format/texts';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';

import { formatPaymentMeanInfo, payerSelector } from '../state';

/** The points count too, and only phones read them with the dashboard. */
function useIsReadingPoints() {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(isLoyaltyBalanceKnownSelector);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const read = useEffectEvent(() => !isKnown && isLoggedIn && dispatch(checkLoyaltyBalance()));
  useEffect(() => void read(), []);
  return useIsLoading('checkLoyaltyBalance') && !isKnown;
}

function payerNote(state: RootState, cents: number) {
  const price = unbroken(toPrice(cents / 100));
  switch (payerSelector(state, cents)) {
    case 'points':
      return t('payer.points', { price, points: String(Math.round(cents)) });
    case 'credits':
      return t('payer.credits', { price });
    case 'registeredMean': {
      const { type, email, cardNumber } = formatPaymentMeanInfo(customPaymentMeanSelector(state)?.characteristics);
      return type === 'PAYPAL'
        ? t('payer.paypal', { price, account: email })
        : t('payer.card', { price, card: unbroken(cardNumber) });
    }
    default:
      return t('payer.choose', { price });
  }
}

/** Says what the next press takes, and from where. It belongs on the last page or dialog before every charge. */
export function usePayerNote(cents: number) {
  const isReading = useIsReadingPoints();
  const note = useAppSelector(state => payerNote(state, cents));
  return cents > 0 && !isReading ? note : undefined;
}

export const PayerNote = ({ cents }: { cents: number }) => (
  <EmphasizedSubText gray size={13} textAlign="center" text={usePayerNote(cents)} />
);
