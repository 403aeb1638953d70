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
import type { OrderHead } from '../core/orders';
import { LineItems } from './lineItems';
import type { DirectBankingParams, ProductOwner, ProductPlace, TaxExemptions, TopUpSelection } from './orderTypes';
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

/** What is bought for a running line: a plan, its renewal, top-ups, and credit for the wallet. */
export class Purchases extends LineItems {
  /** An order of which the customer is told, at an address that the platform fills in. */
  static initNotifyingOrder(category: string, head: Pick<OrderHead, 'customerOuid' | 'description'>): OrderDraft {
    const { customerOuid, description } = head;
    return this.initProductOrder({ customerOuid, notificationContact: 'TO_INJECT', category, description });
  }

  /** The options follow the catalogue's order, not the customer's. One that it lacks is left out. */
  static buildChangePlanOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace,
    { options, extraOfferings, expectedCompletionDate, taxExemptions }: PlanChoice,
  ): OrderDraft {
    const chosen = new Set(options.map(({ ouid }) => ouid));
    const offerings = [
      this.requireOffering(this.getPlanProductName(), catalog.allPlans),
      ...Object.values(catalog.allOptions).flatMap(group => group.filter(({ ouid }) => chosen.has(ouid))),
      ...(extraOfferings ?? []),
    ];
    for (const offering of offerings) this.addOfferingToOrder(order, { ...place, offering, taxExemptions });
    if (expectedCompletionDate != null) order.expectedCompletionDate = expectedCompletionDate;
    return order;
  }

  /** A line that is switched off runs until its renewal date. "OFF" is the platform's to set then. */
  static getSwitchModeValue(on: boolean): RenewalMode {
    return on ? 'ON' : 'PENDING_OFF';
  }

  static buildSwitchModeOrder(request: SwitchModeRequest): OrderDraft {
    const subscription = this.copyProduct(request.subscription);
    subscription.characteristics = { ...subscription.characteristics, MODE: request.mode };
    return this.addProductToOrder(subscription, this.initNotifyingOrder('SWITCH_MODE', request), 'MODIFY');
  }

  /** A top-up that the offerings lack is left out. */
  static buildTopUpsOrder(request: TopUpsRequest): OrderDraft {
    const { customerOuid, billingAccountOuid, subscriptionOuid: targetProductOuid, taxExemptions } = request;
    const place = { customerOuid, billingAccountOuid, targetProductOuid };
    const order = this.initNotifyingOrder('TOPUP', request);
    for (const { ouid } of Object.values(request.topUps)) {
      const offering = findByOuid(request.offerings, ouid);
      if (offering) this.addOfferingToOrder(order, { ...place, offering, taxExemptions });
    }
    this.addDirectBanking(order, request);
    return this.holdIf(request.held, order);
  }

  /** Nothing for a purchase that wasn't paid at the gateway. */
  static addDirectBanking(order: OrderDraft, purchase: Purchase): void {
    const { offerings, customerOuid, billingAccountOuid, directBanking } = purchase;
    const offering = this.getCatalogByProductName('DIRECT_BANKING', offerings);
    if (!offering || !directBanking) return;
    const product = this.addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid });
    this.setProductCharacteristicsByName(product, directBanking);
  }

  static buildWalletOrder(request: WalletRequest): OrderDraft {
    const order = this.initNotifyingOrder('ACT', request);
    const credit = this.instanciateWalletProduct(request);
    if (credit) this.addProductToOrder(credit, order);
    this.addDirectBanking(order, request);
    return order;
  }

  static instanciateWalletProduct(request: WalletRequest): ProductDraft | null {
    const { customerOuid, billingAccountOuid, amount } = request;
    const offering = this.getCatalogByProductName(this.getWalletProductName(), request.offerings);
    if (!offering) return null;
    const product = this.instanciateProduct({ offering, customerOuid, billingAccountOuid });
    this.setProductCharacteristicByName(product, 'sendNotification', String(request.sendNotification));
    this.setFirstPrice(product, { taxIncludedAmount: amount, dutyFreeAmount: amount });
    return product;
  }
}
