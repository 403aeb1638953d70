import { fetchEligibleMandatoryBonuses, setEligibleMandatoryBonuses } from '@/features/loyalty/state';
import { replacementOfRetired } from '@/features/plans/components';
import {
  addOptionToNewOffer,
  availableCreditableOptionsSelector,
  isAddOn,
  newOfferOptionsSelector,
  newOfferPriceSelector,
  optionOfType,
  ouidsOf,
} from '@/features/plans/state';
import { trackAnalyticsEvent } from '@/services/analytics';
import type { AppThunk } from '@/services/store';

/** Replaces options that are no longer sold with their successors. Does nothing for a type whose list isn't loaded. */
export const checkInvalidOptions = (): AppThunk => (dispatch, getState) => {
  for (const [type, offered = []] of Object.entries(availableCreditableOptionsSelector(getState()))) {
    const [successors, retired] = replacementOfRetired(type, offered, newOfferOptionsSelector(getState()));
    if (retired.length > 0) dispatch(addOptionToNewOffer(successors, retired));
  }
};

/** Reads the plan's bonuses. Clears the old ones first: if the read fails, an earlier plan's must not be ordered. */
export const refreshMandatoryBonuses = (): AppThunk => (dispatch, getState) => {
  const allowances = newOfferOptionsSelector(getState()).filter(option => !isAddOn(option));
  dispatch(setEligibleMandatoryBonuses([]));
  if (allowances.length > 0) dispatch(fetchEligibleMandatoryBonuses(ouidsOf(allowances)));
};

export const trackOffer =
  (event: 'af_add_to_cart' | 'af_initiated_checkout'): AppThunk =>
  (_, getState) =>
    trackAnalyticsEvent(event, {
      af_content_type: 'data_plan',
      af_content_id: optionOfType(newOfferOptionsSelector(getState()), 'DATA')?.name ?? 'data_plan',
      af_price: newOfferPriceSelector(getState()) / 100,
      ...(event === 'af_initiated_checkout' && { af_currency: 'MYR' }),
    });
