import { aProduct } from '@test/records';

import { AppConfig } from '@/config';

import { offeringNamed, offeringsOnSale, resourceKinds } from '../../../devserver/data/catalogue';
import { VlmrLibrary, type Individual, type ProductOffering } from '..';
import { Velmora } from '.';

const NOW = 1_767_225_600_000;
const ON_SALE_SINCE = 1_577_836_800_000;

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const storedIndividual: Individual = {
  ouid: 'person',
  status: 'VALIDATED',
  gender: 'FEMALE',
  nationality: 'MYS',
  contactMediums: [
    {
      ouid: 'home',
      type: 'BILLING_ADDRESS',
      prefered: true,
      startDateTime: 5,
      medium: { type: 'ADDRESS', city: 'Old' },
    },
    { type: 'ID_ADDRESS', startDateTime: 5, endDateTime: 6, medium: { type: 'ADDRESS', city: 'Ended' } },
  ],
  identifications: [{ identificationType: 'IDENTITY_CARD', identificationId: '900101' }],
};

const subscription = aProduct('SPELVAR', {
  ouid: 'line',
  productOfferingOuid: '100',
  characteristics: Object.freeze({ MODE: 'ON' }),
  agreements: [],
  productRelationships: [],
});

/**
 * Returns a client that reads a price list and one customer. It records what it writes, as the platform would read it.
 */
function recordingClient(offerings: readonly ProductOffering[] = offeringsOnSale) {
  const answers = Object.entries({
    productOffering: offerings,
    resourceSpecification: resourceKinds,
    individual: storedIndividual,
    product: [subscription, aProduct('RZMSISDN', { productOfferingOuid: '400', resourceOuid: 'number' })],
    resource: [{ ouid: 'number', resourceSerialNumber: '0123456701' }],
  });
  const sent: { to: string; body: unknown }[] = [];
  const config = () => ({ baseUrl: '', adaptorUrl: '', uiUrl: '', channel: 'APP_IOS' }) as const;
  const client = new Velmora(config, async (url, { method, body } = {}) => {
    if (!body) return answers.find(([name]) => url.endsWith(`/${name}`))?.[1] ?? null;
    sent.push({ to: `${method} ${url}`, body: JSON.parse(JSON.stringify(body)) });
    return { errorCodeList: [] };
  });
  return { client, sent };
}

// Parts of the requests that the platform expects.

type Fields = Record<string, unknown>;

const order = (category: string, notificationContact: string, orderItems: Fields[], fields?: Fields) => ({
  category,
  customerOuid: 'customer',
  characteristics: {},
  description: 'APP_IOS',
  externalId: 'TO_GENERATE',
  notificationContact,
  // Orders made in the same millisecond get different dates.
  orderDate: expect.any(Number),
  orderItems,
  state: 'ACKNOWLEDGED',
  ...fields,
});

const amounts = (dutyFreeAmount: number, taxIncludedAmount = dutyFreeAmount, taxRate = 0) => ({
  price: { dutyFreeAmount, taxIncludedAmount, taxRate },
});

type ItemFields = Fields & Partial<ReturnType<typeof amounts>> & { parent?: string; monthly?: boolean };

function item(name: string, ...parts: ItemFields[]) {
  const given = parts.reduce((all, part) => ({ ...all, ...part }), {});
  const {
    parent,
    monthly,
    price = amounts(0).price,
    action = 'ADD',
    billingAccountOuid = 'account',
    ...fields
  } = given;
  const productOfferingOuid = offeringNamed(name).ouid;
  const product = {
    agreements: [],
    billingAccountOuid,
    characteristics: {},
    customerOuid: 'customer',
    description: name,
    name,
    orderDate: NOW,
    productOfferingOuid,
    productPrices: [
      {
        description: name,
        name: `${name}_PRICE`,
        price: { currencyCode: 'MYR', percentage: 0, priceType: 'AMOUNT', ...price },
        priceType: monthly ? 'RECURRING' : 'ONE_TIME',
        recurringChargePeriod: monthly ? 'MONTH' : null,
        recurringChargePeriodNumber: monthly ? 1 : null,
        startDateTime: ON_SALE_SINCE,
        unitOfMeasure: null,
      },
    ],
    productRelationships: parent ? [{ targetProductOuid: parent, type: 'PARENT' }] : [],
    productSpecificationOuid: `9${productOfferingOuid}`,
    startDateTime: NOW,
    status: 'CREATED',
    ...fields,
  };
  return { action, billingAccountOuid, product, productOfferingOuid };
}

const onLine = { parent: 'line' };
const noAccount = { billingAccountOuid: 0 };
const onNewLine = { ...noAccount, parent: '100' };
const noCustomer = { ...noAccount, customerOuid: 0 };
const values = (characteristics: Fields) => ({ characteristics });
const serial = (productSerialNumber: string) => ({ productSerialNumber });

const newLine = { monthly: true, ...values({ MODE: 'ON' }) };
const plan = {
  monthly: true,
  ...values({ DATA_CREDIT: '0', VOICE_CREDIT: '0', SMS_CREDIT: '0', UPFRONT_DURATION: '' }),
};
const data = { monthly: true, realizingService: 'DATA', ...amounts(900), ...values({ DATA_CREDIT: '5242880' }) };
const calls = { monthly: true, realizingService: 'VOICE', ...amounts(500), ...values({ VOICE_CREDIT: '6000' }) };
const extraData = { monthly: true, realizingService: 'BONUS_DATA', ...values({ DATA_CREDIT: '5242880' }) };
const pricedVoucher = {
  ...amounts(470, 500),
  ...values({ VOUCHER_EXTERNAL_ID: 'WELCOME5', LABEL: 'RM5 off', DATA_CREDIT: '1024' }),
};
const card = { PAYMENT_MEAN_TYPE: 'BRAINTREE', authorizedTransactionType: 'DEBIT_CREDIT', braintreeNonce: 'nonce' };
const portedNumber = values({ RESOURCE_SERIAL_NUMBER: '0191234567' });
const porting = { ...serial('0191234567'), ...values({ MSISDN: '0191234567' }) };
const delivered = {
  ...amounts(1000, 1100, 10),
  ...values({
    DELIVERY_HOUSE_NUMBER: '',
    DELIVERY_STREET1: '7 Jalan Baru',
    DELIVERY_POSTCODE: '50450',
    DELIVERY_CITY: 'Kuala Lumpur',
    DELIVERY_REGION: '',
    DELIVERY_NAME: 'Aina',
    DELIVERY_CONTACT_NUMBER: '',
    DELIVERY_INSTRUCTION: 'Ring twice',
    DELIVERY_PARTNER: 'Rider',
    DELIVERY_LATITUDE: '',
    DELIVERY_LONGITUDE: '',
    DELIVERY_DROPSHIP_LOCATION: '',
    DELIVERY_TYPE: 'P',
    DELIVERY_TYPE_CODE: 'STD',
  }),
};
const billedAt = (startDateTime: number) =>
  values({
    ouid: 'home',
    type: 'BILLING_ADDRESS',
    prefered: true,
    startDateTime,
    'medium.type': 'ADDRESS',
    'medium.street1': '7 Jalan Baru',
    'medium.postCode': '50450',
    'medium.city': 'Kuala Lumpur',
  });
const person = values({
  givenName: ' ',
  familyName: 'Aina Contoh',
  fullName: 'Aina Contoh',
  gender: 'FEMALE',
  birthdate: 631_152_000_000,
  nationality: 'MYS',
  status: 'VALIDATED',
});
const exempted = (since: number) => ({
  billingAccountOuid: '0',
  resourceOuid: null,
  ...values({
    TAXEXEMPT_JURISDICTION: 'SST',
    TAXEXEMPT_CERTIFICATE: '900101',
    TAXEXEMPT_REASON: 'Malaysian',
    TAXEXEMPT_STARTDATE: since,
  }),
});
const unknownPerson = { birthdate: NOW, familyName: 'TO_BE_DEFINED', fullName: 'TO_BE_DEFINED', gender: 'MALE' };

function check(state: string, checked: Fields) {
  const email = `fakedevice1@${AppConfig.PLACEHOLDER_MAIL_DOMAIN}`;
  return {
    individual: {
      ...unknownPerson,
      characteristics: { NRIC_EDITED: 'false' },
      contactMediums: [],
      givenName: ' ',
      status: 'INITIALIZED',
    },
    login: {
      alias: 'fakeLogin',
      authorities: 'VLMR_USER',
      customerOuid: 0,
      customerPreference: {},
      email,
      password: AppConfig.PLACEHOLDER_PASSWORD,
      startDateTime: NOW,
    },
    productOrder: order('SIGNUP', email, [checked], { customerOuid: 0, expectedCompletionDate: NOW, state }),
  };
}

// What the callers pass in.

const email = 'aina@example.com';
const owner = { customerOuid: 'customer', billingAccountOuid: 'account' };
const line = { ...owner, subscriptionOuid: 'line' };
const address = { street1: '7 Jalan Baru', postCode: '50450', city: 'Kuala Lumpur' };
const taxExemptions = [
  { issuingJurisdiction: 'SST', certificateNumber: '900101', reason: 'Malaysian', startDateTime: 7 },
];
const customer = {
  ouid: 'customer',
  email,
  login: { email, customerOuid: 'customer' },
  givenName: ' ',
  familyName: 'Aina Contoh',
  fullName: 'Aina Contoh',
  gender: 'FEMALE',
  birthdate: 631_152_000_000,
  nationality: 'MYS',
  billingAddress: address,
  individual: storedIndividual,
};
const options = [
  { ...offeringNamed('OZVOICE_2_100'), type: 'VOICE' },
  { ...offeringNamed('OZDATA_5GB'), type: 'DATA' },
];
const voucher = {
  externalId: 'WELCOME5',
  characteristics: { LABEL: 'RM5 off', DATA_CREDIT: '1024', OTHER: 'stays behind' },
  productPrices: [{ price: { dutyFreeAmount: 470, taxIncludedAmount: 500 } }],
};
const portIn = { MSISDN: '0191234567' };
const scan = { contentBase64: 'c2Nhbg==', contentMediaType: 'image/png' };
const selfie = { ...scan, identificationType: 'SELFIE', identificationId: 'SELFIE_1' };
const identityCard = { ...scan, identificationType: 'IDENTITY_CARD', identificationId: '900101' };

async function simOrder(client: Velmora) {
  const formattedCatalog = await client.getCatalog();
  const offerings = formattedCatalog.PAYMENT_MEAN;
  return {
    formattedCatalog,
    taxExemptions,
    paymentMean: VlmrLibrary.createBraintreePaymentMean({ braintreeNonce: 'nonce', offerings }),
    deliveryCharacteristics: VlmrLibrary.buildDeliveryCharacteristics({
      address,
      contact: { name: 'Aina' },
      deliveryPartner: { DeliveryType: 'P', DeliveryPartner: 'Rider', Price: 10, TaxAmount: 1, TaxRate: 10 },
      extraFields: { deliveryInstruction: 'Ring twice' },
    }),
    orderUuid: 'not sent',
  };
}

interface Case {
  send: (client: Velmora) => Promise<unknown>;
  to?: string;
  body: unknown;
  /** If the price list lacks one of these offerings, the client must send nothing. */
  needs?: string[];
}

const cases: Record<string, Case> = {
  'a top-up': {
    send: client => client.topUp({ ...line, topUps: { DATA: offeringNamed('TZDATA_5GB') }, voucher, held: true }),
    body: order(
      'TOPUP',
      'TO_INJECT',
      [
        item('TZDATA_5GB', onLine, data, { monthly: false }, amounts(1200, 1272, 6)),
        item('PVOUCHER', onLine, pricedVoucher),
      ],
      { state: 'HELD' },
    ),
  },
  'a change of plan': {
    send: client =>
      client.changePlan({
        ...line,
        options,
        expectedCompletionDate: NOW + 5,
        bonuses: [offeringNamed('BZEXTRA5GB')],
        taxExemptions,
        unchangedProducts: [subscription],
        voucher,
      }),
    body: order(
      'CHANGEPLAN',
      'TO_INJECT',
      [
        item('PPELVAR', onLine, plan),
        item('OZDATA_5GB', onLine, data),
        item('OZVOICE_2_100', onLine, calls),
        item('BZEXTRA5GB', onLine, extraData),
        { action: 'NO_CHANGE', billingAccountOuid: 'account', product: subscription, productOfferingOuid: '100' },
        item('PVOUCHER', onLine, pricedVoucher),
      ],
      { expectedCompletionDate: NOW + 5 },
    ),
    needs: ['PPELVAR'],
  },
  'a change of plan at once, only checked': {
    send: client => client.changePlan({ ...line, options: [], expectedCompletionDate: null, held: true }),
    body: order('CHANGEPLAN', 'TO_INJECT', [item('PPELVAR', onLine, plan)], { state: 'HELD' }),
  },
  'the end of renewals': {
    send: client => client.changeSubscriptionMode({ customerOuid: 'customer', lineNumber: '0123456701', on: false }),
    body: order('SWITCH_MODE', 'TO_INJECT', [
      {
        action: 'MODIFY',
        billingAccountOuid: 'account',
        product: { ...subscription, ...values({ MODE: 'PENDING_OFF' }) },
        productOfferingOuid: '100',
      },
    ]),
  },
  'a wallet credit': {
    needs: ['DIRECT_BANKING'],
    send: client => {
      const directBanking = { orderId: 'bank-1', statusCode: '00', undeclared: 'dropped' };
      return client.creditWallet({ ...owner, amount: 500, directBanking, sendNotification: false, held: true });
    },
    body: order(
      'ACT',
      'TO_INJECT',
      [
        item('ACT_WALLET', amounts(500), values({ sendNotification: 'false' })),
        item('DIRECT_BANKING', values({ orderId: 'bank-1', statusCode: '00' })),
      ],
      { state: 'HELD' },
    ),
  },
  'a statement': {
    send: async client =>
      client.createTransactionHistoryNotificationOrder({
        ...owner,
        formattedCatalog: await client.getCatalog(),
        characteristics: { notificationType: 'TRANSACTION_HISTORY', historyStartDate: 0, historyEndDate: 9 },
      }),
    body: order(
      'ACT',
      'unused',
      [
        item(
          'ACTNOTIFICATION',
          values({ notificationType: 'TRANSACTION_HISTORY', historyStartDate: 0, historyEndDate: 9 }),
        ),
      ],
      { description: undefined, priority: 'transactionHistory' },
    ),
    needs: ['ACTNOTIFICATION'],
  },
  'a voucher': {
    send: client =>
      client.redeemVoucher({ ...owner, billingAccountOuid: 0, voucher: { externalId: 'HORSE', amount: 800 } }),
    body: order('VOUCHER', 'TO_INJECT', [
      item('PVOUCHER', noAccount, amounts(0, 800), values({ VOUCHER_EXTERNAL_ID: 'HORSE', LABEL: '' })),
    ]),
  },
  'a first card': {
    send: client =>
      client.changePaymentMean({
        customerOuid: 'customer',
        currentPaymentMeanOuid: 0,
        newPaymentMean: { type: 'BRAINTREE', braintreeNonce: 'nonce' },
        billingAccountOuids: ['11', '12'],
      }),
    body: order('PAYMENT_MEAN', 'unused', [
      item('BRAINTREEPAYMENTMEAN', noAccount, values({ ...card, OLD_PAYMENT_MEAN_OUID: 0 })),
      item('LINKPAYMENTMEAN', noAccount, values({ BILLING_ACCOUNT_OUIDS: '11,12', PAYMENT_MEAN_OUID: '0' })),
    ]),
    needs: ['BRAINTREEPAYMENTMEAN', 'LINKPAYMENTMEAN'],
  },
  'the removal of a card': {
    send: async client =>
      client.removePaymentMean({
        customerOuid: 'customer',
        paymentMeanOfferings: await client.getUnformattedCatalog(),
        paymentMean: { ouid: 'card' },
        channel: 'APP_IOS',
      }),
    body: order('PAYMENT_MEAN', 'unused', [
      item('UPDATE_PAYMENT_MEAN', noAccount, { action: 'DELETE', resourceOuid: null }, values({ ouid: 'card' })),
    ]),
    needs: ['UPDATE_PAYMENT_MEAN'],
  },
  'a suspension': {
    send: client => client.suspendContract(line),
    body: order('SUSPENSION', 'unused', [item('ACTSUSPENSION', onLine, values({ SUSPENSION_REASON: 'CUSTOMER' }))]),
    needs: ['ACTSUSPENSION'],
  },
  'a resumption': {
    send: client => client.unsuspendContract(line),
    body: order('REACTIVATION', 'unused', [item('AZREACTIVATION', onLine)]),
    needs: ['AZREACTIVATION'],
  },
  'a termination': {
    send: client => client.terminateContract(line),
    body: order('TERMINATION', 'unused', [item('ACTTERMINATION', onLine)]),
    needs: ['ACTTERMINATION'],
  },
  'a move to an eSIM': {
    send: client => client.simSwap({ ...line, simSerialNumber: '8960', isEsim: true }),
    body: order('CHANGE_RESOURCE', 'unused', [
      item('AZSIMSWAP', onLine),
      item('ESIM', onLine),
      item('RZESIM', onLine, amounts(500, 530, 6), serial('8960')),
    ]),
    needs: ['AZSIMSWAP', 'RZESIM'],
  },
  'a SIM with a number that is brought along': {
    send: async client =>
      client.orderNewSim({
        ...(await simOrder(client)),
        customerOuid: 'customer',
        billingAccountOuid: 0,
        notificationContact: email,
        offerings: Object.freeze([offeringNamed('OZDATA_5GB'), offeringNamed('PPELVAR')]),
        portIn,
        bonuses: { godfatherExternalId: 'CHENX1003', activationBonus: true },
        voucher,
      }),
    body: order(
      'SIGNUP',
      email,
      [
        item('OZDATA_5GB', onNewLine, data),
        item('PPELVAR', onNewLine, plan),
        item('SPELVAR', noAccount, newLine),
        item('AZSIMDELIVERY', onNewLine, delivered),
        item('RZMSISDN', onNewLine, portedNumber, { resourceOuid: null }),
        item('ZPORTAIN', onNewLine, porting),
        item('BMGM', onNewLine, noCustomer, serial('CHENX1003')),
        item('BZACTIVATIONREQUEST', onNewLine, noCustomer),
        item('PVOUCHER', onNewLine, pricedVoucher),
        item('BRAINTREEPAYMENTMEAN', noAccount, values(card)),
      ],
      { expectedCompletionDate: NOW },
    ),
    needs: ['SPELVAR', 'AZSIMDELIVERY', 'BMGM'],
  },
  'a free SIM for the customer 0': {
    send: async client =>
      client.orderSim({
        ...(await simOrder(client)),
        login: VlmrLibrary.initLogin({ email, customerOuid: 0 }),
        msisdnResourceOuid: 'free',
        held: true,
      }),
    body: order(
      'SIGNUP',
      email,
      [
        item('SPELVAR', noCustomer, newLine),
        item('AZSIMDELIVERY', onNewLine, noCustomer, delivered),
        item('RZMSISDN', onNewLine, noCustomer, { resourceOuid: 'free' }),
        item('TAX_EXEMPTION', exempted(7), { customerOuid: '0' }),
        item('BRAINTREEPAYMENTMEAN', noAccount, values(card), { customerOuid: '0' }),
      ],
      { customerOuid: 0, expectedCompletionDate: NOW, state: 'HELD' },
    ),
  },
  // The customer is a Malaysian without an exemption on record: only the eSIM is priced with tax.
  'the activation of a new line': {
    send: client =>
      client.activateSim({
        customer,
        simSerialNumber: '8960',
        isEsim: true,
        options,
        msisdnResourceOuid: 'free',
        identifications: [{ ...identityCard, identificationId: 'ignored' }],
        bonuses: { activationBonus: true },
        extraOfferings: [offeringNamed('BZEXTRA5GB')],
        voucher,
      }),
    body: order(
      'SIGNUP',
      email,
      [
        item('BZEXTRA5GB', onNewLine, extraData),
        item('SPELVAR', noAccount, newLine),
        item('OZVOICE_2_100', onNewLine, calls),
        item('OZDATA_5GB', onNewLine, data),
        item('PPELVAR', onNewLine, plan),
        item('RZESIM', onNewLine, amounts(500, 530, 6), serial('8960')),
        item('RZMSISDN', onNewLine, { resourceOuid: 'free' }),
        item('BZACTIVATIONREQUEST', onNewLine, serial('900101')),
        item('PVOUCHER', onNewLine, pricedVoucher),
      ],
      { expectedCompletionDate: NOW },
    ),
    needs: ['SPELVAR', 'PPELVAR', 'OZDATA_5GB', 'RZESIM'],
  },
  'the activation of an ordered line, only checked': {
    send: client =>
      client.activateSim({
        customer: { ...customer, individual: { status: 'INITIALIZED' } },
        simSerialNumber: '8960',
        subscription,
        options,
        portIn,
        identifications: [selfie, { ...identityCard, identificationId: 'shown now' }],
        bonuses: { activationBonus: true },
        held: true,
      }),
    body: order(
      'SIGNUP',
      email,
      [
        item('RZSIM', onLine, serial('8960')),
        item('RZMSISDN', onLine, portedNumber),
        item('ZPORTAIN', onLine, porting),
        item('BZACTIVATIONREQUEST', onLine, serial('shown now')),
        item('PPELVAR', onLine, plan),
        item('OZDATA_5GB', onLine, data),
        item('OZVOICE_2_100', onLine, calls),
      ],
      { expectedCompletionDate: NOW, state: 'HELD' },
    ),
    needs: ['RZSIM'],
  },
  'a change of the profile, with each exemption once': {
    send: client => client.updateCustomer({ customer: { ...customer, taxExemption: taxExemptions } }),
    body: order('INDIVIDUAL', 'unused', [
      item('INDIVIDUAL', noAccount, person),
      item('CONTACT_ADDRESS', noAccount, billedAt(5)),
      item('IDENTIFICATION', noAccount, values({ identificationId: '900101', identificationType: 'IDENTITY_CARD' })),
      item('TAX_EXEMPTION', exempted(7)),
    ]),
    needs: ['INDIVIDUAL'],
  },
  'an identity document': {
    send: client =>
      client.initValidateIndividual({
        customerOuid: 'customer',
        identifications: [scan, selfie],
        documentContentName: 'CERTIFICATE_1',
        selfieContentName: 'SELFIE_1',
        notificationContact: email,
        channel: '',
      }),
    body: order(
      'INDIVIDUAL',
      email,
      [item('IDENTIFICATION', noAccount, values({ ...selfie, contentBase64: undefined, contentName: 'SELFIE_1' }))],
      {
        description: '',
        notes: [
          {
            date: NOW,
            file: {
              content: { body: 'c2Nhbg==' },
              customerOuid: 'customer',
              fileName: 'CERTIFICATE_1',
              mediaType: 'image/png',
              status: 'CREATED',
            },
          },
        ],
      },
    ),
  },
  'the end of an identity check': {
    send: client =>
      client.finalizeValidateIndividual({
        customer,
        identifications: [identityCard, selfie],
        sandboxUuid: 'box',
        contentName: 'CERTIFICATE_1',
      }),
    to: 'POST /private/v1/sandBox/uuid/box/productOrder/orderItems',
    body: [
      item('INDIVIDUAL', noAccount, person),
      item('CONTACT_ADDRESS', noAccount, billedAt(NOW)),
      item('TAX_EXEMPTION', exempted(NOW)),
      item(
        'IDENTIFICATION',
        noAccount,
        values({ ...identityCard, contentBase64: undefined, contentName: 'CERTIFICATE_1' }),
      ),
    ],
    needs: ['INDIVIDUAL'],
  },
  'a registration with its code': {
    send: client =>
      client.register({
        credentials: { email, password: 'secret' },
        orderUuid: 'first',
        notificationContact: email,
        orderCharacteristics: { validationCode: '123456' },
      }),
    to: 'PUT /v1/productOrder/uuid/first',
    body: order(
      'REGISTRATION',
      email,
      [
        item('LOGIN', noCustomer, { resourceOuid: 0 }, values({ email, password: 'secret' })),
        item(
          'INDIVIDUAL',
          noCustomer,
          values({ ...unknownPerson, givenName: 'TO_BE_DEFINED', nationality: 'TO_BE_DEFINED', status: 'INITIALIZED' }),
        ),
      ],
      { customerOuid: 0, expectedCompletionDate: NOW, ...values({ validationCode: '123456' }) },
    ),
    needs: ['LOGIN', 'INDIVIDUAL'],
  },
  'the check of a SIM': {
    send: async client =>
      client.validateSim({ simSerialNumber: '8960', formattedCatalog: await client.getCatalog(), tag: 'device1' }),
    to: 'POST /v1/productOrder/signup',
    body: check('ACKNOWLEDGED', item('RZSIM', onNewLine, noCustomer, serial('8960'))),
    needs: ['RZSIM'],
  },
  'the check of a referral code': {
    send: client => client.validateGodfather({ referralCode: 'CHENX1003', tag: 'device1', orderUuid: 'first' }),
    to: 'PUT /v1/productOrder/signup/uuid/first',
    body: check('HELD', item('BMGM', onNewLine, noCustomer, serial('CHENX1003'))),
    needs: ['BMGM'],
  },
  'the check of the activation bonus': {
    send: client => client.validateActivationBonus({ tag: 'device1' }),
    to: 'POST /v1/productOrder/signup',
    body: check('HELD', item('BZACTIVATIONREQUEST', onNewLine, noCustomer)),
    needs: ['BZACTIVATIONREQUEST'],
  },
};

describe.each(Object.entries(cases))('%s', (_, { send, to = 'POST /private/v1/productOrder', body, needs = [] }) => {
  it('is sent in the form that the platform expects', async () => {
    const { client, sent } = recordingClient();
    await send(client);
    expect(sent).toEqual([{ to, body }]);
  });

  for (const missing of needs) {
    it(`is not sent when the price list lacks ${missing}`, async () => {
      const { client, sent } = recordingClient(offeringsOnSale.filter(({ name }) => name !== missing));
      await expect(send(client)).rejects.toThrow(missing);
      expect(sent).toEqual([]);
    });
  }
});

it("ignores fields of an order's head in a record that the caller spread into the request", async () => {
  const { client, sent } = recordingClient();
  const held = { ...owner, externalId: 'AINAX1001' };
  await client.orderNewSim(held);
  expect(sent).toMatchObject([{ body: { externalId: 'TO_GENERATE' } }]);
});

it.each<[string, Case['send']]>([
  ['Line not found', client => client.changeSubscriptionMode({ ...owner, lineNumber: '0100000000', on: true })],
  [
    'Payment type not supported',
    client => client.changePaymentMean({ ...owner, currentPaymentMeanOuid: 0, newPaymentMean: { type: 'WALLET' } }),
  ],
])('rejects with "%s" and sends nothing', async (message, send) => {
  const { client, sent } = recordingClient();
  await expect(send(client)).rejects.toThrow(message);
  expect(sent).toEqual([]);
});

test('no two orders have the same date, because the platform would take the second for a repetition', () => {
  const head = { category: 'TOPUP', customerOuid: 'customer', notificationContact: '', description: '' } as const;
  const dates = [1, 2, 3].map(() => VlmrLibrary.initProductOrder({ ...head, characteristics: null }).orderDate);
  expect(new Set(dates).size).toBe(3);
  expect(Math.min(...dates)).toBeGreaterThanOrEqual(NOW);
});
