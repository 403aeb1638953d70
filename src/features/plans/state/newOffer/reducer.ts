/*
 * Keeps the offer that the customer is composing. Changes to its options go through `withOptions`,
 * which sorts them and sums the price anew, so the two stay in step. `setNewOffer` instead stores
 * its offer untouched, with the price that the caller worked out.
 */
import type { Action } from '@reduxjs/toolkit';

import { sortOfferOptionsById } from '@/services/format/sorting';

import { sumOfPrices } from '../bill';
import { fitsDataPlan, holdsOption, isAddOn, optionOfType, type ChosenOption } from '../options';
import {
  addOptionToNewOffer,
  changeDataPlanType,
  clearPlanValidity,
  setNewOffer,
  setPlanValidity,
  validateSelectedOptions,
  type NewOffer,
} from './actions';

type Options = readonly ChosenOption[];

const noOffer: NewOffer = { plan: null, dataPlanType: null, options: [], price: 0, validity: null };

/**
 * Leaving out `dataPlanType` keeps the present kind, while null clears it, as a default applies to
 * undefined alone.
 */
const withOptions = (offer: NewOffer, options: Options, dataPlanType = offer.dataPlanType): NewOffer =>
  sortOfferOptionsById({ ...offer, options, dataPlanType, price: sumOfPrices([offer.plan, ...options]) });

/**
 * Takes out one copy at most. If no `ouid` matches, the index is -1, which equals no position, and
 * all options stay.
 */
function withoutFirst(options: Options, { ouid }: ChosenOption): Options {
  const index = options.findIndex(option => option.ouid === ouid);
  return options.filter((_, position) => position !== index);
}

function afterChoice(options: Options, choice: ReturnType<typeof addOptionToNewOffer>) {
  // Each option is checked against the list built so far, so a repeat within the added list is
  // dropped too. A single option skips the check and can be held twice.
  const added = [choice.newOption ?? []]
    .flat()
    .reduce((all, option) => (choice.multipleOption && holdsOption(all, option) ? all : [...all, option]), options);
  return [choice.optionToRemove ?? []].flat().reduce(withoutFirst, added);
}

const stillOffered = (options: Options, offered: ReturnType<typeof validateSelectedOptions>) =>
  options.filter(option =>
    holdsOption(
      isAddOn(option) ? offered.availableOption : (offered.creditableOption[option.type ?? ''] ?? []),
      option,
    ),
  );

function updateOptionsBasedOnDataPlan(options: Options, change: ReturnType<typeof changeDataPlanType>) {
  const { dataPlanType, creditableOptions } = change;
  if (dataPlanType === null) return options;
  // The filter also serves unlimited without data: voice, unlimited voice and an add-on become
  // unlimited voice and the add-on.
  if (dataPlanType === 'quota' || !optionOfType(options, 'DATA')) {
    return options.filter(option => fitsDataPlan(option, dataPlanType));
  }

  // Unlimited data comes with roaming data, and without the 5G pass.
  const roaming = optionOfType(options, 'ROAMING') ? undefined : creditableOptions.ROAMING?.[0];
  return [...options, ...(roaming ? [roaming] : [])].filter(({ type }) => type !== 'PASS_5G_DATA');
}

export function newOfferReducer(offer = noOffer, action: Action): NewOffer {
  if (setNewOffer.match(action)) return action.payload.offer;
  if (addOptionToNewOffer.match(action)) {
    // An option action without a kind carries null, which becomes undefined here so that the kind
    // stays.
    return withOptions(offer, afterChoice(offer.options, action), action.dataPlanType ?? undefined);
  }
  if (validateSelectedOptions.match(action)) return withOptions(offer, stillOffered(offer.options, action));
  if (changeDataPlanType.match(action)) {
    return withOptions(offer, updateOptionsBasedOnDataPlan(offer.options, action), action.dataPlanType);
  }
  if (setPlanValidity.match(action) && action.validity) return { ...offer, validity: action.validity };
  if (clearPlanValidity.match(action)) return { ...offer, validity: null };
  return offer;
}
