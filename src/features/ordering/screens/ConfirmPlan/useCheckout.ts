import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { AppConfig } from '@/config';
import { verifyBonuses } from '@/features/loyalty/state';
import { isPaymentRunningSelector } from '@/features/payments/state';
import {
  availableCreditableOptionsSelector,
  newOfferOptionsMappedByCreditableServiceSelector,
  newOfferOptionsSelector,
} from '@/features/plans/state';
import { isLoadingSelector, type OperationKey } from '@/services/loadingStatus';
import { useAppDispatch, useAppSelector, type RootState } from '@/services/store';

import { chosenPhoneNumberSelector, portabilityCharacteristicsSelector } from '../../state';
import { checkInvalidOptions, refreshMandatoryBonuses, trackOffer } from './offerThunks';

/** Each of them may still change what is ordered. What pays for it is settled after the press. */
const PREPARATIONS: readonly OperationKey[] = [
  'fetchAvailableOptions',
  'fetchCustomer',
  'fetchEligibleBonuses',
  'verifyBonuses',
  'verifyPromotionCode',
];

const isBusySelector = (state: RootState) =>
  isPaymentRunningSelector(state) || PREPARATIONS.some(key => isLoadingSelector(state, key));

/** What the card provider's sandbox takes for a valid card. */
const TEST_CARD = { braintreeNonce: 'fake-valid-visa-nonce' };

/** Props for the checkout's button: where cheat codes are on, a long press pays with a test card. */
export const testCardPress = (pay: (card: typeof TEST_CARD) => void) =>
  AppConfig.areCheatCodesEnabled && { onLongPress: () => pay(TEST_CARD), delayLongPress: 1500 };

/** What the checkouts of both flows do and show. While `isBusy`, nothing may be confirmed. */
export function useCheckout() {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(newOfferOptionsSelector);
  const available = useAppSelector(availableCreditableOptionsSelector);
  const options = useAppSelector(newOfferOptionsMappedByCreditableServiceSelector);

  const onOpen = useEffectEvent(() => {
    if (options) dispatch(trackOffer('af_add_to_cart'));
    dispatch(verifyBonuses());
  });
  useLayoutEffect(() => onOpen(), []);
  useEffect(() => dispatch(checkInvalidOptions()), [dispatch, available]);

  // The plan's pages open above the checkout and change the options. Before the first paint, so no press comes between.
  useLayoutEffect(() => dispatch(refreshMandatoryBonuses()), [dispatch, chosen]);

  return {
    isBusy: useAppSelector(isBusySelector),
    summary: {
      options,
      phoneNumber: useAppSelector(chosenPhoneNumberSelector),
      isKeepingNumber: useAppSelector(portabilityCharacteristicsSelector) !== null,
    },
  };
}
