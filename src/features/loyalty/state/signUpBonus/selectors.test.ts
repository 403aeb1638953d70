import type { UnknownAction } from '@reduxjs/toolkit';

import { godfatherExternalIdForActivateSimSelector } from '@/features/plans/state';
import type { Characteristics } from '@/platform';
import { storeWithLines } from '@test/lines';
import {
  activationBonusOpen,
  offerComposed,
  promotionOfferStored,
  referralTakesOff,
  voucherApplied,
} from '@test/promotions';
import { aPrice, aProduct, namesOf } from '@test/records';

import {
  activePromotionPriceStateSelector,
  activePromotionStateSelector,
  canDeleteABonusSelector,
  godfatherExternalIdForOrderSimSelector,
  orderVoucherSelector,
  promotionCodeSelector,
  promotionDescriptionLabelSelector,
  promotionLabelSelector,
  promotionPriceSelector,
  setActivationBonusValidity,
  setActivePromotion,
  setGodfatherExternalId,
  setGodfatherValidity,
  setPromotion,
  shouldBenefitFromActivationBonusSelector,
  shouldShowGodfatherSelector,
} from '..';

function stateAfter(...actions: UnknownAction[]) {
  const store = storeWithLines();
  actions.forEach(action => store.dispatch(action));
  return store.getState();
}

const referred = setGodfatherExternalId('AINAX1001');
const refused = setGodfatherValidity(false);

test.each<[string, UnknownAction[], string]>([
  ['nothing', [], ''],
  ['a referral that was never checked', [referred], 'referral'],
  ['an invalid referral alone', [referred, refused], 'referral'],
  ['the activation bonus alone', activationBonusOpen, 'activation'],
  ['an activation bonus without data', [setActivationBonusValidity(true)], ''],
  ['a valid referral and the bonus', [referred, ...activationBonusOpen], 'referral removable'],
  ['an invalid referral and the bonus', [referred, refused, ...activationBonusOpen], 'activation'],
  [
    'a new code after a refused one',
    [refused, setGodfatherExternalId(null), referred, ...activationBonusOpen],
    'activation',
  ],
  ['a voucher and both', [referred, ...activationBonusOpen, voucherApplied()], 'removable'],
  ['a promotion offer and the bonus', [...activationBonusOpen, promotionOfferStored], 'removable'],
  ['a voucher that was cleared', [...activationBonusOpen, voucherApplied(), setPromotion(null)], 'activation'],
])('the benefit that applies with %s', (_, actions, expected) => {
  const state = stateAfter(...actions);
  const facts = [
    shouldShowGodfatherSelector(state) && 'referral',
    shouldBenefitFromActivationBonusSelector(state) && 'activation',
    canDeleteABonusSelector(state) && 'removable',
  ];
  expect(facts.filter(Boolean).join(' ')).toBe(expected);
});

test.each<[string, UnknownAction[], boolean, boolean]>([
  ['brings data', [], true, true],
  ['is invalid', [refused], false, false],
  ['takes off less than the plan costs', [...referralTakesOff(1000), offerComposed(1001)], true, true],
  ['takes off all that the plan costs', [...referralTakesOff(1000), offerComposed(1000)], true, false],
])('whether a referral that %s goes into a SIM order and an activation', (_, actions, ordered, activated) => {
  const state = stateAfter(referred, ...actions);
  expect(godfatherExternalIdForOrderSimSelector(state)).toBe(ordered ? 'AINAX1001' : null);
  expect(godfatherExternalIdForActivateSimSelector(state)).toBe(activated ? 'AINAX1001' : null);
});

const data = { DATA_CREDIT: '1048576' };
const calls = { VOICE_CREDIT: '600' };
const texts = { SMS_CREDIT: '50' };

test.each<[number, Characteristics, string]>([
  [250, { LABEL: 'Not shown' }, 'Congratulations! Enjoy your RM2.5 OFF'],
  [0, { ROAMING_DATA_CREDIT: '2097152' }, 'You get 2 GB of Roaming Data.'],
  [0, { UNHEARD_CREDIT: '1048576' }, 'You get 1 GB.'],
  [0, { ...calls, ...data }, 'You get 10 mins of Calls and 1 GB of Data.'],
  [0, { ...data, ...calls, ...texts }, 'You get 1 GB of Data, 10 mins of Calls and 50.'],
  [
    0,
    { ...data, ...calls, ...texts, IDDVOICEA_CREDIT: '120' },
    'You get:\n- 1 GB of Data\n- 10 mins of Calls\n- 50\n- 2 mins of Calls to IDD Zone A\n',
  ],
])('the description of a voucher of %i cents with %j', (cents, characteristics, description) => {
  expect(promotionDescriptionLabelSelector(stateAfter(voucherApplied('ANY', cents, characteristics)))).toBe(
    description,
  );
});

test('a promotion offer is described, but is no voucher: nothing is sent or taken off for it', () => {
  const state = stateAfter(promotionOfferStored);
  expect(promotionDescriptionLabelSelector(state)).toBe('You get RM 5 off.');
  expect(promotionCodeSelector(state)).toBe('');
  expect([promotionPriceSelector(state), promotionLabelSelector(state)]).toEqual([null, null]);
  expect(orderVoucherSelector(state)).toBeUndefined();
});

test('the adjustment of a plan paid ahead is no active promotion', () => {
  const priced = (name: string, cents: number) => aProduct(name, { productPrices: [{ price: aPrice(cents) }] });
  const state = stateAfter(setActivePromotion([priced('UPFRONT_ADJUST_RENEW', -900), priced('BZPROMO', -500)]));
  expect(namesOf(activePromotionStateSelector(state))).toEqual(['BZPROMO']);
  expect(activePromotionPriceStateSelector(state)).toBe(-500);
});
