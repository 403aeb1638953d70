// Identity documents and selfies. A picture is sent once, as the file of a note, and the order's items refer to its
// name.

import { platformNow } from '../../clock';
import type { Identification, OrderDraft, OrderNote, OrderOuid, ProductOffering, VlmrFile } from '../../records';
import type { ItemList } from '../core/drafts';
import { addNotesToProductOrder, initProductOrder, type OrderHead } from '../core/orders';
import { addIdentificationsToOrder, getPartyOfferings } from '../core/parties';
import { newProductsOf } from '../product';
import { required } from '../required';

type IdentificationsOrderRequest = Pick<OrderHead, 'customerOuid' | 'description' | 'notificationContact'> &
  Readonly<{
    identifications: readonly Identification[];
    offerings: readonly ProductOffering[];
    fileName?: string;
    selfieContentName?: string;
  }>;

type NamedIdentification = Readonly<{
  customerOuid: OrderOuid;
  identification: Identification;
  offering: ProductOffering;
  contentName?: string;
}>;

export function getIdentificationWithNric(
  identifications?: readonly Identification[] | null,
): Identification | undefined {
  return identifications?.find(({ identificationType: type }) => type === 'PASSPORT' || type === 'IDENTITY_CARD');
}

export function buildVlmrFileFromIndividualIdentification(
  customerOuid: OrderOuid,
  identification: Identification,
  fileName?: string,
): VlmrFile {
  return {
    content: { body: identification.contentBase64 },
    customerOuid,
    fileName: fileName || `${identification.identificationType}_${identification.identificationId}`,
    mediaType: identification.contentMediaType,
    status: 'CREATED',
  };
}

export function buildNoteFromVlmrFile(file: VlmrFile, date = platformNow(), text?: string): OrderNote {
  return { date, file, text, vlmrFileOuid: file.ouid };
}

/** If the type of a scan isn't known yet, it counts as the identity document. */
export function buildIndividualIdentificationsOrder(request: IdentificationsOrderRequest): OrderDraft {
  const { customerOuid, identifications, description, notificationContact = 'unused' } = request;
  const order = initProductOrder({ customerOuid, notificationContact, category: 'INDIVIDUAL', description });
  const ofType = (type: string) => identifications.find(({ identificationType }) => identificationType === type);

  const document = identifications.find(({ identificationType: type }) => type !== 'SELFIE' && type !== 'CUSTOM');
  if (document?.contentBase64) {
    const file = buildVlmrFileFromIndividualIdentification(customerOuid, document, request.fileName);
    addNotesToProductOrder([buildNoteFromVlmrFile(file)], order);
  }

  const offering = getPartyOfferings(request.offerings).IDENTIFICATION;
  const selfie = ofType('SELFIE');
  if (offering && selfie) {
    const contentName = request.selfieContentName;
    addIdentificationWithoutPicture(order, { customerOuid, identification: selfie, offering, contentName });
  }

  const custom = ofType('CUSTOM');
  if (!custom) return order;
  return addIdentificationsToOrder(order, {
    customerOuid,
    identifications: [custom],
    offering: required(offering, 'IDENTIFICATION Product offering'),
  });
}

/** Leaves the picture in the caller's record, as the app needs it for a second try. */
export function addIdentificationWithoutPicture(order: ItemList, request: NamedIdentification): void {
  const { customerOuid, identification, offering, contentName } = request;
  const identifications = [{ ...identification, contentBase64: null }];
  addIdentificationsToOrder(order, { customerOuid, identifications, offering });
  addIdentificationContentName(order, { identificationType: identification.identificationType, contentName });
}

/** Sets the name even if the offering doesn't declare such a characteristic. */
export function addIdentificationContentName(
  order: ItemList,
  { identificationType, contentName }: Pick<Identification, 'identificationType' | 'contentName'>,
): void {
  for (const product of newProductsOf(order)) {
    if (product.name === 'IDENTIFICATION' && product.characteristics.identificationType === identificationType) {
      product.characteristics.contentName = contentName;
    }
  }
}
