import type { Amounts, Characteristics, OrderOuid, Ouid, WireAmount } from './common';
import type { NewIndividual, NewLogin } from './customer';
import type { Agreement, Product, ProductPrice, ProductRelationship } from './products';

export type OrderAction = 'ADD' | 'MODIFY' | 'DELETE' | 'NO_CHANGE';

export type VlmrFile = Readonly<{
  ouid?: Ouid;
  content?: Readonly<{ body?: string | null }>;
  customerOuid?: OrderOuid;
  fileName?: string;
  mediaType?: string | null;
  status?: string;
  /** What the platform read from an identity document (strings), or how well a selfie matches (numbers). */
  characteristics?: Readonly<Partial<Record<string, string | number>>> | null;
}>;

export type OrderNote = Readonly<{ date?: number; file?: VlmrFile; text?: string; vlmrFileOuid?: Ouid }>;

export type OrderItem = Readonly<{
  action?: OrderAction;
  billingAccountOuid?: OrderOuid;
  product: Product;
  productOfferingOuid?: Ouid;
}>;

/** An order as the platform returns it. The client sends an `OrderDraft`. */
export type ProductOrder = Readonly<{
  uuid?: string;
  category?: string;
  /** "IN_PROGRESS", then "COMPLETED" or "FAILED"; "HELD" for an order that is only checked. */
  state?: string;
  customerOuid?: OrderOuid;
  orderDate?: number;
  expectedCompletionDate?: number | null;
  priority?: string;
  amount?: Amounts;
  orderItems?: readonly OrderItem[];
  notes?: readonly OrderNote[];
}>;

/** An order that the platform holds, such as a change of plan that waits for the renewal. */
export type SandBoxRecord = Readonly<{
  uuid: string;
  type: string;
  status: string;
  productOrder?: ProductOrder | null;
}>;

/** Only the status "VALIDATED" means accepted. An answer without `errorCodeList` counts as no answer. */
export type OrderSubmissionResult = Readonly<{
  uuid?: string;
  status?: string;
  errorCodeList?: readonly string[];
  productOrder?: ProductOrder | null;
  customerOuid?: Ouid;
  characteristics?: Characteristics | null;
  dateTimeCreate?: number;
}>;

/** A key with the value undefined isn't sent. It says that the offering declares this characteristic. */
export type DraftCharacteristics = Record<string, unknown>;

/** A product in an order that isn't sent yet. The function that builds the order may still change it. */
export type ProductDraft = {
  ouid?: Ouid;
  agreements: readonly Agreement[];
  billingAccountOuid?: OrderOuid | null;
  characteristics: DraftCharacteristics;
  customerOuid?: OrderOuid;
  description?: string | null;
  name: string;
  orderDate?: number;
  productOfferingOuid: Ouid;
  productPrices: ProductPrice<WireAmount>[];
  productRelationships: ProductRelationship<OrderOuid>[];
  productSpecificationOuid?: Ouid;
  resourceOuid?: OrderOuid | null;
  startDateTime?: number | null;
  status: string;
  realizingService?: string | null;
  productSerialNumber?: string | null;
  endDateTime?: number | null;
};

/** A product that the customer already has, as an order sends it back. */
export type ExistingProductDraft = Omit<Product, 'characteristics'> & { characteristics?: DraftCharacteristics | null };

export type OrderItemDraft = {
  action: OrderAction;
  billingAccountOuid?: OrderOuid | null;
  product: ProductDraft | ExistingProductDraft;
  productOfferingOuid: Ouid;
};

export type OrderDraft = {
  category: string;
  customerOuid: OrderOuid;
  characteristics: DraftCharacteristics | null;
  description?: string | null;
  externalId: string;
  notificationContact?: string | null;
  orderDate: number;
  orderItems: OrderItemDraft[];
  state: 'ACKNOWLEDGED' | 'HELD';
  priority?: string;
  expectedCompletionDate?: number | null;
  requestedCompletionDate?: number | null;
  notes?: OrderNote[];
};

export type SignupRequest = Readonly<{
  individual?: NewIndividual | null;
  login?: NewLogin | null;
  productOrder: OrderDraft;
}>;
