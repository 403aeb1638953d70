import type { SimReplacement } from '../library/telco/existingLines';
import type { OpaqueRecord, OrderDraft, ProductOffering } from '../records';
import type { RequestContext } from '../transport';
import type { LineReference, OrderAnswer, SimSwapRequest } from './orderRequests';
import { PaymentMeanOrders } from './PaymentMeanOrders';
import { placeOf } from './PurchaseOrders';

type Act = Readonly<{ category: string; name: string; characteristics?: OpaqueRecord }>;

/** Pausing, resuming and ending a line, and giving it another SIM or number. */
export class LineOrders extends PaymentMeanOrders {
  async suspendContract(line: LineReference, context?: RequestContext): Promise<OrderAnswer> {
    const name = this.formatter.getSuspensionProductName();
    const act = { category: 'SUSPENSION', name, characteristics: { SUSPENSION_REASON: 'CUSTOMER' } };
    return this.api.createProductOrder(await this.startActOrder(line, act, context), context);
  }

  async unsuspendContract(line: LineReference, context?: RequestContext): Promise<OrderAnswer> {
    const act = { category: 'REACTIVATION', name: this.formatter.getReactivationProductName() };
    return this.api.createProductOrder(await this.startActOrder(line, act, context), context);
  }

  async terminateContract(line: LineReference, context?: RequestContext): Promise<OrderAnswer> {
    const order = this.formatter.buildTerminateContractProductOrder({
      customer: { ouid: line.customerOuid },
      offerings: await this.api.fetchProductOfferings(context),
      subscription: { ouid: line.subscriptionOuid, billingAccountOuid: line.billingAccountOuid },
      description: this.getChannel(),
    });
    return this.api.createProductOrder(order, context);
  }

  async createRevertTerminationOrder(
    { subscriptionOuid: parentProductOuid, ...request }: LineReference & { offerings: readonly ProductOffering[] },
    context?: RequestContext,
  ): Promise<OrderAnswer> {
    const order = this.formatter.createRevertTerminationOrder({ ...request, parentProductOuid });
    return this.api.createProductOrder(order, context);
  }

  async simSwap(request: SimSwapRequest, context?: RequestContext): Promise<OrderAnswer> {
    const { formatter } = this;
    const act = { category: 'CHANGE_RESOURCE', name: formatter.getSimSwapProductName() };
    const order = await this.startActOrder(request, act, context);
    const catalog = await this.getCatalog(true, context);
    const place = placeOf(request);
    const good = formatter.getCatalogByProductName(formatter.getESimGoodProductName(), catalog.GOOD ?? []);
    if (request.isEsim && good) formatter.addOfferingToOrder(order, { ...place, offering: good });
    formatter.addSimOrEsimToProductOrder(order, catalog, place, request);
    return this.api.createProductOrder(order, context);
  }

  async msisdnSwap(request: LineReference & { newNumber: string }, context?: RequestContext): Promise<OrderAnswer> {
    const { formatter } = this;
    const act = { category: 'CHANGE_RESOURCE', name: formatter.getMsisdnSwapProductName() };
    const order = await this.startActOrder(request, act, context);
    const catalog = await this.getCatalog(true, context);
    const offering = formatter.requireOffering(formatter.getMsisdnResourceProductName(), catalog.RESOURCE);
    formatter.addOfferingToOrder(order, { ...placeOf(request), offering }).productSerialNumber = request.newNumber;
    return this.api.createProductOrder(order, context);
  }

  async orderSimReplacement(request: SimReplacement, context?: RequestContext): Promise<OrderAnswer> {
    const offerings = await this.api.fetchProductOfferings(context);
    const order = this.formatter.buildSimReplacementOrder({ ...request, offerings, description: this.getChannel() });
    return this.api.createProductOrder(order, context);
  }

  private async startActOrder(line: LineReference, act: Act, context?: RequestContext): Promise<OrderDraft> {
    const { customerOuid, billingAccountOuid, subscriptionOuid: parentProductOuid } = line;
    const offerings = await this.api.fetchProductOfferings(context);
    const request = { customerOuid, billingAccountOuid, parentProductOuid, offerings, description: this.getChannel() };
    return this.formatter.buildOperationOrder(request, act);
  }
}
