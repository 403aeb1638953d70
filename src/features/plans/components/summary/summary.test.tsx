import { configureStore } from '@reduxjs/toolkit';
import { anOffering, anOption, aPrice, aProduct } from '@test/records';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { customerReducer } from '@/features/account/state';
import { setPromotion } from '@/features/loyalty/state';
import { signUpReducer } from '@/features/ordering/state';
import { getFormattedOptions } from '@/services/format/options';

import { addOptionToNewOffer, newOfferReducer } from '../../state';
import { PlanSummary, type PlanSummaryProps } from './PlanSummary';

const reducer = { customer: customerReducer, newOffer: newOfferReducer, signUp: signUpReducer };

const characteristic = { unit: 'VOLUME', value: '10485760' };
const data = anOption('OZDATA_10GB', 'DATA', { price: aPrice(3000), characteristic });
const speed = anOption('OZUPDATA3MBPS', 'DATA', { characteristic: { unit: 'SPEED', value: '3' } });
const validity = anOffering('BONUS', 'UPFRONT', { characteristics: { DURATION: '90', DISCOUNT: '10' } });

test.each<[string, number, PlanSummaryProps, RegExp]>([
  ['a promotion', 500, { showPromoDiscount: true }, /SubtotalRM25Discount-RM5Your new planRM25/],
  ['a promotion above the price', 9000, {}, /SubtotalRM0Your new planRM0/],
  ['a validity', 0, { validity }, /RM 30 RM 27\/monthTotal savings- RM 3Your new plan for 90 daysRM 81Your account/],
  ['both: the savings are those of the full price', 500, { validity }, /- RM 3Your new plan for 90 daysRM 66Y/],
  ['both, with a promotion above the price', 9000, { validity }, /90 daysRM 0Y/],
  ['the simple form', 0, { type: 'simple' }, /^Data10 GBRM30$/],
  ['a speed', 0, { options: getFormattedOptions([speed]) }, /^DataUnlimited Data at 15 MbpsRM1S/],
  [
    'an option without an amount',
    0,
    { options: getFormattedOptions([{ ...data, characteristic: null }]) },
    /^Subtotal/,
  ],
])('the bill of a plan with %s', (_, promotion, props, bill) => {
  const store = configureStore({ reducer });
  store.dispatch(addOptionToNewOffer(data));
  store.dispatch(setPromotion(aProduct('PVOUCHER', { productPrices: [{ price: aPrice(promotion) }] })));
  render(
    <Provider store={store}>
      <PlanSummary options={getFormattedOptions([data])} showBonusDetail={false} {...props} />
    </Provider>,
  );
  expect(screen.getByTestId('planSummary')).toHaveTextContent(bill);
});
