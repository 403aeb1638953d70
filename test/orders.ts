import { responseCache, velmora, VlmrLibrary, type OrderAnswer, type OrderItemDraft } from '@/platform';

import type { Control } from '../e2e/support/control';
import { namesOf } from './records';

/** Waits until an order has ended, and returns its final state. Fails if the platform refused the order. */
export async function endOf(sent: Promise<OrderAnswer>) {
  const answer = await sent;
  expect(answer).toMatchObject({ errorCodeList: [], status: 'VALIDATED' });
  for (let tries = 0; tries < 200; tries++) {
    // Empty the cache, which would return the first state for a second.
    responseCache.invalidate();
    const state = (await velmora.getProductOrderBySandBoxUuid(answer?.uuid ?? ''))?.state;
    if (state === 'COMPLETED' || state === 'FAILED') return state;
    await new Promise(resolve => setTimeout(resolve, 10));
  }
  throw new Error('The order never ended');
}

export const complete = async (sent: Promise<OrderAnswer>) => expect(await endOf(sent)).toBe('COMPLETED');

export const codesOf = async (sent: Promise<OrderAnswer>) => (await sent)?.errorCodeList;

export async function readLine(number: string) {
  const line = await velmora.getSubscriptionByLine(number);
  if (!line) throw new Error(`The customer has no line ${number}`);
  return { ...line, optionNames: namesOf(line.options).sort() };
}

/** Returns what an order for a line of the signed-in customer must name. */
export async function orderingFor(number: string) {
  const [customer, line] = await Promise.all([velmora.getCustomer(), readLine(number)]);
  const { ouid: subscriptionOuid, billingAccountOuid } = line;
  return { customerOuid: customer.ouid, billingAccountOuid, subscriptionOuid, taxExemptions: customer.taxExemption };
}

/** Returns offerings on sale by name. Options come with their group. */
export async function onSale(...names: string[]) {
  const options = VlmrLibrary.getOptionsAsSimpleArray((await velmora.getCatalog()).allOptions);
  const offerings = [...options, ...(await velmora.getUnformattedCatalog())];
  return names.map(name => VlmrLibrary.requireOffering(name, offerings));
}

export const walletAmount = async () => (await velmora.getCustomer()).wallet?.amount;

export const registeredCards = async () =>
  (await velmora.getCustomer()).paymentMeans.filter(
    ({ type, endDateTime }) => type === 'BRAINTREE' && !(endDateTime && endDateTime <= Date.now()),
  );

let cardsEntered = 0;

export async function registerCard() {
  const [{ ouid: customerOuid }, [current]] = await Promise.all([velmora.getCustomer(), registeredCards()]);
  const newPaymentMean = { type: 'BRAINTREE', braintreeNonce: `sample-card.${++cardsEntered}` };
  await complete(
    velmora.changePaymentMean({ customerOuid, currentPaymentMeanOuid: current?.ouid ?? 0, newPaymentMean }),
  );
}

/** Returns the items of the newest order, as the platform received them. */
export async function itemsSent(control: Control): Promise<OrderItemDraft[]> {
  const [newest] = await control.orders();
  const { productOrder, orderItems } = Object(newest?.order);
  return orderItems ?? productOrder.orderItems;
}

export const namesSent = async (control: Control) => (await itemsSent(control)).map(({ product }) => product.name);
