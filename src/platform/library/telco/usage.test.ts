import { aBucket, aProduct } from '@test/records';

import { daysToMillis, VlmrLibrary, type UsageBucket } from '..';
import type { NetworkBucket, Product } from '../../records';
import { VlmrTelcoLibrary } from '.';

const NOW = Date.UTC(2026, 0, 15);
const inDays = (days: number) => NOW + daysToMillis(days);
beforeAll(() => jest.useFakeTimers({ now: NOW }));
afterAll(() => jest.useRealTimers());

const withData = (amount: string, fields: Partial<Product> = {}) =>
  aProduct('DATA', { characteristics: { DATA_CREDIT: amount }, ...fields });

describe('the maximum of an allowance', () => {
  it.each<[string, string, { options?: Product[]; topUps?: Product[]; bonuses?: Product[] }, number | string]>([
    ['adds options of any status', '100', { options: [withData('50', { status: 'TERMINATED' })] }, 150],
    [
      'adds running extras',
      '100',
      { topUps: [withData('10')], bonuses: [withData('5', { status: 'SUSPENDED' })] },
      115,
    ],
    ['leaves out a top-up that has ended', '100', { topUps: [withData('10', { status: 'TERMINATED' })] }, 100],
    ['leaves out roaming', '100', { topUps: [withData('10', { name: 'KORLH' })] }, 100],
    ['leaves out a pass', '100', { topUps: [withData('10', { realizingService: 'SACHET_DATA' })] }, 100],
    [
      'leaves out a one-time add-on',
      '100',
      { topUps: [withData('10', { realizingService: 'ADD_ON_ML_OT_DATA' })] },
      100,
    ],
    ['adds a hotspot booster', '100', { topUps: [withData('10', { realizingService: 'HOTSPOTDATA' })] }, 110],
    ['stays unlimited', 'UNL', { options: [withData('300')] }, 'UNL'],
    ['becomes the text of an option', '0', { options: [withData('infinity')] }, 'infinity'],
  ])('%s', (_, plan, others, expected) => {
    const [bucket] = VlmrLibrary.getCounters([], { plan: withData(plan), ...others }, [aBucket('DATA_CREDIT', 7)]);
    expect(bucket).toMatchObject({ currentValue: 7, maxValue: expected });
  });

  it("follows the app's rules only when asked through the app's library", () => {
    const line = { plan: withData('100'), topUps: [withData('10', { realizingService: 'SACHET_DATA' })] };
    const buckets = [aBucket('DATA_CREDIT', 7), aBucket('SACHET_DATA_CREDIT', 1)];
    const maxima = (counters: UsageBucket[]) => counters.map(bucket => bucket.maxValue);

    expect(maxima(VlmrTelcoLibrary.getCounters([], line, buckets))).toEqual([110]);
    expect(maxima(VlmrLibrary.getCounters([], line, buckets))).toEqual([100, '900']);
  });
});

describe("the network's buckets", () => {
  const packs = aBucket('ROAMING_G1_Activation', 2, { startDateTime: inDays(1), endDateTime: inDays(60) });
  const packCredit = (endDateTime: number) => aBucket('ROAMINGDATA_G1_CREDIT', 5, { endDateTime });
  const homePass = (value: number, days: number) =>
    aBucket('RLH_7Activation', value, { startDateTime: NOW, endDateTime: inDays(days) });

  it.each<[string, NetworkBucket[] | null, Partial<UsageBucket>[]]>([
    ['unknown: nothing is left', null, [{ label: 'DATA_CREDIT', currentValue: 0, maxValue: 100 }]],
    ['none', [], []],
    ['one that ends now', [aBucket('DATA_CREDIT', 1, { endDateTime: NOW })], []],
    [
      'two of one name',
      [aBucket('DATA_CREDIT', 1, { endDateTime: inDays(1) }), aBucket('DATA_CREDIT', 2, { endDateTime: inDays(2) })],
      [
        { currentValue: 1, endDateTime: inDays(1) },
        { currentValue: 2, endDateTime: inDays(2) },
      ],
    ],
    ['extra credit', [aBucket('EXTRA_CREDIT', 500)], [{ currentValue: 500, maxValue: 500, unitType: 'MONETARY' }]],
    ['fitting no rule', [aBucket('EXTRA_CREDIT', 0), aBucket('COUNTER', 1), aBucket('A_DATA_CREDIT_OLD', 1)], []],
    [
      'international, of every zone',
      [aBucket('IDDVOICED_CREDIT', 60), aBucket('IDDSMSC_CREDIT', 5), aBucket('IDDFAX_CREDIT', 1)],
      [{ unitType: null }, { unitType: 'NUMBER' }, { unitType: 'DURATION', maxValue: '900' }],
    ],
    [
      'roaming zones, waiting and running',
      [
        aBucket('ROAMING_ZONEA_DATA_CREDIT', 1, { status: 'CREATED' }),
        aBucket('ROAMINGZONEB_VOICE_CREDIT', 1, { status: 'ACTIVE' }),
        aBucket('ROAMING_DATA_CREDIT', 1),
      ],
      [
        { status: 'ROAMING', unitType: 'DURATION' },
        { status: 'PENDING_ROAMING', unitType: 'VOLUME' },
      ],
    ],
    [
      'a running pack',
      [packs, packCredit(inDays(3))],
      [{ status: 'ROAMING', currentValue: 5, totalRoamingPacks: 3, endDateTime: inDays(3), unitType: 'VOLUME' }],
    ],
    [
      'a waiting pack',
      [packs, packCredit(inDays(1))],
      [{ status: 'PENDING_ROAMING', totalRoamingPacks: 2, endDateTime: inDays(60) }],
    ],
    ['packs without credit', [packs], [{ label: 'ROAMING_G1_', status: 'PENDING_ROAMING', currentValue: 2 }]],
    ['no packs', [{ ...packs, value: 0 }], []],
    ['a pass of seven days, running', [homePass(1, 7)], [{ label: 'RLH_7', status: 'ROAMING' }]],
    ['a pass of seven days, waiting', [homePass(1, 30)], [{ label: 'RLH_7', status: 'PENDING_ROAMING' }]],
    ['a pass that is used up', [homePass(0, 7)], []],
  ])('%s', (_, buckets, expected) => {
    expect(VlmrLibrary.getCounters([], { plan: withData('100') }, buckets)).toMatchObject(expected);
  });
});
