/** The platform's identifier of a record. Compare it and send it back exactly as it came. */
export type Ouid = string;

/** In an order, 0 and "0" stand for a record that doesn't exist yet. Some orders need the number, others the string. */
export type OrderOuid = Ouid | 0;

/** Epoch milliseconds. Without `startDateTime` a record is never valid; with null it has been valid since 1970. */
export type Dated = Readonly<{ startDateTime?: number | null; endDateTime?: number | null }>;

export type Characteristics = Readonly<Partial<Record<string, string>>>;

/** A record that the client passes on without reading it. */
export type OpaqueRecord = Readonly<Record<string, unknown>>;

/** An amount in cents. The offerings of a plan paid ahead have it as a decimal string. */
export type WireAmount = number | string;

export type Amounts<Amount = number> = Readonly<{ dutyFreeAmount: Amount; taxIncludedAmount: Amount }>;

export type Price<Amount = number> = Amounts<Amount> &
  Readonly<{ currencyCode?: string; taxRate?: Amount; percentage?: number; priceType?: string }>;
