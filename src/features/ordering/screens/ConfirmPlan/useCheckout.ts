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

/** These may still change the order, so the customer can't confirm meanwhile. How she pays is decided afterwards. */
const PREPARATIONS: readonly OperationKey[] = [
  'fetchAvailableOptions',
  'fetchCustomer',
  'fetchEligibleBonuses',
  'verifyBonuses',
  'verifyPromotionCode',
];

const isBusySelector = (state: RootState) =>
  isPaymentRunningSelector(state) || PREPARATIONS.some(key => isLoadingSelector(state, key));

/** The card provider's sandbox accepts this as a valid card. */
const TEST_CARD = { braintreeNonce: 'fake-valid-visa-nonce' };

/** Props for the checkout's button: where cheat codes are on, a long press pays with a test card. */
export const testCardPress = (pay: (card: typeof TEST_CARD) => void) =>
  AppConfig.areCheatCodesEnabled && { onLongPress: () => pay(TEST_CARD), delayLongPress: 1500 };

/** What the checkouts of a SIM order and an activation share. While `isBusy` is true, the customer can't confirm. */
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

  // Pages above this one may change the plan. Starts before the next paint, so that the customer can't confirm first.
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
