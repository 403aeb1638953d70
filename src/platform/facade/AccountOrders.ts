import type { IndividualEdits, TaxExemptions } from '../library';
import type { EmailChange } from '../library/core/logins';
import type { Party } from '../library/core/parties';
import { required } from '../library/required';
import type { ContactMediumsUpdate } from '../library/telco/individuals';
import type { Individual, OrderItemDraft, OrderNote, OrderOuid, Ouid } from '../records';
import type { RequestContext } from '../transport';
import type { OrderAnswer, RegistrationRequest } from './orderRequests';
import { SignIn } from './SignIn';

type CustomerUpdate = Readonly<{
  /** The customer record with the edits in it. */
  customer: IndividualEdits & Pick<Individual, 'nationality'> & Readonly<{ ouid: Ouid; taxExemption?: TaxExemptions }>;
  notificationContact?: string | null;
  extraTaxExemptions?: TaxExemptions;
}>;

type PartyUpdate = Readonly<{
  customerOuid: OrderOuid;
  party: Party;
  partyType: string;
  notificationContact?: string | null;
  /** Those that the customer has. */
  taxExemptions?: TaxExemptions;
  exemptionsToInstantiate?: TaxExemptions;
  notes?: readonly OrderNote[] | null;
}>;

/** Creating an account, and changing what it says of its owner. */
export class AccountOrders extends SignIn {
  async register(request: RegistrationRequest, context?: RequestContext): Promise<OrderAnswer> {
    const { credentials, individual, orderUuid, notificationContact, orderCharacteristics: characteristics } = request;
    const { formatter } = this;
    const catalog = await this.getCatalog(true, context);
    const head = { notificationContact, description: this.getChannel(), characteristics };
    const order = formatter.generateRegistrationOrder(catalog, { ...head, credentials });
    formatter.addProductToOrder(formatter.initAnonymousIndividualProduct(catalog, individual), order);
    return this.api.postProductOrder(order, orderUuid, context);
  }

  /** Sends the names, the birth date and the billing address of the given record. */
  async updateCustomer(update: CustomerUpdate, context?: RequestContext): Promise<OrderAnswer> {
    const { customer, notificationContact, extraTaxExemptions } = update;
    const { formatter } = this;
    const stored = required(await this.api.fetchIndividual(context), 'Individual');
    const individual = formatter.updateIndividual(stored, customer);
    const taxExemptions = [...(customer.taxExemption ?? []), ...(extraTaxExemptions ?? [])];
    // The library's rule takes the customer's own exemptions once more.
    const exemptionsToInstantiate = formatter.dropEqualExemptions(
      formatter.computeTaxExemptionsToInstantiate({ customer, individual }, taxExemptions),
    );
    const party = { customerOuid: customer.ouid, party: individual, partyType: 'INDIVIDUAL' };
    return this.updateParty({ ...party, notificationContact, taxExemptions, exemptionsToInstantiate }, context);
  }

  async updateParty(update: PartyUpdate, context?: RequestContext): Promise<OrderAnswer> {
    const { customerOuid, taxExemptions: currentExemptions, exemptionsToInstantiate: newExemptions } = update;
    const { formatter } = this;
    const offerings = await this.api.fetchProductOfferings(context);
    const order = formatter.buildPartyOrder({ ...update, offerings, description: this.getChannel() });
    formatter.addTaxExemptionsToOrder(order, { customerOuid, currentExemptions, newExemptions, offerings });
    return this.api.createProductOrder(order, context);
  }

  async updateContactMediums(update: ContactMediumsUpdate, context?: RequestContext): Promise<OrderAnswer> {
    const offerings = await this.api.fetchProductOfferings(context);
    const order = this.formatter.buildUpdateContactMediumsOrder({
      ...update,
      offerings,
      description: this.getChannel(),
    });
    return this.api.createProductOrder(order, context);
  }

  async changeEmail(
    { billingAccountOuid = '0', ...change }: EmailChange,
    context?: RequestContext,
  ): Promise<OrderAnswer> {
    return this.api.createProductOrder(
      this.formatter.buildChangeEmailOrder({ ...change, billingAccountOuid }),
      context,
    );
  }

  async addNoteToSandBoxProductOrder(uuid: string, note: OrderNote, context?: RequestContext): Promise<OrderAnswer> {
    return this.api.addNoteToSandBoxProductOrder(uuid, note, context);
  }

  async addOrderItemsToSandBoxProductOrder(
    uuid: string,
    orderItems: readonly OrderItemDraft[],
    context?: RequestContext,
  ): Promise<OrderAnswer> {
    return this.api.addOrderItemsToSandBoxProductOrder(uuid, orderItems, context);
  }

  async seeNotification(notificationOuid: Ouid, context?: RequestContext): Promise<void> {
    await this.api.patchNotification({ notificationId: notificationOuid, status: 'ACK' }, context);
  }
}
