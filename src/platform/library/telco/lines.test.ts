import { anOffering, aProduct } from '@test/records';

import { daysToMillis, VlmrLibrary } from '..';
import type { Product } from '../../records';
import type { LineRecords } from './lines';

const NOON = Date.parse('2026-01-15T12:00+08:00');
beforeAll(() => jest.useFakeTimers({ now: NOON }));
afterAll(() => jest.useRealTimers());

const NUMBER = '0120000001';
const subscription = (fields: Partial<Product> = {}) =>
  aProduct('SPELVAR', { ouid: 'line', productRelationships: [], ...fields });
const numberProduct = aProduct('RZMSISDN', { resourceOuid: 'resource' });

const records: LineRecords = {
  offerings: [
    anOffering('SUBSCRIPTION', 'SPELVAR'),
    anOffering('PLAN', 'PPELVAR'),
    anOffering('BONUS', 'BZPROMO'),
    anOffering('RESOURCE', 'RZMSISDN', { resource: 'numbers' }),
    anOffering('RESOURCE', 'RZUNLISTED', { resource: 'unlisted' }),
  ],
  resourceSpecifications: [{ ouid: 'numbers', name: 'Msisdn' }],
  products: [subscription(), numberProduct],
  resources: [{ ouid: 'resource', resourceSerialNumber: NUMBER }],
};

const format = (products: Product[]) => {
  const lines = VlmrLibrary.getMsisdnsAndSubscriptions({ ...records, products });
  return VlmrLibrary.getSubscriptions(lines, records.offerings, products, [{ state: 'FAILED' }])[0];
};

it.each([
  ['{"alias":"My \\"own\\"","rank":0}', 'My "own"', 0],
  ['{"alias":"Mine"', '', 1],
  ['null', '', 1],
  ['"Mine"', '', 1],
  ['{"alias":7,"rank":"2"}', '', 2],
])('reads the stored entry %s', (stored, alias, rank) => {
  const customerPreference = { characteristics: { [NUMBER]: stored } };
  const lines = VlmrLibrary.getMsisdnsAndSubscriptions({ ...records, customerPreference });
  expect(lines).toMatchObject([{ msisdn: NUMBER, alias, rank }]);
});

it.each<[string, Partial<LineRecords>, null | undefined]>([
  ['no offering stands for numbers', { resourceSpecifications: [] }, undefined],
  ['the resource is unknown', { resources: [] }, null],
])('keeps a line without its number when %s', (_, damage, msisdn) => {
  const lines = VlmrLibrary.getMsisdnsAndSubscriptions({ ...records, ...damage });
  expect(lines.map(line => line.msisdn)).toEqual([msisdn]);
});

it("doesn't give a line without a number the state of someone else's order", () => {
  expect(format([subscription()])?.orderState).toBeUndefined();
});

it.each([
  ['shortly after midnight', Date.parse('2026-01-16T00:05+08:00'), 1],
  ['late today', Date.parse('2026-01-15T23:55+08:00'), 0],
  ['three days ago', NOON - daysToMillis(3), 3],
  ['never', null, null],
])('counts the calendar days to a renewal %s', (_, nextRenewalDate, daysLeft) => {
  expect(format([subscription({ nextRenewalDate })])?.daysLeft).toBe(daysLeft);
});

it.each([
  ['OFF', 99],
  ['PENDING_OFF', null],
])('tells the end of a line in the mode %s as %s', (MODE, terminationDateTime) => {
  const line = subscription({ endDateTime: 99, characteristics: { MODE } });
  expect(format([line])).toMatchObject({ renewalStatus: MODE, terminationDateTime });
});

it('forgets a promotion that has ended', () => {
  const promotion = (endDateTime: number) =>
    aProduct('BZPROMO', { endDateTime, characteristics: { DYN_PROMO_CODE: 'SUMMER' } });
  expect(format([subscription(), promotion(NOON + 1000)])?.promo).toEqual({ code: 'SUMMER' });
  expect(format([subscription(), promotion(NOON)])?.promo).toBeNull();
});

it.each([
  ['TERMINATED', 'ON', [aProduct('PPELVAR')], null],
  ['CREATED', 'ON', [], []],
  ['CREATED', 'OFF', [], null],
  ['ACTIVE', 'OFF', [], []],
])('decides by status %s, mode %s and plan whether a line has usage', (status, MODE, plans, expected) => {
  const products = [subscription({ status, characteristics: { MODE } }), numberProduct, ...plans];
  expect(VlmrLibrary.getUsages({ ...records, products, networkBuckets: [], msisdn: NUMBER })).toEqual(expected);
});
