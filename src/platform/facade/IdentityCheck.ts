import type { CustomerIdentity } from '../library';
import { SALES_TAX } from '../library/app/orders';
import type { ItemList } from '../library/core/drafts';
import type { Identification, NewIndividual, OrderNote, Ouid, TaxExemption } from '../records';
import type { RequestContext } from '../transport';
import { OperatorReads } from './OperatorReads';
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
      startDateTime: Date.now(),
    },
  ];
}

/** The identity check is one order in a sandbox, filled in three steps: the document, the selfie, the verdict. */
export class IdentityCheck extends OperatorReads {
  /** The answer's `uuid` names the sandbox, and its first note holds what was read from the document. */
  async initValidateIndividual(request: DocumentRequest, context?: RequestContext): Promise<OrderAnswer> {
    const { documentContentName: fileName, channel: description, ...rest } = request;
    const offerings = await this.api.fetchProductOfferings(context);
    const order = this.formatter.buildIndividualIdentificationsOrder({ ...rest, offerings, fileName, description });
    return this.api.createProductOrder(order, context);
  }

  /** The answer's second note tells how well the selfie fits the document. */
  async addIndividualIdentificationNote(request: SelfieRequest, context?: RequestContext): Promise<OrderAnswer> {
    const { customerOuid, identification, contentName, sandboxUuid } = request;
    const file = this.formatter.buildVlmrFileFromIndividualIdentification(customerOuid, identification, contentName);
    return this.api.addNoteToSandBoxProductOrder(sandboxUuid, this.formatter.buildNoteFromVlmrFile(file), context);
  }

  /** The status "VALIDATED" accepts the identity; "CAUTIOUS" means that it is still being checked. */
  async finalizeValidateIndividual(request: VerdictRequest, context?: RequestContext): Promise<OrderAnswer> {
    const { customer, identifications, sandboxUuid, contentName } = request;
    const { formatter } = this;
    const individual = formatter.createIndividualFromCustomer(customer, identifications);
    const document = formatter.getIdentificationWithNric(identifications);
    const offerings = await this.api.fetchProductOfferings(context);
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
    return this.api.addOrderItemsToSandBoxProductOrder(sandboxUuid, order.orderItems, context);
  }

  /** Sends the whole identity in one order, without a sandbox. */
  async validateIndividual(update: IdentityUpdate, context?: RequestContext): Promise<OrderAnswer> {
    const { customer, identifications, notificationContact, notes } = update;
    const individual = this.formatter.createIndividualFromCustomer(customer, identifications);
    const document = this.formatter.getIdentificationWithNric(identifications);
    const party = { customerOuid: customer.ouid, party: individual, partyType: 'INDIVIDUAL' };
    const exemptionsToInstantiate = exemptionsEarnedBy(individual, document);
    return this.updateParty({ ...party, notificationContact, exemptionsToInstantiate, notes }, context);
  }
}
