// Creating an account, and changing the customer's data.

import type { IndividualEdits, TaxExemptions } from '../library';
import type { EmailChange } from '../library/core/logins';
import type { Party } from '../library/core/parties';
import { required } from '../library/required';
import type { ContactMediumsUpdate } from '../library/telco/individuals';
import type { Individual, OrderItemDraft, OrderNote, OrderOuid, Ouid } from '../records';
import type { RequestContext } from '../transport';
import { getCatalog } from './catalogReads';
import type { Client } from './Client';
import type { OrderAnswer, RegistrationRequest } from './orderRequests';

/**
 * What a caller hands to updateCustomer. The customer record carries the new values, and the two
 * optional fields go along with the order.
 */
type CustomerUpdate = Readonly<{
  /** The customer record, with the changes already in it. */
  customer: IndividualEdits & Pick<Individual, 'nationality'> & Readonly<{ ouid: Ouid; taxExemption?: TaxExemptions }>;
  notificationContact?: string | null;
  /**
   * Exemptions on top of those in the customer record. updateCustomer joins the two lists, and a
   * missing one counts as empty.
   */
  extraTaxExemptions?: TaxExemptions;
}>;

/**
 * Input of updateParty, which spreads the whole object into buildPartyOrder. A field added here
 * therefore reaches the formatter without further code.
 */
type PartyUpdate = Readonly<{
  customerOuid: OrderOuid;
  party: Party;
  partyType: string;
  notificationContact?: string | null;
  /** The exemptions that the customer has. */
  taxExemptions?: TaxExemptions;
  /**
   * The exemptions that the order adds as new ones. They are kept apart from taxExemptions because
   * addTaxExemptionsToOrder takes both lists.
   */
  exemptionsToInstantiate?: TaxExemptions;
  notes?: readonly OrderNote[] | null;
}>;

/**
 * Builds the order from the public price list, then adds the person as a product of that same
 * order. It posts with postProductOrder and the caller's orderUuid, while the updates below use
 * createProductOrder and pass no uuid.
 */
export async function register(
  client: Client,
  request: RegistrationRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { credentials, individual, orderUuid, notificationContact, orderCharacteristics: characteristics } = request;
  const { formatter } = client;
  const catalog = await getCatalog(client, true, context);
  const head = { notificationContact, description: client.getChannel(), characteristics };
  const order = formatter.generateRegistrationOrder(catalog, { ...head, credentials });
  // The result is not used, so this relies on the order being changed in place. It has to run
  // before the order is posted.
  formatter.addProductToOrder(formatter.initAnonymousIndividualProduct(catalog, individual), order);
  return client.api.postProductOrder(order, orderUuid, context);
}

/** Sends the names, the birth date and the billing address of the given record. */
export async function updateCustomer(
  client: Client,
  update: CustomerUpdate,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { customer, notificationContact, extraTaxExemptions } = update;
  const { formatter } = client;
  // The edits are laid over the stored record, so without that record there is nothing to update
  // and the call rejects before any order is sent.
  const stored = required(await client.api.fetchIndividual(context), 'Individual');
  const individual = formatter.updateIndividual(stored, customer);
  // Own exemptions come first, then the extra ones. With one of each the list has two entries, and
  // with neither it is empty. Equal entries stay in this list, because duplicates are dropped only
  // from exemptionsToInstantiate.
  const taxExemptions = [...(customer.taxExemption ?? []), ...(extraTaxExemptions ?? [])];
  // The library adds the customer's own exemptions a second time, so drop the duplicates.
  const exemptionsToInstantiate = formatter.dropEqualExemptions(
    formatter.computeTaxExemptionsToInstantiate({ customer, individual }, taxExemptions),
  );
  const party = { customerOuid: customer.ouid, party: individual, partyType: 'INDIVIDUAL' };
  return updateParty(client, { ...party, notificationContact, taxExemptions, exemptionsToInstantiate }, context);
}

/**
 * Builds the party order, adds the exemptions to it and sends it. One read of the offerings serves
 * both steps, so they work from the same price list.
 */
export async function updateParty(client: Client, update: PartyUpdate, context?: RequestContext): Promise<OrderAnswer> {
  const { customerOuid, taxExemptions: currentExemptions, exemptionsToInstantiate: newExemptions } = update;
  const { formatter } = client;
  const offerings = await client.api.fetchProductOfferings(context);
  // The spread comes first, so the offerings and the description set here win over fields of the
  // same name in the update.
  const order = formatter.buildPartyOrder({ ...update, offerings, description: client.getChannel() });
  // Works on the order in place, like addProductToOrder in register, so it must come before the
  // order is sent.
  formatter.addTaxExemptionsToOrder(order, { customerOuid, currentExemptions, newExemptions, offerings });
  return client.api.createProductOrder(order, context);
}

export async function updateContactMediums(
  client: Client,
  update: ContactMediumsUpdate,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const offerings = await client.api.fetchProductOfferings(context);
  const order = client.formatter.buildUpdateContactMediumsOrder({
    ...update,
    offerings,
    description: client.getChannel(),
  });
  return client.api.createProductOrder(order, context);
}

/**
 * The default '0' applies if billingAccountOuid is left out or undefined. A null would pass
 * through unchanged.
 */
export async function changeEmail(
  client: Client,
  { billingAccountOuid = '0', ...change }: EmailChange,
  context?: RequestContext,
): Promise<OrderAnswer> {
  return client.api.createProductOrder(
    client.formatter.buildChangeEmailOrder({ ...change, billingAccountOuid }),
    context,
  );
}

export async function addNoteToSandBoxProductOrder(
  client: Client,
  uuid: string,
  note: OrderNote,
  context?: RequestContext,
): Promise<OrderAnswer> {
  return client.api.addNoteToSandBoxProductOrder(uuid, note, context);
}

export async function addOrderItemsToSandBoxProductOrder(
  client: Client,
  uuid: string,
  orderItems: readonly OrderItemDraft[],
  context?: RequestContext,
): Promise<OrderAnswer> {
  return client.api.addOrderItemsToSandBoxProductOrder(uuid, orderItems, context);
}

/**
 * Sets the status of the notification to ACK. The platform's answer is dropped, but a failed
 * request still rejects, so the caller can tell that the status was not stored.
 */
export async function seeNotification(client: Client, notificationOuid: Ouid, context?: RequestContext): Promise<void> {
  await client.api.patchNotification({ notificationId: notificationOuid, status: 'ACK' }, context);
}
