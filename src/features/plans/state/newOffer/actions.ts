import { createAction } from '@reduxjs/toolkit';

import { withoutPromotion } from '@/features/loyalty/state';
import type { Amounts, CatalogOption, Groups, ProductOffering, SubscriptionPlan } from '@/platform';
import { createFlatAction } from '@/services/store';

import type { ChosenOption, DataPlanType } from '../options';

/** The plan and options that the customer is composing. The app holds only one offer at a time. */
export interface NewOffer {
  readonly plan: SubscriptionPlan | null;
  /** In the order in which they were added. */
  readonly options: readonly ChosenOption[];
  /** The price of the plan with all options; 0 until it is known. */
  readonly price: Amounts | 0;
  /** The catalogue's offering for paying several months ahead, with its discount. */
  readonly validity: ProductOffering | null;
  readonly dataPlanType?: DataPlanType | null;
}

export type InitialOffer = { readonly [Field in keyof NewOffer]?: NewOffer[Field] | null };

type OneOrMany = ChosenOption | readonly ChosenOption[] | null;

/**
 * Starts a new offer from `initialOffer`, or else from the bare base plan. Then opens the page that follows, unless
 * `noNavigation` is set.
 */
export const initNewOffer = createAction(
  'INIT_NEW_OFFER',
  (initialOffer?: InitialOffer | null, noNavigation?: boolean) => ({ payload: { initialOffer, noNavigation } }),
);

/** Fills the offer with the plan, options and validity of the current line, and opens the confirmation page. */
export const offerCurrentPlan = createAction('OFFER_CURRENT_PLAN');

export const setNewOffer = createAction('SET_NEW_OFFER', (offer: NewOffer) => ({ payload: { offer } }));

/** Adds options first, then removes others. From a list, it adds only the options that the offer lacks. */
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

/** The customer adds or removes options. This drops her voucher, which was checked for the earlier options. */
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

/** The customer chooses to pay several months ahead. This drops her voucher, too. */
export const chooseValidity = (validity: ProductOffering) => withoutPromotion(setPlanValidity(validity));

export const clearPlanValidity = createAction('CLEAR_VALIDITY_TO_NEW_OFFER');
