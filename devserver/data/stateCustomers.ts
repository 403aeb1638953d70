// Customers with one line each. After the sign-in, the dashboard shows a different state of a line for each of them.
import type { ProductStatus } from '../records';
import { GB } from './offering';
import type { Person, Sample } from './sample';

/**
 * Months count from 0 in `Date.UTC`, so this is 3 March 1992, in line with the 920303 of the
 * document. No nationality is given, which makes `Sample` enter a tax exemption. `as const` keeps
 * 'card' from widening to a string, which `Person` would refuse.
 */
const checked = (name: string, gender: Person['gender'], digits: string) =>
  ({ name, gender, born: Date.UTC(1992, 2, 3), document: `920303-14-${digits}`, pays: 'card' }) as const;

/**
 * Returns the function for `holds`; no line is added until the sample calls it. The digit ends the
 * id, the number and the SIM: 1 gives 50701 and 0123456771. The customers below use 4 to 6 for
 * their own lines, so a new stopped line needs another digit.
 */
const stoppedLine = (digit: number, status: ProductStatus, reason: 'CUSTOMER' | 'AGENT') => (sample: Sample) =>
  sample.line(`5070${digit}`, `012345677${digit}`, {
    alias: '',
    renewal: '+12d',
    status,
    reason,
    sim: `89600000000000007${digit}`,
    products: ['PPELVAR', 'OZDATA20GB', 'OZVOICE_2_100'],
    left: [
      ['DATA_CREDIT', 14 * GB, 20 * GB],
      ['VOICE_CREDIT', 4800, 6000],
    ],
  });

export const stateCustomers: Person[] = [
  {
    ...checked('Jia', 'FEMALE', '1010'),
    goodFor: 'has suspended her only line',
    holds: stoppedLine(1, 'SUSPENDED', 'CUSTOMER'),
  },
  {
    ...checked('Kumar', 'MALE', '1111'),
    goodFor: 'an agent has suspended his line',
    holds: stoppedLine(2, 'SUSPENDED', 'AGENT'),
  },
  {
    ...checked('Lina', 'FEMALE', '1212'),
    goodFor: 'her line is being suspended',
    holds: stoppedLine(3, 'PENDING_SUSPENDED', 'CUSTOMER'),
  },
  {
    ...checked('Mei', 'FEMALE', '1314'),
    goodFor: 'her line is off and ends in 45 days',
    holds: sample =>
      sample.line('50704', '0123456774', {
        alias: '',
        mode: 'OFF',
        start: '-90d',
        end: '+45d',
        sim: '896000000000000074',
        products: [],
      }),
  },
  {
    ...checked('Nabil', 'MALE', '1415'),
    goodFor: 'his number is being ported in; no delivery',
    holds: sample =>
      sample.portIn('50705', {
        number: '0123456775',
        ported: '0169876543',
        uuid: '00000000-0000-4000-8000-000000000008',
      }),
  },
  {
    ...checked('Omar', 'MALE', '1515'),
    goodFor: 'has ordered a line; the SIM is on its way',
    holds(sample) {
      sample.line('50706', '0123456776', {
        status: 'CREATED',
        start: '-1d',
        products: ['PPELVAR', 'OZDATA40GB', 'OZVOICE_2_100'],
      });
      // The same offset as the start of the line, so the order and its parcel share one moment.
      sample.delivery('IN_TRANSIT', '-1d');
    },
  },
];
