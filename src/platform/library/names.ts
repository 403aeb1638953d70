// Names and placeholders of the platform that several topics use. They have a file of their own because everything that
// a topic exports becomes an operation of the library.

/** In place of a customer and a billing account that don't exist yet. */
export const NO_OWNER = { customerOuid: 0, billingAccountOuid: 0 } as const;

/** In a link to billing accounts, stands for the means of payment that the same order registers. */
export const MEANS_OF_THIS_ORDER = '0';

export const LINK_OFFERING = 'LINKPAYMENTMEAN';
export const STRIPE_OFFERING = 'STRIPEPAYMENTMEAN';
export const NOTIFICATION_ACT = 'ACTNOTIFICATION';

/** The group of offerings without a service. Among the options, the group of the add-ons. */
export const DEFAULT_GROUP = 'DEFAULT';

/** Malaysians are exempt from the sales tax. */
export const SALES_TAX = { jurisdiction: 'SST', exemptNationality: 'MYS', exemptionReason: 'Malaysian' };
