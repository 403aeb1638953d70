/*
 * Renders `BonusDetails` against a store filled by real actions and compares the visible texts, in
 * order, with the rows expected. The table covers which benefits appear together and which
 * displace each other. The last test presses through a removal and checks that the activation
 * bonus returns.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { mergeTranslation } from '@/i18n/state';
import { setLoading } from '@/services/loadingStatus';
import { lineOf, linesLoaded, storeWithLines } from '@test/lines';
import {
  activationBonusOpen,
  offerComposed,
  promotionOfferStored,
  referralBringsData,
  referralTakesOff,
  voucherApplied,
} from '@test/promotions';
import { openQuestion } from '@test/question';
import { anOffer, anOffering } from '@test/records';

import { setActivationNotFirstSubscription, setEligibleMandatoryBonuses, setGodfatherExternalId } from '../../state';
import { BonusDetails } from './BonusDetails';

// Labels exist for `NAMED` and `bonus7` but deliberately not for `UNNAMED`, which lets the rows
// show that a bonus without a title is left out.
beforeAll(() =>
  mergeTranslation(
    { bonus: { NAMED: { title: 'Extra 5GB', confirm: 'Every month' }, bonus7: { title: 'Extra data' } } },
    'en',
  ),
);

/**
 * Dispatches in the order given before the first render, so a later action overrides an earlier
 * one: the 19 GB offer in "a small plan" replaces the 20 GB one from `firstLine`.
 */
function draw(actions: UnknownAction[]) {
  const store = storeWithLines();
  actions.forEach(action => store.dispatch(action));
  render(
    <Provider store={store}>
      <BonusDetails />
    </Provider>,
  );
}

/**
 * The pattern matches every text of at least one character, so an unexpected row makes a
 * comparison fail just as a missing one does. The spinner has no text and yields an empty list.
 */
const texts = () => screen.queryAllByText(/./).map(text => text.props.children);

/**
 * The value is the amount in kilobytes, as a string: 20 gigabytes become "20971520".
 */
const dataOf = (gigabytes: number, name = 'OZDATA') =>
  anOffer(name, { characteristic: { unit: 'VOLUME', value: String(gigabytes * 1024 * 1024) } });

const referred = setGodfatherExternalId('AINAX1001');
const planBonuses = setEligibleMandatoryBonuses([anOffering('BONUS', 'NAMED'), anOffering('BONUS', 'UNNAMED')]);
const bigPlan = offerComposed(3000, { options: [dataOf(20)] });
/**
 * The 20 GB plan sits exactly on the threshold for the extra data, so cases built on this show all
 * three kinds of bonus unless something later takes one away.
 */
const firstLine = [...activationBonusOpen, bigPlan];
const activeLine = linesLoaded(lineOf('line'));
/**
 * The code is in lower case here, while the expected title is "SUMMER": the row does the
 * conversion.
 */
const orderedWithCode = linesLoaded(lineOf('line', { status: 'CREATED', promo: { code: 'summer' } }));

const planRow = ['Extra 5GB', 'Every month'];
const activationRow = ['Activation Bonus 5 GB', 'Added once your SIM is activated.'];
const extraRow = ['Extra data'];
const voucherRow = ['SAVE5', 'Congratulations! Enjoy your RM5 OFF'];

test.each<[string, UnknownAction[], string[]]>([
  ['a first line', [planBonuses, ...firstLine], [...planRow, ...activationRow, ...extraRow]],
  ['a check that runs', [planBonuses, ...firstLine, setLoading('verifyBonuses', true)], []],
  ['a small plan', [...firstLine, offerComposed(3000, { options: [dataOf(19)] })], activationRow],
  ['an unlimited plan', [...firstLine, offerComposed(3000, { options: [dataOf(20, 'OZUPROAMDATA')] })], activationRow],
  [
    'a plan paid ahead',
    [...firstLine, offerComposed(3000, { options: [dataOf(20)], validity: anOffering('BONUS', 'UPFRONT') })],
    activationRow,
  ],
  ['a second line', [planBonuses, ...firstLine, activeLine], planRow],
  ['an activation that was refused the bonus', [...firstLine, setActivationNotFirstSubscription(true)], []],
  ['a voucher', [planBonuses, ...firstLine, referred, voucherApplied()], [...planRow, ...voucherRow]],
  [
    'a referral',
    [...activationBonusOpen, ...referralBringsData, referred],
    ['Referral Promo Active', 'Enjoy FREE 7 GB data once your SIM has been activated'],
  ],
  ['a referral whose bonus is unknown', [referred], ['Referral Promo Active']],
  [
    'a referral of a customer who has a line',
    [activeLine, referred],
    ['Referral Promo Invalid', 'Referral codes are for new customers only.'],
  ],
  [
    'a referral discount',
    [...referralTakesOff(1000), bigPlan, referred],
    ['RM 10 Referral Discount', 'You get RM 10 off once your SIM is activated.'],
  ],
  [
    'a referral discount above the price',
    [...referralTakesOff(5000), bigPlan, referred],
    ['Referral Promo Not Applied', 'Choose a plan of RM 50 or more to get this promo.'],
  ],
  ['an ordered code that has run out', [orderedWithCode], ['SUMMER', 'Your promo code has expired.']],
  ['an ordered code that is still valid', [orderedWithCode, promotionOfferStored], ['SUMMER', 'You get RM 5 off.']],
  ['a voucher in place of an ordered code', [orderedWithCode, voucherApplied()], voucherRow],
])('the rows for %s', (_, actions, rows) => {
  // Amounts are in cents. A referral discount of 1000 fits the plan of 3000, whereas 5000 exceeds
  // it and produces the row asking for a plan of RM 50.
  draw(actions);
  expect(texts()).toEqual(rows);
});

test.each([
  ['a voucher', voucherApplied()],
  ['a referral', referred],
])('removing %s asks first, and brings the activation bonus back', (_, benefit) => {
  // No plan is composed here, so the activation bonus comes back alone, without the extra data.
  draw([...activationBonusOpen, benefit]);
  openQuestion('Remove Bonus');
  // With the question merely open, the benefit must still be in force and the activation bonus
  // still hidden.
  expect(screen.queryByText('Activation Bonus 5 GB')).toBeNull();

  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(texts()).toEqual(activationRow);
  // The activation bonus row has no delete icon, so none may be left once the benefit is gone.
  expect(screen.queryByRole('button', { name: 'Remove Bonus' })).toBeNull();
});
