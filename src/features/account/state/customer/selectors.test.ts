import type { ContactMedium, Identification, PaymentMean, TaxExemption } from '@/platform';
import type { RootState } from '@/services/store';
import { appStore } from '@test/appStore';

import {
  customerCitySelector,
  customerIdNumberSelector,
  customPaymentMeanListSelector,
  customPaymentMeanSelector,
  individualLastUpdateIsValidSelector,
  isExemptedFromTaxSelector,
  isIndividualValidSelector,
  isMalaysianIDHolderSelector,
  type CustomerData,
} from '..';

const NOW = 1_800_000_000_000;

let initial: RootState;
const stateWith = (data: CustomerData): RootState => ({ ...initial, customer: { ...initial.customer, data } });

beforeAll(async () => {
  initial = (await appStore()).getState();
});
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(NOW));

const card = (ouid: string, startDateTime: number, endDateTime?: number): PaymentMean => ({
  ouid,
  type: 'BRAINTREE',
  startDateTime,
  endDateTime,
});

it.each<[string, PaymentMean[], string | undefined, string[]]>([
  ['the newest card pays', [card('old', 1), card('new', 2)], 'new', ['new', 'old']],
  ['of two alike the first pays', [card('first', 1), card('second', 1)], 'first', ['first', 'second']],
  ['an older card does not stand in for an expired one', [card('old', 1), card('new', 2, NOW - 1)], undefined, ['old']],
  ['a card that ends within this second no longer pays', [card('removed', 1, NOW + 999)], undefined, []],
  [
    'wallet and points never count',
    [{ type: 'WALLET', startDateTime: 3 }, { type: 'LOYALTY', startDateTime: 2 }, card('old', 1)],
    'old',
    ['old'],
  ],
])('%s', (_, paymentMeans, paying, listed) => {
  const state = stateWith({ paymentMeans: Object.freeze(paymentMeans) });
  expect(customPaymentMeanSelector(state)?.ouid).toBe(paying);
  expect(customPaymentMeanListSelector(state)?.map(mean => mean.ouid)).toEqual(listed);
});

it('drops a card from the list when it expires, and keeps the list until then', () => {
  const state = stateWith({ paymentMeans: [card('ending', 1, NOW + 1000)] });
  expect(customPaymentMeanListSelector(state)).toHaveLength(1);
  expect(customPaymentMeanListSelector(state)).toBe(customPaymentMeanListSelector(state));
  jest.spyOn(Date, 'now').mockReturnValue(NOW + 1001);
  expect(customPaymentMeanListSelector(state)).toEqual([]);
});

it.each<[string | undefined, Partial<TaxExemption> | undefined, boolean]>([
  [undefined, undefined, true],
  ['MYS', undefined, true],
  ['IDN', undefined, false],
  ['IDN', {}, true],
  ['IDN', { endDateTime: 0 }, true],
  ['IDN', { endDateTime: NOW + 1000 }, true],
  ['IDN', { endDateTime: NOW }, false],
  ['IDN', { startDateTime: NOW + 1000 }, false],
  ['IDN', { issuingJurisdiction: 'GST' }, false],
])('nationality %s with the exemption %j is free of tax: %s', (nationality, exemption, isFree) => {
  const taxExemption = exemption ? [{ issuingJurisdiction: 'SST', startDateTime: NOW - 1, ...exemption }] : [];
  expect(isExemptedFromTaxSelector(stateWith({ nationality, taxExemption }))).toBe(isFree);
});

const paper = (identificationType: string, dateTimeCreate: number, characteristics = {}): Identification => ({
  identificationType,
  identificationId: identificationType,
  dateTimeCreate,
  characteristics,
});

it.each<[string, Identification[], boolean, string | undefined, boolean]>([
  ['no identification', [], false, 'on the record', false],
  ['only a selfie', [paper('SELFIE', 1)], true, undefined, false],
  [
    'a card and a newer selfie',
    [paper('IDENTITY_CARD', 1), paper('SELFIE', 2, { status: 'INVALID' })],
    true,
    'IDENTITY_CARD',
    true,
  ],
  [
    'a card and a newer invalid passport',
    [paper('IDENTITY_CARD', 1), paper('PASSPORT', 2, { status: 'INVALID' })],
    false,
    'PASSPORT',
    false,
  ],
  [
    'a card known by its document type',
    [paper('CUSTOM', 1, { documentType: 'Malaysia - Id Card #2' })],
    true,
    'CUSTOM',
    true,
  ],
])('the identity of a customer with %s', (_, identifications, isValid, idNumber, holdsMalaysianId) => {
  const data = { individual: { identifications }, identification: { identificationId: 'on the record' } };
  const state = stateWith({ ...data, nationality: 'MYS' });
  expect(isIndividualValidSelector(state)).toBe(isValid);
  expect(customerIdNumberSelector(state)).toBe(idNumber);
  expect(isMalaysianIDHolderSelector(state)).toBe(holdsMalaysianId);
  expect(isMalaysianIDHolderSelector(stateWith({ ...data, nationality: 'IDN' }))).toBe(false);
});

it.each([
  [NOW - 299_000, true],
  [NOW - 301_000, false],
  [NOW + 301_000, false],
  [undefined, true],
])('an identity last changed at %s is fresh: %s', (dateTimeLastModif, isFresh) => {
  expect(individualLastUpdateIsValidSelector(stateWith({ individual: { dateTimeLastModif } }))).toBe(isFresh);
});

it('skips an ID address that has an end field, even an empty one', () => {
  const contactMediums: ContactMedium[] = [
    { type: 'BILLING_ADDRESS', medium: { city: 'Ipoh' } },
    { type: 'ID_ADDRESS', endDateTime: null, medium: { city: 'Melaka' } },
    { type: 'ID_ADDRESS', medium: { city: 'Kuching' } },
  ];
  expect(customerCitySelector(stateWith({ individual: { contactMediums } }))).toBe('Kuching');
});
