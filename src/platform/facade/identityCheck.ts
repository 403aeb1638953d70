// The identity check is one order in a sandbox, filled in three steps: the document, the selfie, the verdict.

import { platformNow } from '../clock';
import type { CustomerIdentity } from '../library';
import type { ItemList } from '../library/core/drafts';
import { SALES_TAX } from '../library/names';
import type { Identification, NewIndividual, OrderNote, Ouid, TaxExemption } from '../records';
import type { RequestContext } from '../transport';
import { updateParty } from './accountOrders';
import type { OperatorClient } from './Client';
import type { OrderAnswer } from './orderRequests';

type DocumentRequest = Readonly<{
  customerOuid: Ouid;
  /** The scanned document, and the selfie's record, whose picture follows later. */
  identifications: readonly Identification[];
  documentContentName: string;
  selfieContentName: string;
  notificationContact?: string | null;
  channel?: string;
}>;

type SelfieRequest = Readonly<{
  customerOuid: Ouid;
  identification: Identification;
  contentName: string;
  sandboxUuid: string;
}>;

type Identity = Readonly<{
  customer: CustomerIdentity & Readonly<{ ouid: Ouid }>;
  identifications?: readonly Identification[] | null;
}>;

type VerdictRequest = Identity & Readonly<{ sandboxUuid: string; contentName: string }>;

type IdentityUpdate = Identity & Readonly<{ notificationContact?: string | null; notes?: readonly OrderNote[] | null }>;

/** The exemption that a Malaysian's document is the certificate of. */
function exemptionsEarnedBy({ nationality }: NewIndividual, document: Identification | undefined): TaxExemption[] {
  if (!document || nationality !== SALES_TAX.exemptNationality) return [];
  return [
    {
      certificateNumber: document.identificationId,
      issuingJurisdiction: SALES_TAX.jurisdiction,
      reason: SALES_TAX.exemptionReason,
      startDateTime: platformNow(),
    },
  ];
}

/** The answer's `uuid` names the sandbox, and its first note holds what was read from the document. */
export async function initValidateIndividual(
  client: OperatorClient,
  request: DocumentRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { documentContentName: fileName, channel: description, ...rest } = request;
  const offerings = await client.api.fetchProductOfferings(context);
  const order = client.formatter.buildIndividualIdentificationsOrder({ ...rest, offerings, fileName, description });
  return client.api.draftProductOrder(order, context);
}

/** The answer's second note tells how well the selfie fits the document. */
export async function addIndividualIdentificationNote(
  client: OperatorClient,
  request: SelfieRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { customerOuid, identification, contentName, sandboxUuid } = request;
  const file = client.formatter.buildVlmrFileFromIndividualIdentification(customerOuid, identification, contentName);
  return client.api.addNoteToSandBoxProductOrder(sandboxUuid, client.formatter.buildNoteFromVlmrFile(file), context);
}

/** The status "VALIDATED" accepts the identity; "CAUTIOUS" means that it is still being checked. */
export async function finalizeValidateIndividual(
  client: OperatorClient,
  request: VerdictRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { customer, identifications, sandboxUuid, contentName } = request;
  const { formatter } = client;
  const individual = formatter.createIndividualFromCustomer(customer, identifications);
  const document = formatter.getIdentificationWithNric(identifications);
  const offerings = await client.api.fetchProductOfferings(context);
  const partyOfferings = formatter.getPartyOfferings(offerings);
  const customerOuid = customer.ouid;
  const order: ItemList = { orderItems: [] };

  formatter.addPartyProductToOrder(order, {
    customerOuid,
    party: individual,
    partyType: 'INDIVIDUAL',
    partyOfferings,
  });
  const contactMediums = individual.contactMediums ?? [];
  formatter.addContactMediumsToOrder(order, { customerOuid, contactMediums, partyOfferings });

  const newExemptions = exemptionsEarnedBy(individual, document);
  formatter.addTaxExemptionsToOrder(order, { customerOuid, newExemptions, offerings });

  const offering = partyOfferings.IDENTIFICATION;
  if (offering && document) {
    formatter.addIdentificationWithoutPicture(order, {
      customerOuid,
      identification: document,
      offering,
      contentName,
    });
  }
  return client.api.addOrderItemsToSandBoxProductOrder(sandboxUuid, order.orderItems, context);
}

/** Sends the whole identity in one order, without a sandbox. */
export async function validateIndividual(
  client: OperatorClient,
  update: IdentityUpdate,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { customer, identifications, notificationContact, notes } = update;
  const individual = client.formatter.createIndividualFromCustomer(customer, identifications);
  const document = client.formatter.getIdentificationWithNric(identifications);
  const party = { customerOuid: customer.ouid, party: individual, partyType: 'INDIVIDUAL' };
  const exemptionsToInstantiate = exemptionsEarnedBy(individual, document);
  return updateParty(client, { ...party, notificationContact, exemptionsToInstantiate, notes }, context);
}
