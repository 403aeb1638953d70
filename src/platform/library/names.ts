// The platform's words and stand-in values that several topics use. They stay here: what a topic exports is an operation.

/** Stands for a customer and a billing account that don't exist yet. */
export const NO_OWNER = { customerOuid: 0, billingAccountOuid: 0 } as const;

/** Stands in a link for the means that the same order registers. */
export const MEANS_OF_THIS_ORDER = '0';

export const LINK_OFFERING = 'LINKPAYMENTMEAN';
export const STRIPE_OFFERING = 'STRIPEPAYMENTMEAN';
export const NOTIFICATION_ACT = 'ACTNOTIFICATION';

/** The group of offerings without a service, and of add-ons among the options. */
export const DEFAULT_GROUP = 'DEFAULT';

/** Malaysians are exempt from the sales tax. */
export const SALES_TAX = { jurisdiction: 'SST', exemptNationality: 'MYS', exemptionReason: 'Malaysian' };
