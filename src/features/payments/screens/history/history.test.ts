import type { PaidItem, PaymentMean, PaymentRequest } from '@/platform';
import { anOffering, aPaidItem, aPaymentRequest } from '@test/records';

import { describeDetails, paymentOf } from './details';
import { formatPlanOptions } from './planOptions';
import { describeRow } from './rowTexts';

const paid = (event: string, fields: Partial<PaymentRequest> = {}, items: Partial<PaidItem>[] = []) => ({
  request: aPaymentRequest({ bpmEventName: `payment${event}ResultMsg`, ...fields }),
  paidItems: items.map(aPaidItem),
});
const topUp = (...types: string[]) =>
  paid(
    'TopUp',
    {},
    types.map(type => ({ type })),
  );

const REJECTED = { status: 'REJECTED' };
const card = { type: 'BRAINTREE', characteristics: { type: 'CREDIT_CARD', cardNumber: '411111XXXXXX1111' } };
const lines = [
  { billingAccountOuid: 'other', line: { alias: 'Mine', number: '0123456701' } },
  { billingAccountOuid: 'account', line: { alias: '', number: '0123456702' } },
];
const CARD = '4111-11XX-XXXX-1111';
const LINE = 'Line 2 (+60 12 345 6702)';

describe('a row', () => {
  it.each([
    [paid('CreditWallet', { amount: 5000 }), 'Credits Top-Up', '+RM50', CARD],
    [paid('Renewal', { amount: 1050 }), 'Monthly Plan', '-RM10.50', LINE],
    [paid('Renewal', { billingAccountOuid: 'other' }), 'Monthly Plan', '-RM30', 'Mine (+60 12 345 6701)'],
    [paid('Renewal', { billingAccountOuid: 'gone' }), 'Monthly Plan', '-RM30', '-'],
    [paid('ChangePlan'), 'Change Plan', '-RM30', LINE],
    [paid('Signup'), 'SIM Activation', '-RM30', CARD],
    [paid('Delivery'), 'Premium Delivery', '-RM30', CARD],
    [paid('Unknown'), 'Payment', '-RM30', LINE],
    [paid('TopUp', { amount: 150, externalReference: 'A-LOYALTY-1' }), 'Plan Booster', '-150 Points', CARD],
    [topUp('RLH', 'SACHET_DATA'), 'Power Pass', '-RM30', CARD],
    [topUp('SACHET_VOICE'), 'Plan Booster', '-RM30', CARD],
    [topUp('ROAMING_ZONEA'), 'Roaming/IDD', '-RM30', CARD],
    [topUp('DATA', 'IDDSMSB'), 'Roaming/IDD', '-RM30', CARD],
  ])('%#: has its title, amount and subtitle', (payment, title, amount, subtitle) => {
    expect(describeRow(payment, { mean: card, lines })).toMatchObject({ title, amount, subtitle, hasFailed: false });
  });

  it.each<[PaymentMean | undefined, string]>([
    [{ type: 'WALLET' }, 'Credits'],
    [{ type: 'LOYALTY' }, 'Points'],
    [{ type: 'BRAINTREE', characteristics: { type: 'PAYPAL' } }, 'PAYPAL'],
    [{ type: 'BRAINTREE', characteristics: { holder: 'Aina' } }, '-'],
    [{ type: 'BRAINTREE', characteristics: {} }, LINE],
    [undefined, LINE],
  ])('names the means %j as %s', (mean, subtitle) => {
    expect(describeRow(topUp(), { mean, lines }).subtitle).toBe(subtitle);
  });

  it.each([
    ['CreditWallet', { title: 'Credits Top-Up', amount: '+RM30', needsFailedMark: true }],
    ['Unknown', { title: 'Unsuccessful payment', needsFailedMark: false }],
  ])('says once that a %s failed', (event, row) => {
    expect(describeRow(paid(event, REJECTED), { lines })).toMatchObject({ ...row, hasFailed: true, isIncoming: false });
  });
});

describe('the details', () => {
  const noFlags = { isPowerPass: false, isRoamingIDD: false, isBooster: false, isUpfront: false };
  const upfront = [{ amount: 3000 }, { name: 'UPFRONT_DISCOUNT_90DAYS' }, { name: 'PVOUCHER', amount: -500 }];

  it.each([
    [paid('CreditWallet'), { type: 'Credits Top-Up', amount: '+ RM30.00', status: 'Successful', planCard: undefined }],
    [paid('Unknown', REJECTED), { type: 'Payments', amount: '- RM30.00', status: 'REJECTED', planCard: undefined }],
    [paid('ChangePlan'), { type: 'Monthly Plan', planCard: { ...noFlags, name: undefined, price: undefined } }],
    [
      paid('ChangePlan', {}, upfront),
      { type: 'Validity Plan', discounts: [500], planCard: { price: '30.00', isUpfront: true, upfrontValidity: '90' } },
    ],
    [paid('Signup', {}, [{ name: 'TZRLH_3', type: 'RLH' }]), { planCard: { ...noFlags, isBooster: true } }],
    [topUp('SACHET_VOICE'), { type: 'Power Pass', planCard: { ...noFlags, name: 'Power Pass', isPowerPass: true } }],
    [topUp('ROAMING_ZONEB'), { type: 'Roaming/IDD', planCard: { ...noFlags, isRoamingIDD: true } }],
    [topUp('HOTSPOTDATA'), { type: 'Plan Booster', planCard: { ...noFlags, isBooster: true } }],
  ])('%#: tell type and flags', (payment, details) => {
    expect(describeDetails(payment)).toMatchObject(details);
  });

  it.each([
    ['WALLET-LOYALTY', 'CREDIT_CARD', 'POINTS'],
    ['A-WALLET', 'CREDIT_CARD', 'CREDITS'],
    [null, 'CREDIT_CARD', 'CREDIT CARD'],
    ['REF', 'PAYPAL', 'PAYPAL'],
    ['REF', undefined, '-'],
  ])('with the reference %s and the means %s name the method %s', (externalReference, meanType, method) => {
    expect(describeDetails(paid('TopUp', { externalReference }), meanType).method).toBe(method);
  });

  it.each([undefined, 'text', {}, { paymentRequests: 'text' }, { paymentRequests: [] }, { paymentRequests: [{}] }])(
    'find no payment in %j',
    data => expect(paymentOf(data)).toBeUndefined(),
  );
});

describe('the options of a plan card', () => {
  const option = (name: string, characteristics: Record<string, string>) =>
    anOffering('OPTION', name, { characteristics });
  const allOptions = {
    DATA: [option('OZDATA20', { DATA_CREDIT: '20' }), option('OZDATA40', { DATA_CREDIT: '40' })],
    VOICE: [option('OZVOICE', { VOICE_CREDIT: '60' })],
    SMS: [option('OZSMS', { SMS_CREDIT: '10' })],
    PASS_5G_DATA: [option('OZ5G', { FREE_CREDIT: '5', NIGHT_CREDIT: '7' })],
  };
  const catalog = { OPTION: Object.values(allOptions).flat(), allOptions };
  const credits = (values: Record<string, string>) => ({
    detail: Object.entries(values).map(([label, value]) => ({ label, value, unitType: null })),
  });
  const volume = { unit: 'VOLUME', value: '9' };

  it.each<[string, Partial<PaidItem>, object[], boolean]>([
    [
      'a pass',
      { name: 'TZPASS', type: 'SACHET_VOICE' },
      [{ name: 'TZPASS', type: 'DEFAULT', characteristic: volume, characteristics: { name: 'SACHET_VOICE' } }],
      false,
    ],
    ['an add-on', { name: 'TZAPP', type: 'OT_ADD_ON' }, [{ name: 'TZAPP', type: 'DEFAULT' }], false],
    [
      'a booster',
      { name: 'TZCALLS', type: 'IDDVOICEA', unit: 'DURATION', subscriptionOuid: 'line' },
      [{ type: 'IDDVOICEA', characteristic: volume, characteristics: { name: 'TZCALLS', unit: 'DURATION' } }],
      false,
    ],
    ['a roaming day pass', { name: 'PASS_1', type: 'ROAMING_ZONEA' }, [{ type: 'ROAMING_ZONEA' }], false],
    [
      "a line's option",
      { name: 'OZDATA20', subscriptionOuid: 'line' },
      [{ name: 'OZDATA20', type: 'DATA', characteristic: { unit: 'SPEED', value: '9' }, characteristics: volume }],
      true,
    ],
    ['what is no option', { name: 'PVOUCHER', subscriptionOuid: 'line' }, [], true],
    [
      'the credits of a plan',
      credits({ DATA_CREDIT: '40', VOICE_CREDIT: '60', SMS_CREDIT: '10', UNKNOWN_CREDIT: '1' }),
      [
        { name: 'OZDATA40', type: 'DATA', characteristic: { unit: 'VOLUME', value: '40' } },
        { name: 'OZVOICE', characteristic: { unit: 'DURATION' }, characteristics: { unit: 'VOLUME' } },
        { name: 'OZSMS', characteristic: { unit: 'SMS' }, characteristics: { name: 'SMS_CREDIT', unit: 'SMS' } },
      ],
      true,
    ],
    [
      'the credits of a 5G pass',
      credits({ FREE_CREDIT: '5', NIGHT_CREDIT: '7' }),
      [{ name: 'OZ5G', type: 'PASS_5G_DATA', characteristics: [{ name: 'FREE_CREDIT' }, { name: 'NIGHT_CREDIT' }] }],
      true,
    ],
  ])('from %s', (_, fields, options, needsCatalog) => {
    const items = [aPaidItem({ value: '9', ...fields })];
    expect(formatPlanOptions(items, catalog)).toMatchObject(options);
    expect(formatPlanOptions(items, null)).toMatchObject(needsCatalog ? [] : options);
  });
});
