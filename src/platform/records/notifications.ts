import type { Characteristics, OpaqueRecord, Ouid } from './common';
import type { PaymentMean } from './payments';

/** The parameters depend on the notification's type. Credits have names such as "DATA_CREDIT". */
export type NotificationParameters = OpaqueRecord &
  Readonly<{
    transactionId?: string;
    amountToPay?: number;
    /** The line's number. */
    primaryResourceValue?: string;
    paymentMeanOuid?: Ouid;
    paymentMean?: PaymentMean;
    order?: Readonly<{ orderItems?: readonly Readonly<{ productOfferingOuid: Ouid }>[] }>;
  }>;

export type PlatformNotification = Readonly<{
  ouid: Ouid;
  type: string;
  title?: string | null;
  body?: string | null;
  notificationDate?: number;
  dateTimeCreate: number;
  parameters?: NotificationParameters | null;
}>;

export type DocumentFile = OpaqueRecord & Readonly<{ characteristics?: Characteristics | null }>;

/** The operator's switches for the app, under dotted names such as "ekyc.tdi.activated". */
export type UiConfig = OpaqueRecord;
