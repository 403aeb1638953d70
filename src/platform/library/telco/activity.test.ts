/*
 * Checks the readers of an account's activity through `VlmrLibrary`: timeline entries, orders,
 * referral bonuses and deliveries. The records are small, and several contain an entry that has to
 * be skipped, so the expected results show what is left out as well as what is kept.
 */
import { anOffering, aPrice, aProduct } from '@test/records';

import { VlmrLibrary } from '..';

const entry = { ouid: 'N1', type: 'TOPUP_OK', dateTimeCreate: 1 };

it('gathers the credits of a notification, and survives one without parameters', () => {
  // The second entry has no parameters at all and must still come out with an empty object.
  const timeline = [{ ...entry, parameters: { DATA_CREDIT: '1048576', amount: '500' } }, entry];
  expect(VlmrLibrary.formattedTimeline(timeline).map(({ parameters }) => parameters)).toEqual([
    { credit: [{ type: 'DATA', unit: 'VOLUME', value: '1048576' }], amount: '500' },
    {},
  ]);
  expect(VlmrLibrary.getTimelineDetail('N1', timeline, [])).toEqual([]);
});

it("names only the options without credits as a notification's detail", () => {
  const offerings = [
    anOffering('OPTION', 'OZSERVICE'),
    anOffering('OPTION', 'OZDATA', { characteristics: { DATA_CREDIT: '1' } }),
    anOffering('ACT', 'AZSIMSWAP'),
  ];
  // Only OZSERVICE is left: OZDATA gives credits, AZSIMSWAP is not an option, and GONE is not in
  // the catalogue.
  const orderItems = ['OZDATA', 'OZSERVICE', 'AZSIMSWAP', 'GONE'].map(productOfferingOuid => ({ productOfferingOuid }));
  const timeline = [{ ...entry, parameters: { order: { orderItems } } }];
  expect(VlmrLibrary.getTimelineDetail('N1', timeline, offerings)).toEqual(['OZSERVICE']);
  expect(VlmrLibrary.getTimelineDetail('N2', timeline, offerings)).toEqual([]);
});

it('sums up a pending top-up and finds its line, with the same result at each read', () => {
  const item = (cents: number, DATA_CREDIT: string) => ({
    product: aProduct('TZDATA', { characteristics: { DATA_CREDIT }, productPrices: [{ price: aPrice(cents) }] }),
  });
  // The prices add up to 800, but of the two data credits only the larger is kept. The amounts are
  // chosen so that comparing them as texts would wrongly prefer "2048" to "10240".
  const orders = [{ category: 'TOPUP', orderItems: [item(500, '10240'), item(300, '2048')] }];
  const resources = [
    { ouid: 'sim', resourceSerialNumber: '8960', resourceSpecificationOuid: 'sims' },
    { ouid: 'number', resourceSerialNumber: '0120000001', resourceSpecificationOuid: 'numbers' },
  ];
  // Both products have a resource, but only the specification of the second is named Msisdn, so
  // the SIM's serial number must not appear as the phone line.
  const products = resources.map(({ ouid }) => aProduct(ouid, { resourceOuid: ouid }));
  const read = () => VlmrLibrary.formatOrders(orders, resources, products, [{ ouid: 'numbers', name: 'Msisdn' }]);

  // The first result is dropped on purpose. If reading changed the order or the shared zero
  // amounts, the second read would give 1600.
  read();
  expect(read()).toMatchObject([
    {
      amount: { dutyFreeAmount: 800, taxIncludedAmount: 800 },
      credit: [{ type: 'DATA', unit: 'VOLUME', value: '10240' }],
      phoneLine: '0120000001',
    },
  ]);
});

// BGODCHILD is absent because a discount takes the godchild's reward from BMGM itself. The data
// credit of BGODFATHER must be ignored.
it('reads a negative price of the referral as a discount without credits', () => {
  const offerings = [
    anOffering('BONUS', 'BMGM', { price: -500 }),
    anOffering('BONUS', 'BGODFATHER', { price: 300, characteristics: { DATA_CREDIT: '1' } }),
  ];
  expect(VlmrLibrary.getReferralBonuses(offerings)).toEqual({
    isDiscount: true,
    godchild: { price: 500, credits: {} },
    godfather: { price: 300, credits: {} },
  });
  // Without BMGM there is no referral programme, even though BGODFATHER is still offered.
  expect(VlmrLibrary.getReferralBonuses(offerings.slice(1))).toBeNull();
});

it("tracks a delivery by its newest event, and uses the item's code if there is no delivery type", () => {
  const delivery = { ouid: '1', deliveryId: 'D1', status: 'IN_TRANSIT', deliveryItemCode: 'SIM_PREMIUM' };
  // The newest event is neither first nor last, so taking either end of the list fails. The list
  // is frozen below, which makes sorting it in place throw an error.
  const events = [1, 3, 2].map(time => ({ dateTimeCreate: time, characteristics: { TRACKING: `link ${time}` } }));
  expect(VlmrLibrary.formatResourceDelivery(delivery, Object.freeze(events))).toMatchObject({
    trackingLink: 'link 3',
    deliveryMethod: { id: 'PREMIUM_DELIVERY' },
  });
});
