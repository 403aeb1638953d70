/*
 * Orders plan changes, top-ups, wallet credit and vouchers. Each order starts as a draft from the
 * formatter, which later steps fill in place before it is sent. Top-ups, wallet credit and voucher
 * redemptions end in `sendWithVoucher`, which adds the voucher and sends the order. A plan change
 * adds its own voucher, because it uses a different price list. Where a request has `held`,
 * `holdIf` is applied last, to the finished draft.
 */
import type { ProductOwner, ProductPlace } from '../library';
import { required } from '../library/required';
import type { OrderDraft, Ouid } from '../records';
import type { RequestContext } from '../transport';
import { NewLineOrders } from './NewLineOrders';
import type {
  ChangePlanRequest,
  OrderAnswer,
  TopUpRequest,
  VoucherOffer,
  VoucherRedemptionRequest,
  WalletCreditRequest,
} from './orderRequests';

type RenewalChoice = Readonly<{ customerOuid: Ouid; lineNumber: string; on: boolean }>;

/**
 * The subscription may be absent, since some purchases, such as credit for the wallet, belong to a
 * billing account and not to a line.
 */
type OwnerAndLine = ProductOwner & Readonly<{ subscriptionOuid?: Ouid | null }>;

/**
 * Renames the subscription to the target product of the order. For a subscription `S1`,
 * `targetProductOuid` is `S1`; without a subscription it stays undefined or null.
 */
export const placeOf = ({ customerOuid, billingAccountOuid, subscriptionOuid }: OwnerAndLine): ProductPlace => ({
  customerOuid,
  billingAccountOuid,
  targetProductOuid: subscriptionOuid,
});

/** Plans, top-ups, credit for the wallet and vouchers. */
export class PurchaseOrders extends NewLineOrders {
  /** Looks the options up in the customer's own price list. */
  async changePlan(request: ChangePlanRequest, context?: RequestContext): Promise<OrderAnswer> {
    const { customerOuid, bonuses: extraOfferings, unchangedProducts, voucher, held } = request;
    const { formatter } = this;
    const catalog = await this.getCatalog(false, context);
    const place = placeOf(request);
    const order = formatter.initNotifyingOrder('CHANGEPLAN', { customerOuid, description: this.getChannel() });
    // This step and the next two change `order` itself, and their return values are not used. All
    // of them must run before the order is sent.
    formatter.buildChangePlanOrder(order, catalog, place, { ...request, extraOfferings });
    formatter.addUnchangedProductsToOrder(unchangedProducts ?? [], order);
    // Called whether or not there is a voucher. `sendWithVoucher` tests first, because there a
    // voucher costs an extra request.
    formatter.addVoucherToProductOrder(order, catalog, place, { voucher });
    return this.api.createProductOrder(formatter.holdIf(held, order), context);
  }

  /** With the `uuid` of a `NextPlan`, it cancels the planned change. */
  async deleteSandBoxByUuid(uuid: string, context?: RequestContext): Promise<void> {
    await this.api.deleteSandBoxByUuid(uuid, context);
  }

  async changeSubscriptionMode(choice: RenewalChoice, context?: RequestContext): Promise<OrderAnswer> {
    // The caller knows only the number, so the line's records are read to find the subscription
    // that the order must name.
    const { msisdnOffer } = await this.getAllBasicInformations(choice.lineNumber, context);
    const order = this.formatter.buildSwitchModeOrder({
      customerOuid: choice.customerOuid,
      subscription: required(msisdnOffer, 'Line').subscription,
      mode: this.formatter.getSwitchModeValue(choice.on),
      description: this.getChannel(),
    });
    return this.api.createProductOrder(order, context);
  }

  /** Leaves out what the public price list lacks. The platform refuses an order that is left empty. */
  async topUp(request: TopUpRequest, context?: RequestContext): Promise<OrderAnswer> {
    const offerings = await this.api.fetchProductOfferings(context);
    const order = this.formatter.buildTopUpsOrder({ ...request, offerings, description: this.getChannel() });
    return this.sendWithVoucher(order, request, context);
  }

  async creditWallet(request: WalletCreditRequest, context?: RequestContext): Promise<OrderAnswer> {
    // Notification is on unless the caller says otherwise: undefined becomes true, while an
    // explicit false is kept. The value is repeated after the spread below so that the default
    // reaches the formatter.
    const { customerOuid, billingAccountOuid, voucher, held, sendNotification = true } = request;
    const offerings = await this.api.fetchProductOfferings(context);
    const description = this.getChannel();
    const order = this.formatter.buildWalletOrder({ ...request, sendNotification, offerings, description });
    // No subscription is passed, so a voucher here is placed on the billing account without a
    // target line.
    return this.sendWithVoucher(order, { customerOuid, billingAccountOuid, voucher, held }, context);
  }

  async redeemVoucher(request: VoucherRedemptionRequest, context?: RequestContext): Promise<OrderAnswer> {
    const head = { customerOuid: request.customerOuid, description: this.getChannel() };
    // The draft holds no product yet. The voucher that `sendWithVoucher` adds is its content.
    return this.sendWithVoucher(this.formatter.initNotifyingOrder('VOUCHER', head), request, context);
  }

  /**
   * The price list is fetched only when there is a voucher, and it must be grouped by
   * `formatCatalog` before the voucher can be looked up. The voucher goes in before `holdIf`, so
   * that the order is complete when it is held or sent.
   */
  private async sendWithVoucher(order: OrderDraft, request: OwnerAndLine & VoucherOffer, context?: RequestContext) {
    const { voucher, held } = request;
    if (voucher) {
      const catalog = this.formatter.formatCatalog(await this.api.fetchProductOfferings(context));
      this.formatter.addVoucherToProductOrder(order, catalog, placeOf(request), { voucher });
    }
    return this.api.createProductOrder(this.formatter.holdIf(held, order), context);
  }
}
