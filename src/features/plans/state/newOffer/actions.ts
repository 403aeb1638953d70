import { createAction } from '@reduxjs/toolkit';

import { withoutPromotion } from '@/features/loyalty/state';
import type { Amounts, CatalogOption, Groups, ProductOffering, SubscriptionPlan } from '@/platform';
import { createFlatAction } from '@/services/store';

import type { ChosenOption, DataPlanType } from '../options';

/** The one offer that the customer is composing. */
export interface NewOffer {
  readonly plan: SubscriptionPlan | null;
  /** In the order in which they were added. */
  readonly options: readonly ChosenOption[];
  /** Of the plan and all options; 0 until something is priced. */
  readonly price: Amounts | 0;
  /** The discount for paying several cycles ahead. */
  readonly validity: ProductOffering | null;
  readonly dataPlanType?: DataPlanType | null;
}

export type InitialOffer = { readonly [Field in keyof NewOffer]?: NewOffer[Field] | null };

type OneOrMany = ChosenOption | readonly ChosenOption[] | null;

/** Starts the offer anew, from the given one where there is one, and opens the page that goes with that. */
export const initNewOffer = createAction(
  'INIT_NEW_OFFER',
  (initialOffer?: InitialOffer | null, noNavigation?: boolean) => ({ payload: { initialOffer, noNavigation } }),
);

/** Starts the offer from the current line as it is, validity included, and opens the confirmation. */
export const offerCurrentPlan = createAction('OFFER_CURRENT_PLAN');

export const setNewOffer = createAction('SET_NEW_OFFER', (offer: NewOffer) => ({ payload: { offer } }));

/** Adds first and removes afterwards. Of a list, only what the offer lacks is added. */
export const addOptionToNewOffer = createFlatAction(
  'ADD_OPTION_TO_NEW_OFFER',
  (newOption?: OneOrMany, optionToRemove?: OneOrMany, dataPlanType: DataPlanType | null = null) => ({
    newOption,
    optionToRemove,
    multipleOption: Array.isArray(newOption),
    multipleRemoveOption: Array.isArray(optionToRemove),
    dataPlanType,
  }),
);

/** The customer's own choice of options. */
export const chooseOptions = (...choice: Parameters<typeof addOptionToNewOffer>) =>
  withoutPromotion(addOptionToNewOffer(...choice));

/** Drops the options that the catalogue no longer offers. */
export const validateSelectedOptions = createFlatAction(
  'REMOVE_UNAVAILABLE_OFFER',
  (availableOption: readonly CatalogOption[], creditableOption: Groups<CatalogOption>) => ({
    availableOption,
    creditableOption,
  }),
);

export const changeDataPlanType = createFlatAction(
  'CHANGE_DATA_PLAN_TYPE',
  (dataPlanType: DataPlanType | null, creditableOptions: Groups<CatalogOption>) => ({
    dataPlanType,
    creditableOptions,
  }),
);

export const setPlanValidity = createFlatAction('SET_VALIDITY_TO_NEW_OFFER', (validity?: ProductOffering | null) => ({
  validity,
}));

/** The customer pays several months ahead. */
export const chooseValidity = (validity: ProductOffering) => withoutPromotion(setPlanValidity(validity));

export const clearPlanValidity = createAction('CLEAR_VALIDITY_TO_NEW_OFFER');
