// Orders for the platform's bookkeeping.

import type {
  BillingAccount,
  OpaqueRecord,
  OrderDraft,
  OrderOuid,
  Ouid,
  Product,
  ProductOffering,
} from '../../records';
import { mapValues } from '../collections';
import { newProductsOf } from '../product';
import { required } from '../required';
import { getCatalogByProductName } from './catalog';
import { addOfferingToOrder, fillProductCharacteristics, setFirstPrice } from './drafts';
import {
  buildProductOrder,
  initProductOrder,
  requireOffering,
  type OrderHead,
  type OrderingCustomer,
  type ProductRequest,
} from './orders';
import type { CatalogReading } from './replaceable';

/**
 * Input shared by the builders that go through buildOperationOrder. There the parent product
 * becomes the target product of the one that is added.
 */
export type AccountRequest = Pick<OrderHead, 'customerOuid' | 'description'> &
  Readonly<{
    offerings: readonly ProductOffering[];
    billingAccountOuid: OrderOuid;
    parentProductOuid?: OrderOuid | null;
  }>;

/**
 * The part of an operation that the builder supplies itself, while AccountRequest comes from its
 * caller.
 */
type AccountOperation = Readonly<{ category: string; priority?: string; name: string; characteristics?: OpaqueRecord }>;

/** The amount is in currency units, not in cents. */
type DownPayment = OpaqueRecord &
  Readonly<{
    productName: string;
    dueDate?: number | null;
    amount?: number | null;
    subscription: Pick<Product, 'ouid' | 'billingAccountOuid'>;
  }>;

/**
 * The down payments may belong to different subscriptions, but they share one customer, contact
 * and notification choice.
 */
type DownPaymentsRequest = Pick<OrderHead, 'description' | 'notificationContact'> &
  Readonly<{
    downPayments: readonly DownPayment[];
    customer: OrderingCustomer;
    offerings: readonly ProductOffering[];
    sendNotification?: boolean;
  }>;

type BillingAccountRequest = Pick<AccountRequest, 'customerOuid' | 'description' | 'offerings'> &
  Pick<OrderDraft, 'notificationContact' | 'priority'> &
  Pick<ProductRequest, 'taxExemptions'> &
  Readonly<{ billingAccount: BillingAccount & OpaqueRecord }>;

type GroupBillRequest = Pick<AccountRequest, 'customerOuid' | 'description' | 'offerings'> &
  Readonly<{ billingAccountOuids: readonly Ouid[]; parentBillingAccountOuid: Ouid; billType: string }>;

/**
 * Looks at the characters only: letters, digits, underscores and commas. "12,34" fits, but "12,
 * 34" fails because of its space, and so does an empty string.
 */
const OUID_LIST = /^[\w,]+$/;

/** Builds an order with one product, whose characteristics describe the operation. */
export function buildOperationOrder(request: AccountRequest, operation: AccountOperation): OrderDraft {
  const { customerOuid, billingAccountOuid, description, parentProductOuid: targetProductOuid } = request;
  const { category, priority, name, characteristics } = operation;
  const order = initProductOrder({ customerOuid, notificationContact: 'unused', category, description });
  const offering = requireOffering(name, request.offerings);
  addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid, targetProductOuid, characteristics });
  // The copy is shallow, so it shares its nested data with the order above. An operation without a
  // priority gets undefined.
  return { ...order, priority };
}

export function buildAdjustNextDownPaymentsProductOrder(request: DownPaymentsRequest): OrderDraft {
  // Whatever isn't taken out here, such as the customer and the contact, goes on to
  // buildProductOrder unchanged.
  const { downPayments, offerings, sendNotification = false, ...head } = request;
  // One item for each payment, billed to the account of the payment's own subscription. A missing
  // date or amount gives "", but an amount of 0 gives "0". The payment's own fields are spread
  // last, so one named SEND_NOTIFICATION would win over the value computed here.
  const items = downPayments.map(payment => ({
    productOffering: requireOffering(payment.productName, offerings),
    billingAccountOuid: payment.subscription.billingAccountOuid,
    parentProductOuid: payment.subscription.ouid,
    characteristics: {
      MONTHLY_PAYMENT_DATE: String(payment.dueDate ?? ''),
      // Whole currency units only: 12.50 gives "1200".
      MONTHLY_PAYMENT_VALUE: payment.amount == null ? '' : String(Math.trunc(payment.amount) * 100),
      SEND_NOTIFICATION: String(sendNotification),
      ...mapValues(payment, value => value?.toString()),
    },
  }));
  return buildProductOrder({ ...head, category: 'ACT', items });
}

export function buildBillingAccountOrder(this: CatalogReading, request: BillingAccountRequest): OrderDraft {
  const { billingAccount, customerOuid, description, notificationContact = 'unused', taxExemptions } = request;
  // Used three times: as the order's category, as the key of the catalogue group, and in the label
  // for a missing offering.
  const category = 'BILLING_ACCOUNT';
  const order = initProductOrder({ customerOuid, notificationContact, category, description });
  // The grouping comes from `this`, so the function must be called on an object that has
  // formatCatalog, and uses that object's version of it. The first offering of the group is taken.
  // A missing group gives `required` undefined, just as an empty one does.
  const offering = required(this.formatCatalog(request.offerings)[category]?.[0], `${category} Product offering`);
  const billingAccountOuid = billingAccount.ouid;
  const product = addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid, taxExemptions });
  // Needs the product that addOfferingToOrder returns, so it can't run earlier. Each value is
  // looked up in the billing account under the characteristic's own name, so the two names must
  // match exactly.
  fillProductCharacteristics(product, name => billingAccount[name]);
  return { ...order, priority: request.priority };
}

/** Returns undefined unless `chargesOuids` is a list of ouids separated by commas. */
export function buildChargesCancellationProductOrder(
  request: AccountRequest & Readonly<{ chargesOuids: string; cancellationReason: string }>,
): OrderDraft | undefined {
  // Checked before anything is built, so a list that doesn't fit leaves no order behind.
  if (!OUID_LIST.test(request.chargesOuids)) return undefined;
  const characteristics = { CHARGES_OUIDS: request.chargesOuids, CANCELLATION_REASON: request.cancellationReason };
  return buildOperationOrder(request, { category: 'ACT', name: 'ACTCHARGESCANCELLATION', characteristics });
}

export function buildOutgoingCreditOrder(request: AccountRequest & Readonly<{ amount: number }>): OrderDraft {
  const order = buildOperationOrder(request, { category: 'TOPUP', name: 'OVERPAYMENT_REFUND' });
  // Money going back is a negative price: an amount of 1500 gives -1500 both with and without tax,
  // so the refund has no tax part.
  const refund = { taxIncludedAmount: -request.amount, dutyFreeAmount: -request.amount };
  // buildOperationOrder takes no price, so it is set afterwards on the product already in the
  // order.
  for (const product of newProductsOf(order)) setFirstPrice(product, refund);
  return order;
}

export function buildAddAccountTransactionProductOrder(
  request: AccountRequest & Readonly<{ characteristics: OpaqueRecord }>,
): OrderDraft {
  return buildOperationOrder(request, {
    category: 'ACT',
    priority: 'addAccountTransaction',
    name: 'ACTADDACCOUNTTRANSACTION',
    characteristics: request.characteristics,
  });
}

/** Returns undefined unless `balanceOuids` is a list of ouids separated by commas. */
export function buildManualLetteringProductOrder(
  request: AccountRequest & Readonly<{ balanceOuids: string }>,
): OrderDraft | undefined {
  if (!OUID_LIST.test(request.balanceOuids)) return undefined;
  return buildOperationOrder(request, {
    category: 'ACCOUNTING',
    priority: 'manualLettering',
    name: 'LETTERING_MANUAL',
    characteristics: { BALANCE_OUIDS: request.balanceOuids },
  });
}

export function buildLetteringCancellationProductOrder(
  request: AccountRequest & Readonly<{ letteringIds: string }>,
): OrderDraft {
  return buildOperationOrder(request, {
    category: 'ACCOUNTING',
    priority: 'letteringCancellation',
    name: 'LETTERING_CANCELLATION',
    characteristics: { LETTERING_IDS: request.letteringIds },
  });
}

export function createRevertTerminationOrder(request: AccountRequest): OrderDraft {
  // This search only serves to give `required` a readable label for a missing offering.
  // buildOperationOrder then looks the offering up again by its name.
  const offering = getCatalogByProductName('REVERT_TERMINATION', request.offerings);
  const { name } = required(offering, 'Revert termination product offering');
  return buildOperationOrder(request, { category: 'REVERT_TERMINATION', name });
}

export function initProductOrderGroupBill(request: GroupBillRequest): OrderDraft {
  const { customerOuid, description } = request;
  const order = initProductOrder({ customerOuid, notificationContact: 'unused', category: 'ACT', description });
  // One product for each billing account, all in a single order. An ouid listed twice gives two
  // products. With an empty list the loop adds none, and the price list isn't even searched for
  // the offering.
  for (const billingAccountOuid of request.billingAccountOuids) {
    addOfferingToOrder(order, {
      offering: requireOffering('ACTGROUPBILL', request.offerings),
      customerOuid,
      billingAccountOuid,
      resourceOuid: null,
      characteristics: { PARENT_BILLING_ACCOUNT_OUID: request.parentBillingAccountOuid, BILL_TYPE: request.billType },
    });
  }
  return order;
}
