import { priceKeySelector } from '@/features/account/state';
import { VlmrLibrary, type Amounts, type Periodicity } from '@/platform';
import { getFormattedOptions, type FormattedOptions } from '@/services/format/options';
import { createSelector, type RootState } from '@/services/store';

import { isAddOn, optionOfType, realCharacteristicOf, type ChosenOption } from '../options';
import { validityTermsOf } from '../validity';

const TWENTY_GB = 20 * 1024 * 1024;
const NO_PERIODICITY: Periodicity = {};

export const newOfferSelector = (state: RootState) => state.newOffer;
export const newOfferOptionsSelector = (state: RootState) => state.newOffer.options;
export const newOfferValiditySelector = (state: RootState) => state.newOffer.validity;
export const newOfferPeriodicitySelector = (state: RootState) => state.newOffer.plan?.periodicity ?? NO_PERIODICITY;
export const dataPlanTypeSelector = (state: RootState) => state.newOffer.dataPlanType ?? null;

const amountOf = ({ newOffer: { price } }: RootState, key: keyof Amounts) => (price === 0 ? 0 : price[key]);

/** For a month, before any promotion or validity. */
export const newOfferPriceSelector = (state: RootState) => amountOf(state, priceKeySelector(state));
export const newOfferDutyFreeAmountSelector = (state: RootState) => amountOf(state, 'dutyFreeAmount');
export const newOfferTaxIncludedAmountSelector = (state: RootState) => amountOf(state, 'taxIncludedAmount');

export const newOfferValidityCycleSelector = (state: RootState) => validityTermsOf(state.newOffer.validity).cycles;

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

/** The options, completed with what the plan itself gives. Null without a plan, and while nothing is chosen. */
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
