// Samples for which the platform always gives the same outcome, so that every outcome can be seen without a switch in
// the app.

const table = <const Outcome>(rows: Record<string, Outcome>): ReadonlyMap<string | undefined, Outcome> =>
  new Map(Object.entries(rows));

export const outcomes = {
  /** By the line's ouid: the outcome of every order for that line. */
  line: table({ 50302: 'FAILED', 50303: 'SLOW', 50304: 'REFUSED', 50305: 'UNREADABLE' }),
  voucher: table({ LATE10: 'VOUCHER_EXPIRED' }),
  referralCode: table({ ENDED1001: 'GODFATHER_ERROR', FAMIL1001: 'GODFATHER_GODCHILD_NRIC' }),
  /** Listed as free, but already taken when the customer orders it. */
  phoneNumber: table({ '0128881007': 'MSISDN_NOT_AVAILABLE' }),
  deliveryPostcode: table({ 88000: 'NO_STANDARD_PARTNER', 93000: 'EXPRESS_CLOSED' }),
  cardNonce: table({ 'sample-card-declined': 'FAILED', 'sample-card-refused': 'REFUSED' }),
};

/** Cents off, by promotion code. */
export const promotions = table<number>({ SUMMER: 500 });
