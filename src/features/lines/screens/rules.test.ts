import { t } from '@/i18n';

import type { DeliveryStatus } from '../state';
import { menuEntriesOf } from './LineSelector/menuEntries';
import { typedNumberProblem } from './LineTermination/typedNumber';
import { actionOf, addressLinesOf, stepsUpTo } from './OrderDetails/delivery';

test.each([
  ['inUse', false, ['suspendLostSIM']],
  ['lineOff', true, ['suspendLostSIM', 'orderReplacementSIM']],
  ['suspendedByCustomer', false, ['unsuspendSIM']],
  ['suspendedByAgent', false, ['contactUs']],
] as const)('the menu of a line that is %s (legacy customer: %s)', (line, customerIsLegacy, entries) => {
  expect(menuEntriesOf(line, customerIsLegacy)).toEqual(['rename', 'terminate', ...entries]);
});

test.each([
  ['0198765432', '0198765432', null],
  ['019-876-5432', '0198765432', null],
  ['011-2345-6702', '01123456702', null],
  ['0128765432', '0198765432', 'Dashboard.LineTermination.errorMsg'],
  ['0198765432', null, 'Dashboard.LineTermination.errorMsg'],
  ['+60 19 876 5432', '0198765432', null],
  ['+60 11 2345 6702', '01123456702', null],
  ['60198765432', '0198765432', null],
  ['019876543', '0198765432', 'error.validation.phoneNumberFormat'],
  ['+65 9876 5432', '0198765432', 'error.validation.phoneNumberFormat'],
  ['', '', 'error.validation.phoneNumber'],
] as const)('"%s" typed for the line %s', (typed, number, problem) => {
  expect(typedNumberProblem(typed, number)).toBe(problem ? t(problem) : false);
});

test.each<[DeliveryStatus, string[]]>([
  ['inPreparation', []],
  ['confirmPicking', ['confirmPicking']],
  ['shipped', ['confirmPicking', 'shipped']],
  ['delivered', ['confirmPicking', 'shipped', 'delivered']],
  ['cancelled', ['cancelled']],
  ['expired', ['expired']],
])('the timeline of a delivery that is %s', (status, later) => {
  expect(stepsUpTo(status)).toEqual(['inPreparation', ...later]);
});

const LINK = 'https://example.com/track';
const inUse = { canActivateSIM: true, hasLine: true, isReplacement: false };

test.each([
  ['delivered', LINK, { ...inUse, hasLine: false }, 'activate'],
  ['delivered', LINK, inUse, 'activate'],
  ['delivered', LINK, { ...inUse, isReplacement: true }, 'activateReplacement'],
  ['delivered', LINK, { ...inUse, isReplacement: true, hasLine: false }, 'activate'],
  ['delivered', LINK, { ...inUse, canActivateSIM: false }, 'activateReplacement'],
  ['delivered', LINK, { ...inUse, canActivateSIM: false, hasLine: false }, 'track'],
  ['delivered', null, { ...inUse, canActivateSIM: false, hasLine: false }, undefined],
  ['shipped', LINK, { ...inUse, isReplacement: true }, 'track'],
  ['shipped', null, inUse, undefined],
  ['shipped', 'javascript:alert(1)', inUse, undefined],
] as const)('a delivery that is %s, with the link %s and %j, offers %s', (status, trackingLink, given, action) => {
  expect(actionOf({ status, trackingLink }, given)).toBe(action);
});

test.each([
  [
    {
      houseNumber: '1',
      street1: 'Jalan Satu',
      street2: 'Taman',
      stateOrProvince: 'Johor',
      postCode: '80000',
      city: 'JB',
    },
    ['1,', 'Jalan Satu, Taman', 'Johor, 80000', 'JB'],
  ],
  [{ houseNumber: '', street1: 'Jalan Satu', street2: '', postCode: '80000' }, ['Jalan Satu', '80000']],
  [{ houseNumber: '1' }, ['1']],
])('an address has no comma for an empty part (%#)', (address, lines) => {
  expect(addressLinesOf(address)).toEqual(lines);
});
