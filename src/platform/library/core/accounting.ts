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
import { required } from '../required';
import { newProductsOf } from '../product';
import { Logins } from './logins';
import type { OrderHead, OrderingCustomer, ProductRequest } from './orders';

export type AccountRequest = Pick<OrderHead, 'customerOuid' | 'description'> &
  Readonly<{
    offerings: readonly ProductOffering[];
    billingAccountOuid: OrderOuid;
    parentProductOuid?: OrderOuid | null;
  }>;

type AccountOperation = Readonly<{ category: string; priority?: string; name: string; characteristics?: OpaqueRecord }>;

/** Its amount is in currency units, not in cents. */
type DownPayment = OpaqueRecord &
  Readonly<{
    productName: string;
    dueDate?: number | null;
    amount?: number | null;
    subscription: Pick<Product, 'ouid' | 'billingAccountOuid'>;
  }>;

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

const OUID_LIST = /^[\w,]+$/;

/** Orders for the platform's bookkeeping. */
export class Accounting extends Logins {
  /** An order of one product, which carries the operation's data. */
  static buildOperationOrder(request: AccountRequest, operation: AccountOperation): OrderDraft {
    const { customerOuid, billingAccountOuid, description, parentProductOuid: targetProductOuid } = request;
    const { category, priority, name, characteristics } = operation;
    const order = this.initProductOrder({ customerOuid, notificationContact: 'unused', category, description });
    const offering = this.requireOffering(name, request.offerings);
    this.addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid, targetProductOuid, characteristics });
    return { ...order, priority };
  }

  static buildAdjustNextDownPaymentsProductOrder(request: DownPaymentsRequest): OrderDraft {
    const { downPayments, offerings, sendNotification = false, ...head } = request;
    const items = downPayments.map(payment => ({
      productOffering: this.requireOffering(payment.productName, offerings),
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
    return this.buildProductOrder({ ...head, category: 'ACT', items });
  }

  static buildBillingAccountOrder(request: BillingAccountRequest): OrderDraft {
    const { billingAccount, customerOuid, description, notificationContact = 'unused', taxExemptions } = request;
    const category = 'BILLING_ACCOUNT';
    const order = this.initProductOrder({ customerOuid, notificationContact, category, description });
    const offering = required(this.formatCatalog(request.offerings)[category]?.[0], `${category} Product offering`);
    const billingAccountOuid = billingAccount.ouid;
    const product = this.addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid, taxExemptions });
    this.fillProductCharacteristics(product, name => billingAccount[name]);
    return { ...order, priority: request.priority };
  }

  /** No order unless `chargesOuids` is a list of ouids joined by commas. */
  static buildChargesCancellationProductOrder(
    request: AccountRequest & Readonly<{ chargesOuids: string; cancellationReason: string }>,
  ): OrderDraft | undefined {
    if (!OUID_LIST.test(request.chargesOuids)) return undefined;
    const characteristics = { CHARGES_OUIDS: request.chargesOuids, CANCELLATION_REASON: request.cancellationReason };
    return this.buildOperationOrder(request, { category: 'ACT', name: 'ACTCHARGESCANCELLATION', characteristics });
  }

  static buildOutgoingCreditOrder(request: AccountRequest & Readonly<{ amount: number }>): OrderDraft {
    const order = this.buildOperationOrder(request, { category: 'TOPUP', name: 'OVERPAYMENT_REFUND' });
    const refund = { taxIncludedAmount: -request.amount, dutyFreeAmount: -request.amount };
    for (const product of newProductsOf(order)) this.setFirstPrice(product, refund);
    return order;
  }

  static buildAddAccountTransactionProductOrder(
    request: AccountRequest & Readonly<{ characteristics: OpaqueRecord }>,
  ): OrderDraft {
    return this.buildOperationOrder(request, {
      category: 'ACT',
      priority: 'addAccountTransaction',
      name: 'ACTADDACCOUNTTRANSACTION',
      characteristics: request.characteristics,
    });
  }

  /** No order unless `balanceOuids` is a list of ouids joined by commas. */
  static buildManualLetteringProductOrder(
    request: AccountRequest & Readonly<{ balanceOuids: string }>,
  ): OrderDraft | undefined {
    if (!OUID_LIST.test(request.balanceOuids)) return undefined;
    return this.buildOperationOrder(request, {
      category: 'ACCOUNTING',
      priority: 'manualLettering',
      name: 'LETTERING_MANUAL',
      characteristics: { BALANCE_OUIDS: request.balanceOuids },
    });
  }

  static buildLetteringCancellationProductOrder(
    request: AccountRequest & Readonly<{ letteringIds: string }>,
  ): OrderDraft {
    return this.buildOperationOrder(request, {
      category: 'ACCOUNTING',
      priority: 'letteringCancellation',
      name: 'LETTERING_CANCELLATION',
      characteristics: { LETTERING_IDS: request.letteringIds },
    });
  }

  static createRevertTerminationOrder(request: AccountRequest): OrderDraft {
    const offering = this.getCatalogByProductName('REVERT_TERMINATION', request.offerings);
    const { name } = required(offering, 'Revert termination product offering');
    return this.buildOperationOrder(request, { category: 'REVERT_TERMINATION', name });
  }

  static initProductOrderGroupBill(request: GroupBillRequest): OrderDraft {
    const { customerOuid, description } = request;
    const order = this.initProductOrder({ customerOuid, notificationContact: 'unused', category: 'ACT', description });
    for (const billingAccountOuid of request.billingAccountOuids) {
      this.addOfferingToOrder(order, {
        offering: this.requireOffering('ACTGROUPBILL', request.offerings),
        customerOuid,
        billingAccountOuid,
        resourceOuid: null,
        characteristics: { PARENT_BILLING_ACCOUNT_OUID: request.parentBillingAccountOuid, BILL_TYPE: request.billType },
      });
    }
    return order;
  }
}
