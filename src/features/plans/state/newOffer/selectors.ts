import { priceKeySelector } from '@/features/account/state';
import { promotionSelector } from '@/features/loyalty/state';
import { VlmrLibrary, type Periodicity } from '@/platform';
import { getFormattedOptions, type FormattedOptions } from '@/services/format/options';
import { createSelector, type RootState } from '@/services/store';

import { billOf, type Billed } from '../bill';
import { isAddOn, optionOfType, realCharacteristicOf, type ChosenOption } from '../options';

const TWENTY_GB = 20 * 1024 * 1024;
const NO_PERIODICITY: Periodicity = {};

export const newOfferSelector = (state: RootState) => state.newOffer;
export const newOfferOptionsSelector = (state: RootState) => state.newOffer.options;
export const newOfferValiditySelector = (state: RootState) => state.newOffer.validity;
export const newOfferPeriodicitySelector = (state: RootState) => state.newOffer.plan?.periodicity ?? NO_PERIODICITY;
export const dataPlanTypeSelector = (state: RootState) => state.newOffer.dataPlanType ?? null;

const amountsOf = ({ newOffer: { price } }: RootState) => price || undefined;

/** The price for the first month, before any voucher or discount for paying ahead. */
export const newOfferPriceSelector = (state: RootState) => amountsOf(state)?.[priceKeySelector(state)] ?? 0;

/** The price of the plan alone, without options. */
export const newOfferPlanPriceSelector = (state: RootState) =>
  state.newOffer.plan?.price?.[priceKeySelector(state)] ?? 0;

const billWith = (state: RootState, more: Pick<Billed, 'fee' | 'validity' | 'voucher'>) =>
  billOf({
    price: amountsOf(state),
    options: newOfferOptionsSelector(state),
    priceKey: priceKeySelector(state),
    ...more,
  });

/**
 * The bill of the offer, with the eSIM or delivery (`fee`) that is bought with it. Each call returns a new object of
 * numbers, so read it with `shallowEqual`.
 */
export const newOfferBillSelector = (state: RootState, fee?: Billed['fee']) =>
  billWith(state, { validity: newOfferValiditySelector(state), voucher: promotionSelector(state)?.amount, fee });

/**
 * The bill while the customer composes the offer: without a voucher, and with a validity only where she chooses one.
 */
export const newOfferDraftBillSelector = (state: RootState, validity?: Billed['validity']) =>
  billWith(state, { validity });

export const atLeastOneCreditableOption = (state: RootState) => !state.newOffer.options.every(isAddOn);
export const isAddOnSelected = (state: RootState) => state.newOffer.options.some(isAddOn);

export const isNewOfferValidSelector = createSelector(
  [newOfferOptionsSelector],
  options => !options.every(isAddOn) && VlmrLibrary.areRelationshipsValid(options),
);

export function atLeast20GBBaseDataPlanSelected(state: RootState) {
  const data = optionOfType(state.newOffer.options, 'DATA');
  return data !== undefined && Number(realCharacteristicOf(data)?.value) >= TWENTY_GB;
}

export const isUnlimitedOptionSelected = (state: RootState) =>
  state.newOffer.options.some(({ name }) => name.includes('OZUPROAMDATA'));

/** The chosen options, completed with the plan's own allowances. Null without a plan, and while no option is chosen. */
export const newOfferOptionsMappedByCreditableServiceSelector = createSelector(
  [newOfferOptionsSelector, (state: RootState) => state.newOffer.plan?.characteristics],
  (options, characteristics): FormattedOptions<Partial<ChosenOption>> | null => {
    if (!characteristics || options.length === 0) return null;
    const ofPlan = Object.entries(characteristics)
      .filter(([type]) => !optionOfType(options, type))
      .map(([type, characteristic]) => ({ type, characteristic }));
    return getFormattedOptions([...options, ...ofPlan]);
  },
);
