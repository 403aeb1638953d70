import type { Identification, OrderDraft, OrderNote, OrderOuid, ProductOffering, VlmrFile } from '../../records';
import type { ItemList } from '../core/drafts';
import type { OrderHead } from '../core/orders';
import { required } from '../required';
import { newProductsOf } from '../product';
import { Individuals } from './individuals';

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

/** Identity documents and selfies. A picture travels once, as the file of a note; items only name it. */
export class IdentityDocuments extends Individuals {
  static getIdentificationWithNric(identifications?: readonly Identification[] | null): Identification | undefined {
    return identifications?.find(({ identificationType: type }) => type === 'PASSPORT' || type === 'IDENTITY_CARD');
  }

  static buildVlmrFileFromIndividualIdentification(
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

  static buildNoteFromVlmrFile(file: VlmrFile, date = Date.now(), text?: string): OrderNote {
    return { date, file, text, vlmrFileOuid: file.ouid };
  }

  /** A scan whose type isn't known yet counts as the document. */
  static buildIndividualIdentificationsOrder(request: IdentificationsOrderRequest): OrderDraft {
    const { customerOuid, identifications, description, notificationContact = 'unused' } = request;
    const order = this.initProductOrder({ customerOuid, notificationContact, category: 'INDIVIDUAL', description });
    const ofType = (type: string) => identifications.find(({ identificationType }) => identificationType === type);

    const document = identifications.find(({ identificationType: type }) => type !== 'SELFIE' && type !== 'CUSTOM');
    if (document?.contentBase64) {
      const file = this.buildVlmrFileFromIndividualIdentification(customerOuid, document, request.fileName);
      this.addNotesToProductOrder([this.buildNoteFromVlmrFile(file)], order);
    }

    const offering = this.getPartyOfferings(request.offerings).IDENTIFICATION;
    const selfie = ofType('SELFIE');
    if (offering && selfie) {
      const contentName = request.selfieContentName;
      this.addIdentificationWithoutPicture(order, { customerOuid, identification: selfie, offering, contentName });
    }

    const custom = ofType('CUSTOM');
    if (!custom) return order;
    return this.addIdentificationsToOrder(order, {
      customerOuid,
      identifications: [custom],
      offering: required(offering, 'IDENTIFICATION Product offering'),
    });
  }

  /** The caller's record keeps its picture, for a second try. */
  static addIdentificationWithoutPicture(order: ItemList, request: NamedIdentification): void {
    const { customerOuid, identification, offering, contentName } = request;
    const identifications = [{ ...identification, contentBase64: null }];
    this.addIdentificationsToOrder(order, { customerOuid, identifications, offering });
    this.addIdentificationContentName(order, { identificationType: identification.identificationType, contentName });
  }

  /** Also where the offering doesn't declare a content name. */
  static addIdentificationContentName(
    order: ItemList,
    { identificationType, contentName }: Pick<Identification, 'identificationType' | 'contentName'>,
  ): void {
    for (const product of newProductsOf(order)) {
      if (product.name === 'IDENTIFICATION' && product.characteristics.identificationType === identificationType) {
        product.characteristics.contentName = contentName;
      }
    }
  }
}
