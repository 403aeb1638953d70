// Purchases for an existing line: a plan, its renewal, top-ups, and credit for the wallet.

import type {
  OrderableOffering,
  OrderDraft,
  OrderOuid,
  Ouid,
  Product,
  ProductDraft,
  ProductOffering,
} from '../../records';
import { findByOuid } from '../collections';
import { getCatalogByProductName } from '../core/catalog';
import { setProductCharacteristicByName, setProductCharacteristicsByName } from '../core/characteristics';
import { addOfferingToOrder, holdIf, setFirstPrice } from '../core/drafts';
import {
  addProductToOrder,
  copyProduct,
  initProductOrder,
  instanciateProduct,
  requireOffering,
  type OrderHead,
} from '../core/orders';
import type { DirectBankingParams, ProductOwner, ProductPlace, TaxExemptions, TopUpSelection } from './orderTypes';
import { getWalletProductName } from './productNames';
import type { ProductNames } from './replaceable';
import type { FormattedCatalog } from './types';

type PlanChoice = Readonly<{
  options: readonly Readonly<{ ouid: Ouid }>[];
  extraOfferings?: readonly OrderableOffering[] | null;
  expectedCompletionDate?: number | null;
  taxExemptions?: TaxExemptions;
}>;

type Purchase = ProductOwner &
  Pick<OrderHead, 'description'> &
  Readonly<{ offerings: readonly ProductOffering[]; directBanking?: DirectBankingParams | null }>;

type TopUpsRequest = Purchase &
  Readonly<{ subscriptionOuid: OrderOuid; topUps: TopUpSelection; taxExemptions?: TaxExemptions; held?: boolean }>;

/** The amount is in cents. */
type WalletRequest = Purchase & Readonly<{ amount: number; sendNotification: boolean }>;

type RenewalMode = 'ON' | 'PENDING_OFF';

type SwitchModeRequest = Pick<OrderHead, 'customerOuid' | 'description'> &
  Readonly<{ subscription: Product; mode: RenewalMode }>;

/** Starts an order about which the platform notifies the customer. The platform fills in her address. */
export function initNotifyingOrder(
  category: string,
  head: Pick<OrderHead, 'customerOuid' | 'description'>,
): OrderDraft {
  const { customerOuid, description } = head;
  return initProductOrder({ customerOuid, notificationContact: 'TO_INJECT', category, description });
}

/** Adds the plan and its options, in the catalogue's order. Options that the catalogue lacks are left out. */
export function buildChangePlanOrder(
  this: ProductNames,
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  { options, extraOfferings, expectedCompletionDate, taxExemptions }: PlanChoice,
): OrderDraft {
  const chosen = new Set(options.map(({ ouid }) => ouid));
  const offerings = [
    requireOffering(this.getPlanProductName(), catalog.allPlans),
    ...Object.values(catalog.allOptions).flatMap(group => group.filter(({ ouid }) => chosen.has(ouid))),
    ...(extraOfferings ?? []),
  ];
  for (const offering of offerings) addOfferingToOrder(order, { ...place, offering, taxExemptions });
  if (expectedCompletionDate != null) order.expectedCompletionDate = expectedCompletionDate;
  return order;
}

/** A renewal that is switched off is "PENDING_OFF" until the renewal date. Then the platform itself sets "OFF". */
export function getSwitchModeValue(on: boolean): RenewalMode {
  return on ? 'ON' : 'PENDING_OFF';
}

export function buildSwitchModeOrder(request: SwitchModeRequest): OrderDraft {
  const subscription = copyProduct(request.subscription);
  subscription.characteristics = { ...subscription.characteristics, MODE: request.mode };
  return addProductToOrder(subscription, initNotifyingOrder('SWITCH_MODE', request), 'MODIFY');
}

/** Leaves out top-ups that aren't among the offerings. */
export function buildTopUpsOrder(request: TopUpsRequest): OrderDraft {
  const { customerOuid, billingAccountOuid, subscriptionOuid: targetProductOuid, taxExemptions } = request;
  const place = { customerOuid, billingAccountOuid, targetProductOuid };
  const order = initNotifyingOrder('TOPUP', request);
  for (const { ouid } of Object.values(request.topUps)) {
    const offering = findByOuid(request.offerings, ouid);
    if (offering) addOfferingToOrder(order, { ...place, offering, taxExemptions });
  }
  addDirectBanking(order, request);
  return holdIf(request.held, order);
}

/**
 * If the customer paid at the payment gateway, adds that payment to the order. Otherwise the platform would also charge
 * her registered card.
 */
export function addDirectBanking(order: OrderDraft, purchase: Purchase): void {
  const { offerings, customerOuid, billingAccountOuid, directBanking } = purchase;
  if (!directBanking) return;
  const offering = requireOffering('DIRECT_BANKING', offerings);
  const product = addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid });
  setProductCharacteristicsByName(product, directBanking);
}

export function buildWalletOrder(request: WalletRequest): OrderDraft {
  const order = initNotifyingOrder('ACT', request);
  const credit = instanciateWalletProduct(request);
  if (credit) addProductToOrder(credit, order);
  addDirectBanking(order, request);
  return order;
}

export function instanciateWalletProduct(request: WalletRequest): ProductDraft | null {
  const { customerOuid, billingAccountOuid, amount } = request;
  const offering = getCatalogByProductName(getWalletProductName(), request.offerings);
  if (!offering) return null;
  const product = instanciateProduct({ offering, customerOuid, billingAccountOuid });
  setProductCharacteristicByName(product, 'sendNotification', String(request.sendNotification));
  setFirstPrice(product, { taxIncludedAmount: amount, dutyFreeAmount: amount });
  return product;
}
