/** The platform's identifier of a record. It is compared and sent back exactly as it came. */
export type Ouid = string;

/** In an order, 0 and "0" stand for a record that doesn't exist yet. The platform tells the two apart. */
export type OrderOuid = Ouid | 0;

/** Epoch milliseconds. Without the field `startDateTime` a record is never valid; null means since 1970. */
export type Dated = Readonly<{ startDateTime?: number | null; endDateTime?: number | null }>;

export type Characteristics = Readonly<Partial<Record<string, string>>>;

/** A record that the client hands through without reading it. */
export type OpaqueRecord = Readonly<Record<string, unknown>>;

/** Cents. The offerings of a plan paid ahead carry theirs as decimal texts. */
export type WireAmount = number | string;

export type Amounts<Amount = number> = Readonly<{ dutyFreeAmount: Amount; taxIncludedAmount: Amount }>;

export type Price<Amount = number> = Amounts<Amount> &
  Readonly<{ currencyCode?: string; taxRate?: Amount; percentage?: number; priceType?: string }>;
