// The identity check is one order in a sandbox, sent in three steps: the document, the selfie, and the customer's data.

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
  /** The scanned document, and the selfie's record. The picture of the selfie is sent in the next step. */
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

/** Returns the tax exemption of a Malaysian, with her identity document as the certificate. */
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

/**
 * Sends the document. The answer's `uuid` is the sandbox's, and its first note has what the platform read from the
 * document.
 */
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

/** Sends the selfie. The answer's second note says how well it matches the document. */
export async function addIndividualIdentificationNote(
  client: OperatorClient,
  request: SelfieRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { customerOuid, identification, contentName, sandboxUuid } = request;
  const file = client.formatter.buildVlmrFileFromIndividualIdentification(customerOuid, identification, contentName);
  return client.api.addNoteToSandBoxProductOrder(sandboxUuid, client.formatter.buildNoteFromVlmrFile(file), context);
}

/**
 * Sends the customer's data. The answer is the verdict: "VALIDATED" accepts the identity, and "CAUTIOUS" means that the
 * platform is still checking it.
 */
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
