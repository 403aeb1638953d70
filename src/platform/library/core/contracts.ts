// Agreements, and which orders, deliveries and resources belong to which line.

import { platformNow } from '../../clock';
import type {
  Agreement,
  AgreementItem,
  AgreementSpecification,
  BillingAccount,
  OfferingTerm,
  OrderableOffering,
  Ouid,
  Product,
  ProductOrder,
  Resource,
  ResourceDelivery,
  SandBoxRecord,
} from '../../records';
import { findByOuid, groupBy, mapValues } from '../collections';
import { hasEnded } from '../dates';
import { serviceOf } from '../offering';
import { productsOf } from '../product';
import { getParentOuid, isProductParent } from './products';
import type { AccountHoldings, BillingAccountContract } from './types';

/**
 * The terms that an agreement includes, by a part of its name. The first match counts, and without one it includes all
 * terms.
 */
const ALLOWED_TERMS = [
  { marker: 'PROLONGED_PRODUCT_TERMS', names: ['COMMITMENT', 'PRICE_GUARANTEE'] },
  { marker: 'INITIAL_PRODUCT_TERMS', names: ['INITIAL_COMMITMENT', 'INITIAL_PRICE_GUARANTEE'] },
  { marker: 'CONTINUOUS_PRODUCT_TERMS', names: ['TERMINATION_NOTICE_TIME'] },
];

/**
 * Turns each specification into one agreement in progress, whose items are the terms of the
 * offerings that it covers. A specification that no offering fits still gives an agreement, with
 * an empty list of items.
 */
export function instanciateAgreements(
  agreementSpecifications: readonly AgreementSpecification[],
  offerings: readonly OrderableOffering[],
): Agreement[] {
  // Read once, so that all agreements carry the same dates and ended terms are judged at that same
  // instant.
  const now = platformNow();
  return agreementSpecifications.map(specification => {
    // For example, a name that contains "INITIAL_PRODUCT_TERMS" lets INITIAL_COMMITMENT through
    // but not COMMITMENT. Undefined means no restriction, which is why the filter below tests
    // `!allowed` first.
    const allowed = ALLOWED_TERMS.find(({ marker }) => specification.name.includes(marker))?.names;
    // Only the product number is compared here, while
    // getAgreementSpecificationsForProductOfferings also accepts the service of an offering.
    const agreementItems = offerings
      .filter(offering => offering.productSpecification.productNumber === specification.serviceCategory)
      .flatMap(offering =>
        (offering.productOfferingTerms ?? [])
          .filter(term => !hasEnded(term, now) && (!allowed || allowed.includes(term.name)))
          .map(term => instanciateAgreementItem(term, offering)),
      );
    // Each characteristic takes the first value of its list, whether or not that is the default,
    // and undefined if the list is empty.
    return {
      agreementItems,
      agreementSpecificationOuid: specification.ouid,
      characteristics: Object.fromEntries(
        (specification.agreementSpecCharacteristics ?? []).map(({ name, characteristicValues }) => [
          name,
          characteristicValues[0]?.value,
        ]),
      ),
      description: specification.description,
      initialDate: now,
      name: specification.name,
      startDateTime: now,
      status: 'IN_PROGRESS',
      type: 'COMMERCIAL',
    };
  });
}

export function instanciateAgreementItem(term: OfferingTerm, offering: OrderableOffering): AgreementItem {
  return {
    duration: term.duration,
    productOfferingOuid: offering.ouid,
    termDescription: term.description,
    termName: term.name,
    unit: term.unit,
  };
}

/** A specification that fits several offerings is listed once for each. */
export function getAgreementSpecificationsForProductOfferings(
  offerings: readonly OrderableOffering[],
  agreementSpecifications: readonly AgreementSpecification[],
): AgreementSpecification[] {
  // `?? null` lets an offering without a service match a specification whose category is null.
  // Both tests sit in one filter, so a specification that passes both is still listed once for
  // that offering.
  return offerings.flatMap(offering =>
    agreementSpecifications.filter(
      ({ serviceCategory }) =>
        serviceCategory === (serviceOf(offering) ?? null) ||
        serviceCategory === offering.productSpecification.productNumber,
    ),
  );
}

/**
 * One product that belongs to the subscription is enough, so an order with products of several
 * subscriptions counts for each of them.
 */
function isOrderOfSubscription(order: ProductOrder | null | undefined, subscriptionOuid: Ouid): boolean {
  return productsOf(order).some(product => isProductParent(product, { ouid: subscriptionOuid }));
}

export function getSubscriptionSandBoxByType(
  sandboxes: readonly SandBoxRecord[],
  { subscriptionOuid, type }: Readonly<{ subscriptionOuid: Ouid; type: string }>,
): SandBoxRecord | null {
  const fits = (sandbox: SandBoxRecord) =>
    sandbox.type === type && isOrderOfSubscription(sandbox.productOrder, subscriptionOuid);
  return sandboxes.find(fits) ?? null;
}

/**
 * Dates aren't compared: if several plan changes are open for the subscription, the order of the
 * list decides.
 */
export function getNextPlanForSubscriptionOuid(
  orders: readonly ProductOrder[],
  subscriptionOuid: Ouid,
): ProductOrder | undefined {
  return orders.find(order => order.category === 'CHANGEPLAN' && isOrderOfSubscription(order, subscriptionOuid));
}

/**
 * Goes from the delivery to its product, then to the product's parent, then to the subscription
 * with that ouid. An unknown product leaves the parent undefined, which matches no subscription,
 * so the result is null.
 */
export function getDeliveryResourceSubscriptionProduct<Subscription extends Readonly<{ ouid: Ouid }>>(
  delivery: Pick<ResourceDelivery, 'productOuid'>,
  { products, subscriptions }: Readonly<{ products: readonly Product[]; subscriptions: readonly Subscription[] }>,
): Subscription | null {
  const product = products.find(({ ouid }) => ouid === delivery.productOuid);
  const parentOuid = product && getParentOuid(product);
  return subscriptions.find(({ ouid }) => ouid === parentOuid) ?? null;
}

/**
 * An account gets an entry only if a product names it. Resources are reached through products, so
 * one that no product refers to is left out, and one that two products of an account share is
 * listed twice.
 */
export function mapProductsAndResourcesByBillingAccountOuid(
  products: readonly Product[],
  resources: readonly Resource[],
): Record<Ouid, AccountHoldings> {
  // flatMap removes the empty arrays, so a product without a resource, or with one that isn't in
  // the list, adds nothing.
  return mapValues(
    groupBy(products, product => product.billingAccountOuid),
    held => ({
      products: held,
      resources: held.flatMap(({ resourceOuid }) => (resourceOuid && findByOuid(resources, resourceOuid)) || []),
    }),
  );
}

export function getContracts(
  billingAccounts: readonly BillingAccount[],
  products: readonly Product[],
  resources: readonly Resource[],
): BillingAccountContract[] {
  const holdings = mapProductsAndResourcesByBillingAccountOuid(products, resources);
  // Starting from the accounts keeps their order and includes those without products. Holdings of
  // an account that isn't in the list are left out.
  return billingAccounts.map(billingAccount => ({
    billingAccount,
    ...(holdings[billingAccount.ouid] ?? { products: [], resources: [] }),
  }));
}
