/*
 * Checks the offer reducer by feeding it real actions, without a store. The table covers how
 * options are added, removed and filtered, and each row also checks the price that results. The
 * tests after it cover the plan's share of the price, and what survives a later choice.
 */
import type { Action } from '@reduxjs/toolkit';
import { anOffering, anOption, aPrice, namesOf } from '@test/records';

import { choiceAfterPress } from '../../components/picker/radioRows';
import {
  addOptionToNewOffer as add,
  changeDataPlanType,
  clearPlanValidity,
  setPlanValidity,
  validateSelectedOptions,
  type NewOffer,
} from './actions';
import { newOfferReducer } from './reducer';

const data = anOption('OZDATA_10GB', 'DATA', { characteristic: { unit: 'VOLUME', value: '10485760' } });
const pass = anOption('OZ5GT3', 'PASS_5G_DATA');
const voice = anOption('OZVOICE400', 'VOICE');
const unlimitedVoice = anOption('OZUPVOICE400', 'VOICE');
const roaming = anOption('OZUPROAMDATA2GB', 'ROAMING');
const addOn = anOption('SOCIAL10GB', 'DEFAULT');
/**
 * Comes from the picker itself, so the cases use the form that a press really produces. It is a
 * list, and serves below as all the options of an offer. Its option must keep the `ouid` of
 * `data`, by which the reducer removes.
 */
const [rewrittenData] = choiceAfterPress(data, [], 'DATA');

/**
 * The price starts at 0, so any other price in a result comes from the reducer's own sum.
 */
const offerOf = (options: NewOffer['options']): NewOffer => ({ plan: null, options, price: 0, validity: null });
const toUnlimited = changeDataPlanType('unlimited', { ROAMING: [roaming] });

test.each<[string, NewOffer['options'], Action, NewOffer['options']]>([
  ['a list adds only what is missing', [data], add([data, voice]), [data, voice]],
  ['a single option is added even if the offer has it', [addOn], add(addOn), [addOn, addOn]],
  ['a removal takes one copy', [addOn, addOn], add(null, addOn), [addOn]],
  ['options are removed after others are added', [data], add([data, voice], [data]), [voice]],
  ["the catalogue's option removes its rewritten form", rewrittenData, add(null, [data]), []],
  ['a rewritten option is still on offer', rewrittenData, validateSelectedOptions([], { DATA: [data] }), [data]],
  ['what is no longer offered goes', [data, voice, addOn], validateSelectedOptions([addOn], { DATA: [] }), [addOn]],
  ['unlimited with data trades the 5G pass for roaming', [data, pass, voice], toUnlimited, [data, voice, roaming]],
  ['unlimited adds no second roaming', [data, roaming], toUnlimited, [data, roaming]],
  [
    'unlimited without data keeps the options that fit',
    [voice, unlimitedVoice, addOn],
    toUnlimited,
    [unlimitedVoice, addOn],
  ],
  ['quota drops what is unlimited', [voice, unlimitedVoice, addOn], changeDataPlanType('quota', {}), [voice, addOn]],
  ['no kind drops nothing', [voice, unlimitedVoice], changeDataPlanType(null, {}), [voice, unlimitedVoice]],
])('%s', (_, before, action, after) => {
  const { options, price } = newOfferReducer(offerOf(before), action);
  expect(namesOf(options)).toEqual(namesOf(after));
  // Without a plan, the price is the options alone, at 100 each: two options left give 200, none
  // gives 0.
  expect(price).toEqual({ dutyFreeAmount: after.length * 100, taxIncludedAmount: after.length * 100 });
});

test("the price holds the plan's own, with and without tax", () => {
  const plan = { characteristics: {}, periodicity: {}, price: aPrice(500) };
  // The two amounts differ, so mixing them up would show: 500 + 1200 = 1700 without tax, and 500 +
  // 1272 = 1772 with it.
  const taxed = { ...voice, price: { dutyFreeAmount: 1200, taxIncludedAmount: 1272 } };
  const { price } = newOfferReducer({ ...offerOf([]), plan }, add(taxed));
  expect(price).toEqual({ dutyFreeAmount: 1700, taxIncludedAmount: 1772 });
});

test('a choice keeps the kind and the validity, which only their own actions drop', () => {
  const validity = anOffering('BONUS', 'UPFRONT_DISCOUNT_90DAYS');
  // The third action names no kind, and the last one no validity. Neither may undo what the first
  // two have set.
  const actions = [add(data, null, 'quota'), setPlanValidity(validity), add(voice), setPlanValidity(null)];
  const offer = actions.reduce(newOfferReducer, offerOf([]));
  expect(offer).toMatchObject({ dataPlanType: 'quota', validity });

  const cleared = [clearPlanValidity(), changeDataPlanType(null, {})].reduce(newOfferReducer, offer);
  expect(cleared).toMatchObject({ dataPlanType: null, validity: null });
});
