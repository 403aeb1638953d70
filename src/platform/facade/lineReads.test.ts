import { withLocalPlatform } from '@test/localPlatform';
import { namesOf } from '@test/records';
import { signInAs } from '@test/signIn';

import { velmora, type UsageBucket } from '..';

const local = withLocalPlatform();

const GB = 1_048_576;

type Allowance = [label: string, left: number, of: UsageBucket['maxValue'], statusOrUnit: string | null | undefined];
type Line = [number: string | undefined, alias: string, status: string, price: number[], usage: Allowance[] | null];

const data = (left: number, of: number): Allowance => ['DATA_CREDIT', left * GB, of * GB, 'VOLUME'];
const calls = (left: number): Allowance => ['VOICE_CREDIT', left, 6000, 'DURATION'];

const everyKindOfPass: Allowance[] = [
  ['DATA_CREDIT', 54525952, 73400320, 'VOLUME'],
  ['FACEBOOK_DATA_CREDIT', 9437184, 10485760, 'VOLUME'],
  ['IDDVOICEA_CREDIT', 1200, '3600', 'DURATION'],
  ['OT_YOUTUBE_DATA_CREDIT', 4194304, '5242880', 'VOLUME'],
  ['REWARD_DATA_CREDIT', 1048576, '2097152', 'VOLUME'],
  ['RLH', 1, undefined, 'PENDING_ROAMING'],
  ['ROAMING_ZONEA_DATA_CREDIT', 1048576, '1048576', 'PENDING_ROAMING'],
  ['ROAMING_ZONEB_DATA_CREDIT', 3145728, '5242880', 'ROAMING'],
  ['SACHET_DATA_CREDIT', 157286400, '209715200', 'VOLUME'],
  ['SACHET_VOICE_CREDIT', 0, '0', 'DURATION'],
  ['SMS_CREDIT', 7, 10, 'NUMBER'],
  calls(4200),
];

const unlimited: Allowance[] = [
  ['HOTSPOT_DATA_CREDIT', 5242880, 6291456, 'VOLUME'],
  ['ROAMING_DATA_CREDIT', 2097152, 2097152, 'VOLUME'],
  ['UNL_DATA_CREDIT', -12582912, 'infinity', 'VOLUME'],
  calls(5000),
];

interface SampleCustomer {
  name: string;
  record: object;
  lines?: Line[];
  vouchers?: string[];
  deliveries?: string[];
}

const sampleCustomers: SampleCustomer[] = [
  {
    name: 'aina',
    record: {
      externalId: 'AINAX1001',
      fullName: 'Aina Contoh',
      wallet: { amount: 2550 },
      postCode: '50450',
      idAddress: { city: 'Kuala Lumpur' },
      contactNumber: '0123456700',
      identification: { identificationId: '900101-14-1234' },
    },
    lines: [
      ['0123456701', 'Mine', 'ACTIVE', [4100, 4346], everyKindOfPass],
      ['01123456702', '', 'ACTIVE', [4000, 4240], unlimited],
      ['0123456704', '', 'CREATED', [3000, 3180], null],
      ['0123456703', 'Tablet', 'SUSPENDED', [2000, 2120], [data(15, 20)]],
    ],
    vouchers: ['WELCOME5', 'HORSE2026', 'PLAN10', 'BIG100', 'GONE3', 'ONCE5', 'MINE5', 'LATE10'],
    deliveries: ['IN_TRANSIT STANDARD_DELIVERY'],
  },
  { name: 'ben', record: { externalId: 'BENXX1002', fullName: undefined, birthdate: undefined, contactEmail: null } },
  {
    name: 'chen',
    record: { brand: 'FZ', nationality: 'SGP', taxExemption: [], wallet: { amount: 0 } },
    lines: [
      ['0123456711', 'Satu', 'ACTIVE', [3500, 3710], [data(60, 65), calls(6000)]],
      ['0123456712', 'Dua', 'ACTIVE', [0, 0], []],
    ],
    vouchers: ['HORSE2026'],
  },
  { name: 'dina', record: { wallet: { amount: 850 }, billingAccounts: [] } },
  {
    name: 'emir',
    record: { identification: { characteristics: { status: 'INVALID' } } },
    lines: [
      ['0123456721', '', 'SUSPENDED', [3000, 3180], [data(30, 40)]],
      ['0123456722', '', 'CREATED', [3000, 3180], null],
    ],
  },
  {
    name: 'fara',
    record: { externalId: 'FARAX1006' },
    lines: ['Works', 'Fails', 'Slow', 'Refused', 'Unreadable'].map((alias, rank): Line => {
      return [`012345673${rank + 1}`, alias, 'ACTIVE', [2000, 2120], [data(10, 20)]];
    }),
    deliveries: [
      'COMPLETED STANDARD_DELIVERY',
      'IN_TRANSIT PREMIUM_DELIVERY',
      'CONFIRM_PICKING PREMIUM_DELIVERY',
      'CANCELLED DROPSHIP_DELIVERY',
      'EXPIRED STANDARD_DELIVERY',
    ],
  },
  {
    name: 'gita',
    record: { externalId: 'GITAX1007' },
    lines: [
      ['0123456741', '', 'CREATED', [3500, 3710], null],
      [undefined, '', 'CREATED', [0, 0], null],
    ],
    deliveries: ['COMPLETED STANDARD_DELIVERY'],
  },
  { name: 'hana', record: { externalId: 'HANAX1008' }, lines: [['0123456751', '', 'CREATED', [3000, 3180], null]] },
  {
    name: 'imran',
    record: { brand: 'FZ', wallet: { amount: 2000 } },
    lines: [
      ['0123456761', '', 'ACTIVE', [2500, 2650], [data(12, 20), calls(3000)]],
      ['0123456762', 'Bonus only', 'ACTIVE', [0, 0], [data(2, 5)]],
      ['0123456763', 'Old phone', 'SUSPENDED', [2000, 2120], [data(20, 20)]],
    ],
  },
];

async function readLines(): Promise<Line[]> {
  const subscriptions = await velmora.getSubscriptions();
  return Promise.all(
    subscriptions.map(async ({ line: { number, alias }, status, price }): Promise<Line> => {
      const buckets = number ? await velmora.getUsages(number) : null;
      const usage = buckets?.map((bucket): Allowance => {
        return [bucket.label, bucket.currentValue, bucket.maxValue, bucket.status ?? bucket.unitType];
      });
      return [number ?? undefined, alias, status, [price.dutyFreeAmount, price.taxIncludedAmount], usage ?? null];
    }),
  );
}

it.each(sampleCustomers)('reads $name', async ({ name, record, lines = [], vouchers = [], deliveries = [] }) => {
  await signInAs(name);

  expect(await velmora.getCustomer()).toMatchObject({ email: `${name}@example.com`, ...record });
  expect(await readLines()).toEqual(lines);
  expect((await velmora.fetchAvailableVouchers()).map(voucher => voucher.externalId)).toEqual(vouchers);
  const onTheirWay = await velmora.getResourceDeliveries();
  expect(onTheirWay.map(({ status, deliveryMethod }) => `${status} ${deliveryMethod.id}`)).toEqual(deliveries);
});

it('tells renewal, promotion, suspension and options of each line', async () => {
  await signInAs('aina');

  expect(await velmora.getSubscriptions()).toMatchObject([
    { ouid: '50001', billingAccountOuid: '30001', renewalStatus: 'ON', promo: null, terminationDateTime: null },
    { promo: { code: 'SUMMER' }, technicalCharacteristics: { TECH_BANDWIDTH: '3' } },
    {
      daysLeft: null,
      options: [
        { name: 'OZDATA_2_30GB', type: 'DATA' },
        { name: 'OZ5GT3', type: 'PASS_5G_DATA' },
        { name: 'OZVOICE_2_100', type: 'VOICE' },
      ],
    },
    { suspensionReason: 'CUSTOMER' },
  ]);
  expect(namesOf(await velmora.getSubscribedOccurrenceLimitedProducts('50002'))).toEqual(['BZPROMO']);
  expect(await velmora.getSubscribedOccurrenceLimitedProducts('50001')).toEqual([]);
});

it('finds the order of a line by the number that is being ported in', async () => {
  await signInAs('emir');

  expect(await velmora.getSubscriptions()).toMatchObject([
    { orderState: undefined, portability: null },
    { orderState: 'IN_PROGRESS', portability: { characteristics: { MSISDN: '0139876543' } } },
  ]);
});

it('shows the next plan only on the line that waits for it', async () => {
  await signInAs('aina');

  expect(await velmora.getNextPlan('50002')).toMatchObject({
    options: [
      { name: 'OZUPDATA6MBPS', type: 'DATA' },
      { name: 'OZUPVOICE_2_200', type: 'VOICE' },
    ],
    bonuses: [],
    planCharacteristics: { DATA: { value: '0' } },
    uuid: '00000000-0000-4000-8000-000000000005',
  });
  for (const ouid of ['50001', '50003', '50004']) expect(await velmora.getNextPlan(ouid)).toBeNull();
});

it("doesn't show a next plan that the platform hasn't accepted", async () => {
  const { sandBox } = await local.control.customer('aina@example.com');
  await local.control.answer({ path: '/sandBox', body: sandBox.map(held => ({ ...held, status: 'REFUSED' })) });
  await signInAs('aina');

  expect(await velmora.getNextPlan('50002')).toBeNull();
});

it("rejects all deliveries when one tracking record can't be read", async () => {
  await signInAs('fara');
  await local.control.answer({ path: '/resourceDeliveryEvent', status: 500 });

  await expect(velmora.getResourceDeliveries()).rejects.toMatchObject({ status: 500 });
});
