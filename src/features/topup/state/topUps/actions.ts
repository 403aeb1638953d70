import { createAction } from '@reduxjs/toolkit';

import { withoutPromotion, type RewardType } from '@/features/loyalty/state';
import type { AvailableTopUps, Ouid, RoamingBundle, TopUpOffer } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

/** What the customer can order as a top-up. */
export type Purchasable = TopUpOffer | RoamingBundle;

/** The kind of a purchase. */
export type TopUpDuring =
  | 'topup'
  | 'booster'
  | 'addons_booster'
  | 'hotspot'
  | 'idd'
  /** A power pass that is ordered at once. */
  | 'powerpass'
  /** A power pass for which the customer had to pay first. Only the text after the success differs. */
  | 'powerPass'
  | 'rlh'
  | 'rewards'
  | 'birthday';

/** Reads the top-ups that the customer can buy for the current line. */
export const fetchAvailableTopUps = createAction('FETCH_TOP_UPS', () => ({ payload: { permanent: false } }));
export const setAvailableTopUps = createAction(
  'SET_AVAILABLE_TOP_UPS',
  (topUps: AvailableTopUps, subscriptionOuid: Ouid | null) => ({ payload: topUps, meta: { subscriptionOuid } }),
);

/** Reads the rewards for the line on which the customer claims one. That isn't always the current line. */
export const fetchAvailableRewards = createAction('FETCH_AVAILABLE_REWARDS');
export const setAvailableRewards = createAction(
  'SET_AVAILABLE_REWARDS',
  (payload: AvailableTopUps, subscriptionOuid: Ouid) => ({ payload, meta: { subscriptionOuid } }),
);

export const initTopUp = createAction(ActionTypes.INIT_TOP_UP);
export const clearTopUpSelection = createAction(ActionTypes.CLEAR_TOP_UP_SELECTION);
export const topUpSuccess = clearTopUpSelection;

type OneOrSeveral = Purchasable | readonly Purchasable[] | null;

/** Removes offers from the selection, then adds others. From a list, it adds only the offers that aren't selected. */
export const addTopUpToSelection = createFlatAction(
  ActionTypes.ADD_TOP_UP_TO_SELECTION,
  (newTopUp?: OneOrSeveral, topUpToRemove?: OneOrSeveral) => ({
    newTopUp,
    topUpToRemove,
    multipleOption: Array.isArray(newTopUp),
    multipleRemoveOption: Array.isArray(topUpToRemove),
  }),
);

/** Changes the selection after the customer's tap, and removes the voucher, which was checked for the old selection. */
export const chooseTopUps = (...choice: Parameters<typeof addTopUpToSelection>) =>
  withoutPromotion(addTopUpToSelection(...choice));

export const emptyBasket = () => withoutPromotion(clearTopUpSelection());

export const addLoyaltyToSelection = createAction(
  'ADD_LOYALTY_TO_SELECTION',
  (rewardType: RewardType, data: Purchasable) => ({ payload: { rewardType, data } }),
);

export const removeLoyaltyFromSelection = createAction('REMOVE_LOYALTY_FROM_SELECTION', (rewardType: RewardType) => ({
  payload: { rewardType },
}));

interface Telling {
  /** Names the purchase in analytics. */
  readonly eventKind?: string;
  /** Shows a message after the success, even if the dashboard shows the purchase too. */
  readonly needsMessage?: boolean;
}

/** Sends the order. The customer has paid already if she had to. */
export const topUpUsages = createFlatAction(
  'TOP_UP_USAGES',
  (during: TopUpDuring, { eventKind = during.toLowerCase(), needsMessage = false }: Telling = {}) => ({
    during,
    eventKind,
    needsMessage,
  }),
);

export const topUp = (during: TopUpDuring = 'topup') => topUpUsages(during);
/** The order that follows a payment. In analytics, every kind then counts as a "topup". */
export const paidTopUp = (during: TopUpDuring = 'topup') =>
  topUpUsages(during, { eventKind: 'topup', needsMessage: true });
export const purchasePowerPass = () => topUpUsages('powerPass');
export const claimReward = () => topUpUsages('rewards');
export const claimBirthday = () => topUpUsages('birthday');
