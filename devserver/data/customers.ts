// All people, numbers and cards are invented.
import type { Customer } from '../records';
import { aina } from './aina';
import { GB } from './offering';
import { loginOf, Sample, type Person } from './sample';
import { stateCustomers } from './stateCustomers';

const ben: Person = { name: 'Ben', goodFor: 'an account and nothing else', gender: 'MALE', born: '-0d' };

const chen: Person = {
  name: 'Chen',
  goodFor: 'Singaporean, reads Malay, pays tax, has no card; one line paid ahead, one off',
  gender: 'MALE',
  born: Date.UTC(1991, 0, 1),
  document: 'K1234567',
  nationality: 'SGP',
  brand: 'FZ',
  language: 'ms',
  loyalty: { ADDON_STAMPS_LOYALTY: 10, RLH_STAMPS_LOYALTY: 10 },
  holds(sample) {
    sample.line('50101', '0123456711', {
      alias: 'Satu',
      // In "dev" the app counts one day of a validity as fifteen, so an older line would be past its first cycle.
      start: '-1d',
      renewal: '+12d',
      sim: '896000000000000011',
      products: [
        'PPELVAR',
        'OZDATA40GB',
        'OZ5GT3',
        'OZVOICE_2_100',
        'UPFRONT_PAYMENT',
        [
          'UPFRONT_ADJUST_RENEW',
          { characteristics: { MAX_OCCURRENCE_NUMBER: '3', CURRENT_OCCURRENCE_NUMBER: '1', DISCOUNT: '10' } },
        ],
        'UPFRONT_DISCOUNT_90DAYS',
      ],
      left: [
        ['DATA_CREDIT', 60 * GB, 65 * GB],
        ['VOICE_CREDIT', 6000, 6000],
      ],
    });
    sample.line('50102', '0123456712', { alias: 'Dua', mode: 'OFF', start: '-90d', end: '+45d', products: [] });
    sample.voucher('HORSE2026', 800, 'RM8 off');
  },
};

const dina: Person = {
  name: 'Dina',
  goodFor: 'checked, with a card, but no line yet',
  gender: 'FEMALE',
  born: Date.UTC(1994, 0, 1),
  document: '940101-14-4321',
  pays: 'card',
  wallet: 850,
};

const emir: Person = {
  name: 'Emir',
  goodFor: 'his identity document was refused',
  gender: 'MALE',
  born: Date.UTC(1995, 0, 1),
  document: '950101-14-5555',
  documentStatus: 'INVALID',
  pays: 'card',
  holds(sample) {
    sample.line('50201', '0123456721', {
      alias: '',
      renewal: '+8d',
      status: 'SUSPENDED',
      reason: 'AGENT',
      products: ['PPELVAR', 'OZDATA40GB'],
      left: [['DATA_CREDIT', 30 * GB, 40 * GB]],
    });
    sample.portIn('50202', {
      number: '0123456722',
      ported: '0139876543',
      uuid: '00000000-0000-4000-8000-000000000006',
    });
  },
};

const fara: Person = {
  name: 'Fara',
  goodFor: 'five lines whose orders work, fail, are slow…; the promotion sheet',
  gender: 'FEMALE',
  born: Date.UTC(1996, 0, 1),
  document: '960101-14-6666',
  checked: '-0d',
  pays: 'card',
  seesPromotion: true,
  holds(sample) {
    ['Works', 'Fails', 'Slow', 'Refused', 'Unreadable'].forEach((alias, index) =>
      sample.line(`5030${index + 1}`, `012345673${index + 1}`, {
        alias,
        renewal: '+9d',
        sim: `89600000000000003${index + 1}`,
        products: ['PPELVAR', 'OZDATA20GB'],
        left: [['DATA_CREDIT', 10 * GB, 20 * GB]],
      }),
    );
    sample.delivery('COMPLETED', '-1d');
    sample.delivery('IN_TRANSIT', '-2d', 'P');
    sample.delivery('CONFIRM_PICKING', '-3d', 'PL');
    sample.delivery('CANCELLED', '-4d', 'D');
    sample.delivery('EXPIRED', '-5d');
  },
};

const gita: Person = {
  name: 'Gita',
  goodFor: 'her SIM has arrived and waits to be activated',
  gender: 'FEMALE',
  born: Date.UTC(1997, 0, 1),
  document: '970101-14-7777',
  pays: 'card',
  holds(sample) {
    sample.line('50401', '0123456741', {
      status: 'CREATED',
      start: '-4d',
      products: ['PPELVAR', 'OZDATA40GB', 'OZVOICE_2_100'],
    });
    sample.line('50402', null, { status: 'CREATED', start: '-4d', products: [] });
    sample.delivery('COMPLETED', '-3d');
  },
};

const hana: Person = {
  name: 'Hana',
  goodFor: 'is bringing her number along',
  gender: 'FEMALE',
  born: Date.UTC(1998, 0, 1),
  document: '980101-14-8888',
  pays: 'card',
  holds: sample =>
    sample.portIn('50501', {
      number: '0123456751',
      ported: '0149876543',
      uuid: '00000000-0000-4000-8000-000000000007',
    }),
};

const imran: Person = {
  name: 'Imran',
  goodFor: 'birthday this month, points, stamps, PayPal',
  gender: 'MALE',
  // Today is his birthday. A 29 February comes back only after a multiple of four years.
  born: '-28y',
  document: '960615-14-9999',
  brand: 'FZ',
  pays: 'paypal',
  wallet: 2000,
  loyalty: { MYR_LOYALTY: 300, ADDON_STAMPS_LOYALTY: 23, RLH2_STAMPS_LOYALTY: 7 },
  holds(sample) {
    sample.line('50601', '0123456761', {
      alias: '',
      renewal: '+15d',
      sim: '896000000000000061',
      products: ['PPELVAR', 'OZDATA20GB', 'OZVOICE_2_100'],
      left: [
        ['DATA_CREDIT', 12 * GB, 20 * GB],
        ['VOICE_CREDIT', 3000, 6000],
      ],
    });
    sample.line('50602', '0123456762', {
      alias: 'Bonus only',
      renewal: '+15d',
      sim: '896000000000000062',
      products: ['PPELVAR', 'BZACTIVATION'],
      left: [['DATA_CREDIT', 2 * GB, 5 * GB]],
    });
    sample.line('50603', '0123456763', {
      alias: 'Old phone',
      renewal: '+3d',
      status: 'SUSPENDED',
      reason: 'AGENT',
      sim: '896000000000000063',
      products: ['PPELVAR', 'OZDATA20GB'],
      left: [['DATA_CREDIT', 20 * GB, 20 * GB]],
    });
  },
};

// A customer's place in this list is part of the password and of every identifier: add new ones at the end.
const people = [aina, ben, chen, dina, emir, fara, gita, hana, imran, ...stateCustomers];

export const sampleLogins = people.map((person, index) => ({ ...loginOf(person, index + 1), goodFor: person.goodFor }));

/** Makes new records at each call, with dates counted from now. */
export function sampleCustomers(origin: string): Customer[] {
  const now = Date.now();
  return people.map((person, index) => new Sample(person, { serial: index + 1, now, origin }).customer);
}
