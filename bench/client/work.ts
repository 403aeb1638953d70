// The work that is measured. It runs in Node and in a browser, so it imports only the library and the price list.
import { offeringsOnSale, resourceKinds } from '../../devserver/data/catalogue';
import { VlmrLibrary, type PaymentGroup } from '../../src/platform/library';
import type { Product, ProductOffering } from '../../src/platform/records';

const sample: readonly ProductOffering[] = offeringsOnSale;
const plan = VlmrLibrary.requireOffering('PPELVAR', sample);

/**
 * Copies the sample, except for the plan. The relationships of a copy stay inside it, or the data would grow with the
 * square of the copies.
 */
function copyOfSample(serial: number): ProductOffering[] {
  const ouidInCopy = (ouid: string) => (ouid === plan.ouid ? ouid : `${ouid}-${serial}`);
  return sample
    .filter(offering => offering !== plan)
    .map(({ productSpecification: specification, ...offering }) => ({
      ...offering,
      ouid: ouidInCopy(offering.ouid),
      name: `${offering.name}_${serial}`,
      productSpecification: {
        ...specification,
        relationships: specification.relationships?.map(({ type, productSpecOuid }) => ({
          type,
          productSpecOuid: ouidInCopy(productSpecOuid),
        })),
      },
    }));
}

/** The original sample comes last, where a search from the start takes longest. */
export const priceList = (times: number): ProductOffering[] => [
  ...Array.from({ length: times - 1 }, (_, serial) => copyOfSample(serial)).flat(),
  ...sample,
];

const productOf = (name: string): Product => ({
  ouid: name,
  name,
  productOfferingOuid: VlmrLibrary.requireOffering(name, sample).ouid,
  billingAccountOuid: 'account',
  status: 'ACTIVE',
  productRelationships: [{ type: 'PARENT', targetProductOuid: 'SPELVAR' }],
});

const RENEWAL = ['PPELVAR', 'OZDATA40GB', 'OZVOICE_2_100', 'OZSMS10'];
const line = { alias: '', rank: 0, subscription: productOf('SPELVAR') };
const products = [...RENEWAL, 'TZDATA_5GB'].map(productOf);

/** Works out the groups, the available options and the top-ups of a line. */
export function formatPriceList(list: readonly ProductOffering[]) {
  // Copies the list, as after a new read, so that the time includes building its indexes.
  const offerings = [...list];
  const { allOptions } = VlmrLibrary.formatCatalog(offerings, resourceKinds);
  const offer = VlmrLibrary.getMsisdnOfferFromMsisdnAndSubscription(line, offerings, products);
  return {
    options: VlmrLibrary.formatOptions(VlmrLibrary.getAllowedOptions(plan, allOptions)),
    topUps: VlmrLibrary.getFormattedAllowedTopUps(offer, offerings),
  };
}

/** Builds a change of plan to three options, with a voucher, from an unprepared price list. */
export function buildChangeOfPlan(list: readonly ProductOffering[]) {
  const catalog = VlmrLibrary.formatCatalog(list, resourceKinds);
  const place = { customerOuid: 'customer', billingAccountOuid: 'account', targetProductOuid: 'SPELVAR' };
  const options = RENEWAL.slice(1).map(name => VlmrLibrary.requireOffering(name, sample));
  const order = VlmrLibrary.initNotifyingOrder('CHANGEPLAN', place);
  VlmrLibrary.buildChangePlanOrder(order, catalog, place, { options });
  VlmrLibrary.addVoucherToProductOrder(order, catalog, place, { voucher: { externalId: 'WELCOME5' } });
  return JSON.stringify(order);
}

/** Makes payments in no order of date. Every fourth one is a renewal. */
export function history(length: number): PaymentGroup {
  const payments = Array.from({ length }, (_, serial) => ({
    transactionId: `T-${serial}`,
    date: (serial * 7919) % length,
    names: serial % 4 === 0 ? RENEWAL : ['TZDATA_5GB'],
  }));
  return {
    paymentRequests: payments.map(({ transactionId, date }) => ({
      ouid: transactionId,
      transactionId,
      dateRequest: date,
      status: 'DONE',
      amount: 1200,
    })),
    balances: payments.map(({ transactionId, date }) => ({ transactionId, startDateTime: date })),
    charges: payments.flatMap(({ transactionId, names }) =>
      names.map(name => ({ transactionId, productSpecificationsRef: [{ name }], taxIncludedAmount: 1200 })),
    ),
  };
}

export const formatHistory = (payments: PaymentGroup, list: readonly ProductOffering[]) =>
  VlmrLibrary.getFormattedPayments(payments, [...list]);

/** Returns how many milliseconds the sample's price list and three months of payments take. */
export function timeOfSample() {
  const payments = history(37);
  const start = performance.now();
  formatPriceList(sample);
  formatHistory(payments, sample);
  return performance.now() - start;
}
