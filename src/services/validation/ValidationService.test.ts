import { t, type TextKey, type TextValues } from '@/i18n';

import { ValidationService } from './ValidationService';

type Key = TextKey extends infer Each ? (Each extends `error.validation.${infer Name}` ? Name : never) : never;
type Row = [value: string | undefined, message: Key | false, values?: TextValues];

const letters = (count: number) => 'a'.repeat(count);
const bounds = { currency: 'RM', minAmount: 5, maxAmount: 200 };

const tables: [Exclude<keyof typeof ValidationService, 'prototype'>, Row[]][] = [
  [
    'validatePresence',
    [
      [undefined, 'required'],
      ['  ', 'required'],
      ['0', false],
    ],
  ],
  [
    'validateEmail',
    [
      ['', 'email'],
      ['aina@example', 'email'],
      ['ai na@example.com', 'email'],
      ['aina@@example.com', 'email'],
      ['zoé@example.com', 'email'],
      ['aina@example..com', 'email'],
      ["a.o'neil+sim@mail.example.my", false],
    ],
  ],
  [
    'validateCode',
    [
      ['12345', 'code'],
      ['1234567', 'code'],
      ['12.456', 'code'],
      ['012345', false],
    ],
  ],
  [
    'validateName',
    [
      ['', 'name'],
      [letters(100), false],
      [`×${letters(100)}`, 'maxLength', { length: 100 }],
      ['A×', 'noSpecialCharacters'],
      ['A÷', 'noSpecialCharacters'],
      ['Anne-Lise', 'noSpecialCharacters'],
      ["Zoé d'Souza @ Mei 2", false],
    ],
  ],
  [
    'validatePhoneNumber',
    [
      ['--', 'phoneNumber'],
      ['012-345-6789', false],
      ['0113456789', 'phoneNumberFormat'],
      ['01134567890', false],
      ['01234567890', 'phoneNumberFormat'],
      ['60123456789', 'phoneNumberFormat'],
    ],
  ],
  [
    'validateMalaysianPostCode',
    [
      [undefined, 'postCode'],
      ['00999', 'postCode'],
      ['01000', false],
      ['1000', 'postCode'],
      ['99990', false],
      ['99991', 'postCode'],
      ['1e+04', 'postCode'],
    ],
  ],
  [
    'validatePostCode',
    [
      ['', 'required'],
      ['SW1A 1AA', 'postCode'],
      ['SW1A1aa', false],
    ],
  ],
  [
    'validateAddressField',
    [
      ['', 'required'],
      ['No. 1-2, Jln A/B (C) & D', false],
      ['Unit #4', 'noSpecialCharacters'],
      [letters(300), false],
    ],
  ],
  [
    'validateBillingAndIdAddressField',
    [
      [letters(100), false],
      [letters(101), 'maxLength', { length: 100 }],
      [`#${letters(100)}`, 'noSpecialCharacters'],
    ],
  ],
  [
    'validateDeliveryStateOrProvince',
    [
      ['', 'required'],
      [`#${letters(50)}`, 'maxLength', { length: 50 }],
      ['Johor!', 'noSpecialCharacters'],
      ['W.P. Labuan', false],
    ],
  ],
  [
    'validateMalaysianId',
    [
      [undefined, 'idNumber'],
      ['900101-14-5678', false],
      ['900101145678', 'idNumber'],
      ['900101-14-56789', 'idNumber'],
    ],
  ],
  [
    'validatePassport',
    [
      ['', 'idNumber'],
      ['A-123', 'idNumber'],
      ['A123b', false],
    ],
  ],
  [
    'validateBirthdate',
    [
      ['', 'required'],
      ['1/2/1990', 'birthdate'],
      ['01/02/1990', false],
    ],
  ],
  [
    'validateSIMNumber',
    [
      ['', 'required'],
      ['8'.repeat(17), 'length', { length: 18 }],
      ['8'.repeat(18), false],
      ['8'.repeat(19), 'length', { length: 18 }],
      ['8960 0000 0050 001', 'length', { length: 18 }],
    ],
  ],
  [
    'validatePreferredNumbers',
    [
      [undefined, false],
      ['12', 'preferredNumbers'],
      ['012', false],
      ['1234', false],
      ['12345', 'preferredNumbers'],
      ['1.5', 'preferredNumbers'],
    ],
  ],
  [
    'validateAddMoney',
    [
      ['', 'required'],
      ['ten', 'numberOnly'],
      ['4.999', 'creditWalletInvalidAmount', bounds],
      ['5', false],
      ['12.5', false],
      ['12.345', 'twoDecimal'],
      ['200', false],
      ['200.01', 'creditWalletInvalidAmount', bounds],
    ],
  ],
  [
    'validatePromotionCode',
    [
      ['', 'promotionCode'],
      ['RAYA', false],
    ],
  ],
  [
    'validateAlias',
    [
      [undefined, false],
      [letters(25), false],
      [letters(26), 'renameLine', { length: 25 }],
    ],
  ],
];

describe.each(tables)('%s', (name, rows) => {
  const validate = ValidationService[name];
  test.each(rows.map(([value, message, values]) => ({ value, message, values })))(
    '$value: $message',
    ({ value, message, values }) => expect(validate(value)).toBe(message && t(`error.validation.${message}`, values)),
  );
});

test('the options of an address field win over its defaults', () => {
  expect(ValidationService.validateBillingAndIdAddressField('', { presenceNotRequired: true })).toBe(false);
  expect(ValidationService.validateBillingAndIdAddressField(letters(31), { maxLength: 30 })).toContain('30');
});
