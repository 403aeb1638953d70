import { FormatService } from '.';

test.each([
  ['012 345 6789', true, '1', '+60 12 345 6789'],
  ['011 2345 6789', false, '1', '0 11 2345 6789'],
  ['0123456789', false, '2', '012-345 6789'],
  ['01123456789', false, '2', '011-2345 6789'],
  ['0123456789', false, undefined, '012-345-6789'],
  ['011234567890', false, undefined, '011-2345-67890'],
  ['012', false, undefined, '012'],
  ['0123', false, undefined, '012-3'],
  ['012345', false, undefined, '012-345'],
  ['012345', true, '1', '+6012345'],
  ['0123456', false, undefined, '0123456'],
  ['012345678', false, '2', '012345678'],
  ['none', true, '1', '+6'],
  ['', true, '1', ''],
] as const)('phone number %j, prefix %s, style %s', (number, withPrefix, style, text) => {
  expect(FormatService.formatPhone(number, withPrefix, style)).toBe(text);
});

test.each([
  [10, '10.00'],
  [10.12, '10.10'],
  [10.13, '10.15'],
  [10.17, '10.15'],
  ['10.18', '10.20'],
  [8.2, '8.20'],
  [9.98, '10.00'],
  [1.025, '1.05'],
  ['0', '0.00'],
  [0, 0],
])('%j on the 5-sen grid', (amount, rounded) => expect(FormatService.roundedAmount(amount)).toBe(rounded));

test.each([
  [12.5, 1250],
  ['8.2', 820],
  [1.005, 101],
])('%j in cents', (amount, cents) => expect(FormatService.formatCentsToUnit(amount)).toBe(cents));

test.each([
  ['formatBirthdate', '12', '12'],
  ['formatBirthdate', '120', '12/0'],
  ['formatBirthdate', '1203199', '12/03/199'],
  ['formatBirthdate', '12/03/1990', '12/03/1990'],
  ['formatMaskedNRIC', '900312145678', 'XXXXXX-14-5678'],
  ['formatMaskedNRIC', '900312-14-5678', 'XXXXXXXXXXXXXX'],
  ['formatMaskedCardNo', '411111******1111', '4111-11**-****-1111'],
  ['formatLoyaltyPoints', '1234567', '1,234,567'],
  ['formatLoyaltyPoints', '999', '999'],
  ['removeSpecialCharacters', "José O'Neil-2 @", 'José ONeil2 '],
  ['formatNonPrintableCharacter', '\u200Baina@example.com\n', 'aina@example.com'],
  ['formatRewardAddOn', 'KO1GBKO', 'OZ1GBKO'],
  ['formatRewardAddOn', 'KORLH1', 'KORLH1'],
  ['formatDisplayName', 'Aina binti Contoh', 'Aina'],
  ['formatDisplayName', 'Ravi A/L Kumar BIN Ali', 'Ravi A/L Kumar'],
  ['formatDisplayName', 'Robin Binder Montgomery-Smith', 'Robin Binder Montgomery-S'],
] as const)('%s of %j', (operation, value, text) => expect(FormatService[operation](value)).toBe(text));

test.each([
  ['formatPhone', '', '', ''],
  ['formatMNPPhone', '', '', ''],
  ['formatBirthdate', '', undefined, ''],
  ['formatCentsToUnit', 0, 0, 0],
  ['roundedAmount', 0, 0, '0.00'],
  ['removeSpecialCharacters', '', '', ''],
  ['formatRewardAddOn', '', '', '陈美玲'],
  ['formatNonPrintableCharacter', '', undefined, ''],
  ['formatMaskedNRIC', '', '', 'XXX'],
  ['formatMaskedCardNo', '', '', '陈美玲'],
  ['formatDisplayName', null, null, '陈美玲'],
  ['formatLoyaltyPoints', '0', '0', '0'],
] as const)('%s of an empty text, of none, and of a foreign script', (operation, ...results) => {
  expect(['', undefined, '陈美玲'].map(value => FormatService[operation](value))).toEqual(results);
});

test('a cut never halves a character', () => {
  expect(['', undefined, '𠮷田美玲'].map(text => FormatService.formatMaxCharacter(1, text))).toEqual(['', '', '𠮷']);
});
