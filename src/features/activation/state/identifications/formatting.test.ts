import { runInThisContext } from 'node:vm';

import { readScannedDate, writeTypedDate } from './birthdates';
import { formatCustomer, formatDocInformation, identificationTypeOf, type DocumentScanResult } from './formatting';

const card = (scan: DocumentScanResult) =>
  formatDocInformation({ idNumber: '990101011234', ...scan }, 'IDENTITY_CARD', 'photo');
const NO_PARTS = { street1: '', street2: '', postCode: '', city: '', stateOrProvince: '' };

beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(Date.UTC(2026, 5, 15)));
afterEach(() => jest.restoreAllMocks());

test.each([
  ['Malaysia - Id Card #1', 'IDENTITY_CARD'],
  ['Malaysia - Id Card #7', 'IDENTITY_CARD'],
  ['Malaysia - Police Card #1', 'IDENTITY_CARD'],
  ['Malaysia - ePassport', 'PASSPORT'],
  ['PASSPORT', 'PASSPORT'],
  ['Malaysia - Id Card #3', undefined],
  ['malaysia - id card #1', undefined],
  ['Malaysia - Driving License #1', undefined],
])('"%s" counts as %s', (documentType, type) => {
  expect(identificationTypeOf(documentType)).toBe(type);
});

test('an identity card gives the customer and the record of the document', () => {
  const address = { street1: 'A, B, ', street2: 'C', postCode: '12345', city: 'D', stateOrProvince: 'E' };
  const documentType = 'Malaysia - Id Card #2';
  expect(card({ documentType, sex: 'M', surnamesAndGivenNames: "JOSÉ <O'NEIL>", address: 'A^B^C^12345 D^E' })).toEqual({
    customer: {
      gender: 'MALE',
      fullName: 'JOSÉ ONEIL',
      birthdate: '01/01/1999',
      nationality: 'MYS',
      idAddress: address,
      billingAddress: address,
    },
    identification: {
      identificationId: '990101-01-1234',
      identificationType: 'IDENTITY_CARD',
      documentType,
      contentMediaType: 'image/jpg',
      contentBase64: 'photo',
    },
  });
});

test('a passport keeps its number, birth date and nationality, and may lack an address', () => {
  const scan = { idNumber: '123456789012', dateOfBirth: '03/25/1988', nationality: 'SGP', sex: 'm' };
  const { customer, identification } = formatDocInformation(scan, 'PASSPORT', 'photo');
  expect(identification.identificationId).toBe('123456789012');
  expect(customer).toMatchObject({ gender: 'FEMALE', birthdate: '03/25/1988', nationality: 'SGP', fullName: '' });
  expect([customer.idAddress, customer.billingAddress]).toEqual([{}, NO_PARTS]);
});

test.each([
  ['050203011234', '02/03/2005'],
  ['300101011234', '01/01/1930'],
  ['260615011234', '06/15/2026'],
  ['260616011234', '06/16/1926'],
  ['690101-01-1234', '01/01/1969'],
  ['990231011234', null],
  ['RF123456', null],
])('the number %s gives the birth date %s', (idNumber, birthdate) => {
  expect(card({ idNumber }).customer.birthdate).toBe(birthdate);
});

test.each([
  ['A^50450 KUALA LUMPUR', { street1: 'A', street2: '', city: 'KUALA LUMPUR', stateOrProvince: '50450 KUALA LUMPUR' }],
  ['A^B^KUALA LUMPUR 50450^WP', { street1: 'A, B', postCode: '50450', city: 'KUALA LUMPUR', stateOrProvince: 'WP' }],
  ['A^B^C^D^50450 KL^WP', { street1: 'A, B, ', street2: 'C, D' }],
  ['LOT 14532^B^43000 KAJANG^C', { street1: 'LOT 14532, B', postCode: '43000', city: 'KAJANG', stateOrProvince: 'C' }],
  ['A^B^1234 KL', NO_PARTS],
])('the address %s', (address, parts) => {
  expect(card({ address }).customer.idAddress).toMatchObject(parts);
});

test('a scan without the required number fails', () => {
  expect(() => formatDocInformation({ dateOfBirth: '01/01/1990' }, 'IDENTITY_CARD', '')).toThrow();
  expect(() => formatDocInformation({}, 'PASSPORT', '')).toThrow();
  expect(formatDocInformation({ dateOfBirth: '01/01/1990' }, 'PASSPORT', '').identification.identificationId).toBe('');
});

test.each([
  [' malaysian ', 'MYS'],
  ['my', 'MYS'],
  ['Singapore', 'Singapore'],
  [null, null],
])('the nationality %p is stored as %p', (nationality, stored) => {
  expect(formatCustomer({ nationality })).toEqual({ nationality: stored, birthdate: '' });
});

test.each(['America/Los_Angeles', 'Asia/Kuala_Lumpur'])('a birth date keeps its day through the form in %s', zone => {
  // Jest hands a test a copy of the environment, which the clock doesn't read.
  const environment: NodeJS.ProcessEnv = runInThisContext('process.env');
  const { TZ } = environment;
  environment.TZ = zone;
  try {
    expect(new Date(0).getTimezoneOffset()).not.toBe(0);
    const shown = writeTypedDate(readScannedDate('03/01/1988') ?? NaN);
    expect([shown, formatCustomer({ birthdate: shown }).birthdate]).toEqual(['01/03/1988', Date.UTC(1988, 2, 1)]);
  } finally {
    if (TZ === undefined) delete environment.TZ;
    else environment.TZ = TZ;
  }
});
