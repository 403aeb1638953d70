/*
 * Turns the short description of a person into a complete customer record. The constructor opens
 * the customer, fills in the person and the checked document, and then hands the sample itself to
 * the person's `holds`, which adds lines, payments, activities, deliveries and vouchers through
 * the methods. They all write to the one `customer`, mostly through the helpers of the customer
 * folder. A line has to be added before its payments, since `payment` takes the record that `line`
 * returns.
 */
import { addDelivery, moveDelivery } from '../customer/deliveries';
import {
  aboutLine,
  aboutOfferings,
  aboutPayment,
  addActivity,
  addBalance,
  addPayment,
  listCharge,
  sumOf,
  type Payment,
} from '../customer/history';
import { addProduct, openLine, productsOf, setNumber, setSim, type ProductDetails } from '../customer/lines';
import { changeBalance, isTaxExempt, meanOfType, newCustomer, registeredMean, registerMean } from '../customer/person';
import type { Fields } from '../input';
import type { Bucket, Characteristics, Customer, Line, ProductStatus, Voucher } from '../records';
import { calendarDayOf, momentsFrom, type Offset } from '../time';

export interface Person {
  name: string;
  /** Printed beside the login when the platform starts. */
  goodFor: string;
  gender: 'FEMALE' | 'MALE';
  /**
   * A number is stored as it stands, in milliseconds. An offset is turned into a calendar day,
   * which keeps the age the same whenever the sample is made.
   */
  born: number | Offset;
  /** The number of a checked document. Without one, the platform knows nothing of the person. */
  document?: string;
  documentStatus?: 'INVALID';
  checked?: Offset;
  /** Malaysians are exempt from tax. */
  nationality?: 'SGP';
  brand?: 'FZ';
  language?: 'ms';
  pays?: 'card' | 'paypal';
  wallet?: number;
  loyalty?: Record<string, number>;
  /** Without it, the customer has asked not to see the promotion sheet again. */
  seesPromotion?: true;
  holds?: (sample: Sample) => void;
}

/**
 * What is left of a bucket and its full size, such as 14 GB of 20 GB. Without `more`, the bucket
 * is active from 18 days ago until 12 days from now.
 */
type Allowance = [
  name: string,
  left: number,
  of: number | 'infinity',
  more?: { from: Offset; to: Offset; status?: Bucket['status'] },
];

interface SampleLine {
  status?: ProductStatus;
  mode?: 'OFF';
  reason?: 'CUSTOMER' | 'AGENT';
  start?: Offset;
  renewal?: Offset;
  end?: Offset;
  alias?: string;
  sim?: string;
  portIn?: string;
  products: (string | [string, Partial<ProductDetails>])[];
  left?: Allowance[];
}

interface SamplePayment extends Partial<Pick<Payment, 'amount' | 'status' | 'reference'>> {
  /**
   * Has to carry its own minus sign, as in '-2d', because it goes to `at` unchanged.
   */
  ago: Offset;
  event: string;
  /** At the catalogue's price, unless cents are given. */
  charges?: (string | [name: string, cents: number])[];
  /** The type of its entry in the activity list. */
  activity?: string;
}

/**
 * The address depends on the name alone, in lower case, so the names of sample persons have to
 * differ in more than case.
 */
export const loginOf = ({ name }: Person, serial: number) => ({
  email: `${name.toLowerCase()}@example.com`,
  password: `Sample-pass-${serial}`,
});

/** Writes the records of one sample customer, with all dates counted from the same moment. */
export class Sample {
  readonly customer: Customer;
  readonly at: (offset: Offset) => number;
  private readonly origin: string;
  private rank = 0;
  /**
   * Shared by payments and balances without a payment. After one of each, the next payment has
   * number 3 and, by default, the reference REF3.
   */
  private transactions = 0;

  /**
   * The order matters: `newCustomer` needs a date from `at`, `identify` copies what `describe` has
   * written, and `holds` expects a finished person.
   */
  constructor(person: Person, { serial, now, origin }: { serial: number; now: number; origin: string }) {
    this.at = momentsFrom(now);
    this.origin = origin;
    this.customer = newCustomer({ serial, name: person.name, ...loginOf(person, serial), since: this.at('-300d') });
    this.describe(person, serial);
    if (person.document) this.identify(person, person.document, serial);
    person.holds?.(this);
  }

  private describe(person: Person, serial: number) {
    const { customer, at } = this;
    const {
      individual,
      login: { customerPreference },
    } = customer;
    individual.gender = person.gender;
    individual.birthdate = typeof person.born === 'number' ? person.born : calendarDayOf(at(person.born));
    individual.dateTimeLastModif = at(person.checked ?? '-200d');
    if (person.brand) customer.customerConnected.brand = person.brand;
    if (person.language) customerPreference.language = person.language;
    if (!person.seesPromotion) customerPreference.characteristics.ackCny2026 = 'true';
    if (person.pays) registerMean(customer, { ouid: `9${serial}03`, kind: person.pays, at: at('-100d') });
    customer.accountWallet.amount = person.wallet ?? 0;
    for (const [unit, balance] of Object.entries(person.loyalty ?? {})) changeBalance(customer, unit, balance);
  }

  private identify({ name, nationality, documentStatus }: Person, document: string, serial: number) {
    const { customer, at } = this;
    const address = {
      type: 'ADDRESS',
      street1: '1 Jalan Contoh',
      street2: '',
      postCode: '50450',
      city: 'Kuala Lumpur',
      stateOrProvince: 'Kuala Lumpur',
      country: 'MYS',
    };
    // The keys become the types, and their order decides the ids: for serial number 4 they run
    // from 8431 to 8434. Both addresses are one object here, so each medium is copied below;
    // otherwise a change to one address would change the other.
    const mediums = {
      BILLING_ADDRESS: address,
      ID_ADDRESS: address,
      EMAIL: { type: 'EMAIL', emailAddress: customer.email },
      HOME_CONTACT_NUMBER: { type: 'NUMBER', number: '0123456700' },
    };
    // Replaces the whole object, so the spread is needed to keep the gender and the birth date.
    customer.individual = {
      ...customer.individual,
      status: 'VALIDATED',
      familyName: `${name} Contoh`,
      fullName: `${name} Contoh`,
      nationality: nationality ?? 'MYS',
      contactMediums: Object.entries(mediums).map(([type, medium], index) => ({
        ouid: `8${serial}3${index + 1}`,
        type,
        prefered: true,
        startDateTime: at('-300d'),
        medium: { ...medium },
      })),
      identifications: [
        {
          ouid: `8${serial}41`,
          identificationType: nationality ? 'PASSPORT' : 'IDENTITY_CARD',
          identificationId: document,
          dateTimeCreate: at('-200d'),
          characteristics: {
            status: documentStatus ?? 'VALID',
            documentType: nationality ? 'Singapore - ePassport' : 'Malaysia - Id Card #1',
          },
        },
      ],
    };
    // Only a person without a `nationality` gets the exemption. It is entered before `holds` runs,
    // so it is in place for the payments made there.
    if (nationality) return;
    customer.customerConnected.taxExemption.push({
      issuingJurisdiction: 'SST',
      certificateNumber: document,
      reason: 'Malaysian',
      startDateTime: at('-300d'),
    });
  }

  /** Adds a line. The app sorts lines with an alias, even an empty one, in the order in which they are added here. */
  line(ouid: string, number: string | null, about: SampleLine): Line {
    const { customer, at } = this;
    // A renewal or an end that is left out stays undefined, while the start falls back to 18 days
    // ago.
    const line = openLine(customer, {
      ouid,
      status: about.status ?? 'ACTIVE',
      start: at(about.start ?? '-18d'),
      renewal: about.renewal && at(about.renewal),
      end: about.end && at(about.end),
      characteristics: { MODE: about.mode ?? 'ON', SUSPENSION_REASON: about.reason ?? '' },
    });
    if (number) setNumber(customer, line, number);
    if (about.sim) setSim(customer, line, about.sim);
    if (about.portIn)
      addProduct(customer, line, 'ZPORTAIN', { serial: about.portIn, characteristics: { MSISDN: about.portIn } });
    for (const product of about.products) {
      if (typeof product === 'string') addProduct(customer, line, product);
      else addProduct(customer, line, ...product);
    }
    // Buckets and the alias are filed under the number, so `left` and `alias` have no effect on a
    // line without one.
    if (!number) return line;

    customer.networkBucket[number] = (about.left ?? []).map(([name, value, max, more]) => ({
      name,
      value,
      status: more?.status ?? 'ACTIVE',
      startDateTime: at(more?.from ?? '-18d'),
      endDateTime: at(more?.to ?? '+12d'),
      characteristics: { maxValue: String(max) },
    }));
    // Compares with undefined because an empty alias counts too. The rank rises only here: the
    // first line with an alias gets 0 and the next 1, whatever lines lie between them.
    if (about.alias !== undefined) {
      customer.login.customerPreference.characteristics[number] = JSON.stringify({
        alias: about.alias,
        rank: this.rank++,
      });
    }
    return line;
  }

  /** Adds a line whose number comes from another operator, with the order still in progress. */
  portIn(ouid: string, { number, ported, uuid }: { number: string; ported: string; uuid: string }) {
    const line = this.line(ouid, number, {
      status: 'CREATED',
      start: '-1d',
      portIn: ported,
      products: ['PPELVAR', 'OZDATA40GB'],
    });
    // The order gets a copy with other characteristics, so the line's own product keeps its
    // number. If nothing is found, the spread adds nothing.
    const numberProduct = productsOf(this.customer, line).find(({ name }) => name === 'RZMSISDN');
    this.customer.productOrder.push({
      uuid,
      category: 'SIGNUP',
      state: 'IN_PROGRESS',
      customerOuid: line.customerOuid,
      orderDate: this.at('-1d'),
      orderItems: [
        { action: 'ADD', product: { ...numberProduct, characteristics: { RESOURCE_SERIAL_NUMBER: ported } } },
      ],
    });
  }

  /**
   * Counts up before use, so a customer's first id ends in -1. The customer is read at the call,
   * since this field is set before the constructor's body runs.
   */
  private nextTransaction = () => `T-${this.customer.customerConnected.ouid}-${++this.transactions}`;

  payment(line: Line, about: SamplePayment) {
    const { customer } = this;
    // Has to come before `reference` is put together, which reads the counter that this call
    // raises.
    const transactionId = this.nextTransaction();
    // A charge with its own cents is entered without tax; a bare name leaves price and tax to
    // `listCharge`.
    const charges = (about.charges ?? []).map(charge =>
      typeof charge === 'string'
        ? listCharge(charge, isTaxExempt(customer))
        : { name: charge[0], amount: charge[1], tax: 0 },
    );
    // If no mean is found, the payment is still added, with `meanOuid` undefined.
    const mean =
      about.reference === 'WALLET' || about.reference === 'LOYALTY'
        ? meanOfType(customer, about.reference)
        : registeredMean(customer);
    // An `amount` of 0 is kept, as only a missing one is replaced by the sum of the charges.
    const payment = {
      transactionId,
      line,
      charges,
      at: this.at(about.ago),
      event: about.event,
      status: about.status,
      amount: about.amount ?? sumOf(charges),
      reference: `${about.reference ?? 'REF'}${this.transactions}`,
      meanOuid: mean?.ouid,
    };
    addPayment(customer, payment);
    if (!about.activity) return;
    const parameters = {
      ...aboutPayment(payment),
      ...aboutLine(customer, line),
      ...aboutOfferings(charges.map(({ name }) => name)),
    };
    // The entry takes the payment's time, and its id is the transaction's with an N before it, so
    // the two can be matched.
    addActivity(customer, about.activity, parameters, { at: payment.at, ouid: `N${transactionId}` });
  }

  balanceWithoutPayment(ago: Offset) {
    addBalance(this.customer, this.nextTransaction(), this.at(ago));
  }

  activity(type: string, ago: Offset, parameters: Fields, ouid?: string) {
    addActivity(this.customer, type, parameters, { at: this.at(ago), ouid });
  }

  delivery(status: string, ago: Offset, type = 'S') {
    const delivery = addDelivery(this.customer, this.at(ago), {
      DELIVERY_TYPE: type,
      DELIVERY_PARTNER: 'Sample Express',
      DELIVERY_HOUSE_NUMBER: '1',
      DELIVERY_STREET1: 'Jalan Contoh',
      DELIVERY_STREET2: '',
      DELIVERY_POSTCODE: '50450',
      DELIVERY_CITY: 'Kuala Lumpur',
      DELIVERY_REGION: 'Kuala Lumpur',
      DELIVERY_INSTRUCTION: '',
    });
    moveDelivery(this.customer, delivery, { status, at: this.at(ago), origin: this.origin });
  }

  /**
   * The caller's characteristics come last, so they can override MAX_OCCURRENCE_NUMBER. The
   * returned object is the one in the customer's list, so later changes to it show there.
   */
  voucher(externalId: string, amount: number, labelCode: string, characteristics?: Characteristics) {
    const voucher: Voucher = {
      ouid: `V${externalId}`,
      externalId,
      labelCode,
      amount,
      dutyFreeAmount: amount,
      percentage: 0,
      status: 'AVAILABLE',
      endDateTime: this.at('+60d'),
      characteristics: { MAX_OCCURRENCE_NUMBER: '1', ...characteristics },
    };
    this.customer.voucher.push(voucher);
    return voucher;
  }
}
