/*
 * Draws the two summaries of a plan's price and compares their text with the expected rows. Each
 * case overrides part of one base purchase of RM30 a month, billOf computes the bill from it, and
 * the component is rendered inside a Redux store. Amounts go in as cents and come out as ringgit,
 * so an expected text checks both the arithmetic and the formatting.
 */
import { configureStore } from '@reduxjs/toolkit';
import { anOffering, anOption, aPrice } from '@test/records';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { signUpReducer } from '@/app/store/signUp';
import { customerReducer } from '@/features/account/state';
import { getFormattedOptions } from '@/services/format/options';

import { billOf, newOfferReducer, type Billed } from '../../state';
import { OrderSummary } from './OrderSummary';
import { PlanSummary, type PlanSummaryProps } from './PlanSummary';

const reducer = { customer: customerReducer, newOffer: newOfferReducer, signUp: signUpReducer };

/**
 * Volumes count in KB: 10485760 / 1024 / 1024 = 10, which the rows show as "10 GB".
 */
const characteristic = { unit: 'VOLUME', value: '10485760' };
const data = anOption('OZDATA_10GB', 'DATA', { price: aPrice(3000), characteristic });
/**
 * The value 3 picks the text planSlider.3mbps, and that text names the 15 Mbps which the row
 * expects. No price is given, so the row's RM1 is the default of anOption.
 */
const speed = anOption('OZUPDATA3MBPS', 'DATA', { characteristic: { unit: 'SPEED', value: '3' } });
/**
 * DISCOUNT is a percentage: 90 days are 3 × RM30 = RM90, less 10% = RM9, which leaves RM81.
 */
const validity = anOffering('BONUS', 'UPFRONT', { characteristics: { DURATION: '90', DISCOUNT: '10' } });
const fee = { taxIncludedAmount: 530 };
/**
 * The tax shown is the difference of the two amounts, 3180 - 3000 = 180 cents. priceKey makes the
 * bill count with the amount that includes it.
 */
const taxed = { price: { dutyFreeAmount: 3000, taxIncludedAmount: 3180 }, priceKey: 'taxIncludedAmount' } as const;

/**
 * The spread comes last, so a case can replace the price and its key as well.
 */
const billFor = (purchase: Partial<Billed>) => billOf({ price: aPrice(3000), priceKey: 'dutyFreeAmount', ...purchase });

const draw = (element: React.ReactElement) =>
  render(<Provider store={configureStore({ reducer })}>{element}</Provider>);

// The text of all rows runs together without separators. A pattern that ends in the first letter
// of the next row, such as RM0Y or RM1S, proves that the amount stops there, and $ proves that no
// row follows. The voucher of 9000 is more than the 3000 + 530 of the bill, so the discount stops
// at RM35.30 and the total at zero.
test.each<[string, Partial<Billed>, Partial<PlanSummaryProps>, RegExp]>([
  ['a voucher', { voucher: 500 }, {}, /10 GBRM30SubtotalRM30Discount-RM5Your new planRM25Your account/],
  [
    'an eSIM and a voucher above the price',
    { fee, voucher: 9000 },
    {},
    /RM30SIMeSIMRM5.30SubtotalRM35.30Discount-RM35.30Your new planRM0Y/,
  ],
  [
    'a validity',
    { validity },
    {},
    /90 Days \(3 × RM30\)RM90SubtotalRM90Total savings-RM9Your new plan for 90 daysRM81Y/,
  ],
  ['tax', taxed, {}, /SubtotalRM31.80Your new planRM31.80Price includes RM 1.80 service tax/],
  ['its total hidden', {}, { hideYourNewPlan: true, hideOnlyCharge: true }, /SubtotalRM30$/],
  ['the simple form', {}, { type: 'simple' }, /^Data10 GBRM30$/],
  ['a speed', {}, { options: getFormattedOptions([speed]) }, /^DataUnlimited Data at 15 MbpsRM1S/],
  [
    'an option without an amount',
    {},
    { options: getFormattedOptions([{ ...data, characteristic: null }]) },
    /^Subtotal/,
  ],
])('the bill of a plan with %s', (_, purchase, props, rows) => {
  draw(
    <PlanSummary bill={billFor(purchase)} options={getFormattedOptions([data])} showBonusDetail={false} {...props} />,
  );
  expect(screen.getByTestId('planSummary')).toHaveTextContent(rows);
});

// In the last case the voucher comes off the monthly price before the percentage does: 30 - 5 =
// 25, three months are 75, less 10% = 67.50, or 22.50 a month. The eSIM is added once and without
// a discount, so the first payment is 67.50 + 5.30 = 72.80.
test.each<[string, Partial<Billed>, string]>([
  ['the price of each month', {}, 'PlanRM 30/month'],
  ['a first month that costs less', { voucher: 500 }, 'PlanRM 30/monthFirstRM 25'],
  ['an eSIM that is paid once', { fee }, 'PlanRM 30/monthFirstRM 35.30'],
  ['the saving beside the total', { validity }, 'PlanRM 30 RM 27/monthTotal savingsRM 9Total for 90 daysRM 81'],
  [
    'a validity, an eSIM and a voucher',
    { validity, fee, voucher: 500 },
    'PlanRM 25 RM 22.50/monthTotal savingsRM 7.50Total for 90 daysRM 67.50FirstRM 72.80',
  ],
])('the price bar names %s', (_, purchase, rows) => {
  draw(<OrderSummary label="Plan" dueLabel="First" bill={billFor(purchase)} />);
  expect(screen.getByTestId('priceBar')).toHaveTextContent(rows);
});
