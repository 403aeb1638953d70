import type {
  BonusRequest,
  ChosenOption,
  CustomerIdentity,
  DeliveryDetails,
  DirectBankingParams,
  FormattedCatalog,
  NumberChoice,
  ProductOwner,
  ProviderPaymentMean,
  TaxExemptions,
  TopUpSelection,
} from '../library';
import type {
  AgreementSpecification,
  Identification,
  NewIndividual,
  NewLogin,
  NewPaymentMean,
  OpaqueRecord,
  OrderableOffering,
  OrderOuid,
  OrderSubmissionResult,
  OrderVoucher,
  Ouid,
  PaymentMean,
  Product,
  ProductOffering,
} from '../records';

/** The platform's unchanged answer, whether it accepted or refused the order. Null if the answer wasn't JSON. */
export type OrderAnswer = OrderSubmissionResult | null;

/** With `held`, the platform only checks and prices the order, and the customer buys nothing. */
export type VoucherOffer = Readonly<{ voucher?: OrderVoucher | null; held?: boolean }>;

export type LineReference = ProductOwner & Readonly<{ subscriptionOuid: Ouid }>;

export type RegistrationRequest = Readonly<{
  credentials: Readonly<{ email: string; password: string }>;
  individual?: NewIndividual | null;
  /** The `uuid` of the previous answer, from the second try on. */
  orderUuid?: string | null;
  notificationContact?: string | null;
  /** `validationCode` is the code that the platform mailed, or an empty string to ask for that mail. */
  orderCharacteristics?: OpaqueRecord | null;
}>;

/**
 * `paymentMean` is a new means of payment, which the order registers. `paymentMeanOuid` is a registered one, which the
 * order links to the billing accounts.
 */
export type SignUpPayment = Readonly<{
  paymentMean?: NewPaymentMean | null;
  billingAccountOuids?: readonly Ouid[] | null;
  paymentMeanOuid?: Ouid | null;
}>;

export type NewLineChoices = NumberChoice &
  VoucherOffer &
  Readonly<{
    bonuses?: BonusRequest | null;
    agreementSpecifications?: readonly AgreementSpecification[] | null;
  }>;

type SimOrderChoices = NewLineChoices &
  SignUpPayment &
  Readonly<{
    /** The plan, its options and their bonuses; none for a free SIM. */
    offerings?: readonly OrderableOffering[] | null;
    deliveryCharacteristics?: DeliveryDetails | null;
    formattedCatalog?: FormattedCatalog | null;
    orderUuid?: string | null;
    taxExemptions?: TaxExemptions;
  }>;

export type NewSimRequest = SimOrderChoices &
  ProductOwner &
  Readonly<{ notificationContact?: string | null; isEsim?: boolean }>;

export type FirstSimRequest = SimOrderChoices & Readonly<{ login: NewLogin }>;

export type SignUpLogin = Pick<NewLogin, 'email' | 'customerOuid'>;

export type ActivatingCustomer = CustomerIdentity &
  Readonly<{ ouid?: Ouid; email?: string | null; login?: SignUpLogin | null; taxExemption?: TaxExemptions }>;

export type ActivationChoices = NewLineChoices &
  Readonly<{
    customer: ActivatingCustomer;
    simSerialNumber: string;
    /** The line that was ordered before. Without one, the activation creates a line. */
    subscription?: Pick<Product, 'ouid' | 'billingAccountOuid'> | null;
    isEsim?: boolean;
  }>;

export type ActivationRequest = ActivationChoices &
  SignUpPayment &
  Readonly<{
    options: readonly ChosenOption[];
    /** Not sent if the platform has already validated the customer's identity. */
    identifications?: readonly Identification[] | null;
    orderUuid?: string | null;
    /** The offerings of a plan paid ahead, and the bonuses that come with the options. */
    extraOfferings?: readonly OrderableOffering[] | null;
  }>;

export type ChangePlanRequest = LineReference &
  VoucherOffer &
  Readonly<{
    options: readonly Pick<ChosenOption, 'ouid'>[];
    /** When the plan is to change. Without a date it changes at once. */
    expectedCompletionDate?: number | null;
    /** The offerings of a plan paid ahead, and the bonuses that come with the options. */
    bonuses?: readonly OrderableOffering[] | null;
    taxExemptions?: TaxExemptions;
    unchangedProducts?: readonly Product[] | null;
  }>;

export type TopUpRequest = LineReference &
  VoucherOffer &
  Readonly<{ topUps: TopUpSelection; taxExemptions?: TaxExemptions; directBanking?: DirectBankingParams | null }>;

export type WalletCreditRequest = ProductOwner &
  VoucherOffer &
  Readonly<{
    /** In cents. */
    amount: number;
    directBanking?: DirectBankingParams | null;
    sendNotification?: boolean;
  }>;

export type PaymentMeanChangeRequest = Readonly<{
  customerOuid: OrderOuid;
  /** 0 if the customer has none. */
  currentPaymentMeanOuid: OrderOuid;
  newPaymentMean: ProviderPaymentMean;
  billingAccountOuids?: readonly Ouid[] | null;
}>;

export type PaymentMeanRemovalRequest = Readonly<{
  customerOuid: OrderOuid;
  paymentMeanOfferings: readonly ProductOffering[];
  paymentMean: Pick<PaymentMean, 'ouid'>;
  channel: string;
  notificationContact?: string | null;
  taxExemptions?: TaxExemptions;
}>;

export type SimSwapRequest = LineReference & Readonly<{ simSerialNumber: string; isEsim?: boolean }>;

export type VoucherRedemptionRequest = ProductOwner &
  Readonly<{ voucher: OrderVoucher; subscriptionOuid?: Ouid | null; held?: boolean }>;
