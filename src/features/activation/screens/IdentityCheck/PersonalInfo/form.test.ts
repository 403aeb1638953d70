import { storePassportInfo, type IdentificationDocument } from '@/features/account/state';
import { appStore } from '@test/appStore';

import { editableFields, formActivatePersonalInfoSelector, validatePersonalInfo, type PersonalInfo } from './form';

// A new store would ask the platform for its texts.
jest.mock('@/i18n/labels');

const errorsOf = (values: Partial<PersonalInfo>) => validatePersonalInfo({ useAddressAsBilling: true, ...values });

const CARD = { identificationType: 'IDENTITY_CARD', documentType: 'Malaysia - Id Card #1' };
const POLICE = { identificationType: 'IDENTITY_CARD', documentType: 'Malaysia - Police Card #1' };
const PASSPORT = { identificationType: 'PASSPORT' };

test.each<[IdentificationDocument, string, string | false]>([
  [CARD, '990101-01-1234', false],
  [CARD, '990101011234', 'Invalid ID number'],
  [CARD, '990101-01-123', 'Invalid ID number'],
  [POLICE, 'RF/12345', false],
  [POLICE, '', 'Required'],
  [PASSPORT, 'K1234567X', false],
  [PASSPORT, 'K123-4567', 'Invalid ID number'],
  [{}, ' ', 'Required'],
])('%j with the number "%s": %s', (document, identificationId, error) => {
  expect(errorsOf({ identification: { ...document, identificationId } }).identification.identificationId).toBe(error);
});

test.each([
  ['MYS', '01000', false],
  ['MYS', '00999', 'Invalid zip code'],
  ['MYS', 'A1000', 'Invalid zip code'],
  ['Malaysia', 'A1000', false],
  ['GBR', 'N1 9GU', 'Invalid zip code'],
  ['GBR', '', 'Required'],
])('nationality %s with the postcode "%s": %s', (nationality, postCode, error) => {
  expect(errorsOf({ nationality, idAddress: { postCode } }).idAddress.postCode).toBe(error);
});

test.each([
  ['29/02/2000', true],
  ['29/02/1900', false],
  ['31/02/1990', false],
  ['01/13/1990', false],
  ['01/01/0099', false],
  ['01/01/90', false],
  ['01/01/2999', false],
])('the birth date %s passes: %s', (birthdate, passes) => {
  expect(errorsOf({ birthdate }).birthdate).toBe(!passes && 'Please enter valid birthdate (DD/MM/YYYY)');
});

test.each([
  ['03/25/1988', '25/03/1988'],
  ['25/03/1988', ''],
  ['unreadable', ''],
  [null, ''],
])('the scanned date %p opens as "%s"', async (birthdate, shown) => {
  const store = await appStore();
  store.dispatch(storePassportInfo({ customer: { birthdate }, identification: PASSPORT }));
  expect(formActivatePersonalInfoSelector(store.getState()).birthdate).toBe(shown);
});

test('without a document the form is empty, and the customer can type her nationality', async () => {
  const empty = formActivatePersonalInfoSelector((await appStore()).getState());
  expect(empty).toEqual({ identification: {}, birthdate: '', useAddressAsBilling: true });
  expect(editableFields(empty)).toEqual({ idNumber: false, nationality: true });
});

test.each<[IdentificationDocument, string | undefined, ReturnType<typeof editableFields>]>([
  [{ ...CARD, identificationId: '990101-01-1234' }, 'MYS', { idNumber: false, nationality: false }],
  [{ ...CARD, identificationId: '99O1O1-01-1234' }, 'MYS', { idNumber: true, nationality: false }],
  [{ ...PASSPORT, identificationId: 'K1234567X' }, undefined, { idNumber: false, nationality: true }],
  [{ ...PASSPORT, identificationId: 'K123-4567' }, 'GBR', { idNumber: true, nationality: false }],
])(
  'of %j with the nationality %s the customer can type what could not be read',
  (identification, nationality, fields) => {
    expect(editableFields({ identification, nationality, useAddressAsBilling: true })).toEqual(fields);
  },
);
