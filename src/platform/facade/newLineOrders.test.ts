/*
 * Runs sign-up, SIM and activation orders through the `velmora` facade against a local platform,
 * then checks the answers and the state that is read back. A test signs a customer in before it
 * builds a request, because the helpers read her account, the offers on sale and the free numbers
 * through the same facade. Outcomes are checked from two sides: by facade reads such as
 * `getSubscriptions`, and through `local.control`, which shows the mails and the requests that
 * reached the platform. The order of calls matters most for the new customer, whose registration,
 * identity, card and activation build on one another.
 */
import { withLocalPlatform } from '@test/localPlatform';
import { codesOf, complete, itemsSent, namesSent, onSale, readLine, registerCard, registeredCards } from '@test/orders';
import { signInAs } from '@test/signIn';

import { AppConfig } from '@/config';

import { velmora, VlmrLibrary, type NewSimRequest, type OrderAnswer } from '..';

const local = withLocalPlatform();

/**
 * One object serves as billing, identity and delivery address, so the expectations below can
 * compare what is read back with this same constant.
 */
const address = { street1: '7 Jalan Baru', postCode: '50450', city: 'Kuala Lumpur', stateOrProvince: 'Kuala Lumpur' };
/**
 * The table of checks below expects no error code for this serial number, so the activations can
 * use it as a SIM that nobody has.
 */
const UNUSED_SIM = '896000000000007001';

/**
 * Takes the first number offered and reserves nothing. It throws on an empty list, so that a test
 * stops here with the cause and not later on an undefined `ouid`.
 */
async function aFreeNumber() {
  const [number] = await velmora.getAvailablePhoneNumbers();
  if (!number) throw new Error('No number is free');
  return number;
}

describe('a new customer', () => {
  const credentials = { email: 'zara@example.com', password: 'Orchid-lantern-42' };

  // Registration takes three sends. An empty code is refused but makes the platform mail the real
  // one, then a wrong code is refused, then the mailed code is accepted. The later two carry the
  // `uuid` of the first answer, which ties them to the same order.
  async function register() {
    const send = (validationCode: string, orderUuid?: string) =>
      velmora.register({
        credentials,
        orderUuid,
        notificationContact: credentials.email,
        orderCharacteristics: { validationCode },
      });
    const first = await send('');
    expect(first).toMatchObject({ status: 'REFUSED', errorCodeList: ['BAD_EMAIL_VALIDATION_CODE'] });
    // The mail exists only after the refused first send, so this read can't move up.
    const code = (await local.control.mails(credentials.email))[0]?.code ?? '';

    // The wrong code must differ from the mailed one. For a mailed 000000 it is 000001, and for
    // any other code it is 000000.
    const wrongCode = code === '000000' ? '000001' : '000000';
    expect(await codesOf(send(wrongCode, first?.uuid))).toEqual(['BAD_EMAIL_VALIDATION_CODE']);
    // A wrong try doesn't use up the order: the `uuid` of the first answer is still accepted after
    // it.
    expect(await send(code, first?.uuid)).toMatchObject({ status: 'VALIDATED', errorCodeList: [] });
    // Registering doesn't sign her in here. The login has to come before `proveIdentity`, which
    // starts by reading the customer.
    await velmora.login(credentials);
  }

  // Three calls share one `sandboxUuid`: the first reads the document, the second compares the
  // selfie, and the third submits the customer's details for the verdict. The first one supplies
  // the uuid, so the order is fixed.
  async function proveIdentity() {
    const customer = await velmora.getCustomer();
    // Frozen, as the app needs the same pictures again for a second try.
    const scan = Object.freeze({ contentBase64: 'ZG9jdW1lbnQ=', contentMediaType: 'image/png' });
    // The spread copies `scan`, so the selfie has the same picture content but its own
    // identification. The fields are all strings, so a shallow freeze protects the whole object.
    const selfie = Object.freeze({ ...scan, identificationType: 'SELFIE', identificationId: 'SELFIE_1' });

    const reading = await velmora.initValidateIndividual({
      customerOuid: customer.ouid,
      identifications: [scan, selfie],
      documentContentName: 'CERTIFICATE_1',
      selfieContentName: 'SELFIE_1',
    });
    const sandboxUuid = reading?.uuid ?? '';
    // Notes are addressed by position: the document's reading is the first note, and the selfie's
    // comparison below is the second.
    expect(reading?.productOrder?.notes?.[0]?.file?.characteristics).toHaveProperty('documentType');

    const note = { customerOuid: customer.ouid, identification: selfie, contentName: 'SELFIE_1', sandboxUuid };
    const comparison = await velmora.addIndividualIdentificationNote(note);
    expect(comparison?.productOrder?.notes?.[1]?.file?.characteristics).toHaveProperty('confidence');

    // The number given here comes back twice after the verdict: as the customer's identification
    // and as the certificate number of her tax exemption.
    const card = Object.freeze({ ...scan, identificationType: 'IDENTITY_CARD', identificationId: '990101-14-2468' });
    // The birth date goes in as month/day/year text, 01/31/1999, and is read back as a UTC
    // timestamp. `Date.UTC(1999, 0, 31)` is the same day, as its months count from 0.
    const verdict = await velmora.finalizeValidateIndividual({
      customer: {
        ...customer,
        fullName: 'ZARA CONTOH',
        birthdate: '01/31/1999',
        nationality: 'MYS',
        billingAddress: address,
        idAddress: address,
      },
      identifications: [card, selfie],
      sandboxUuid,
      contentName: 'CERTIFICATE_1',
    });
    expect(verdict?.status).toBe('VALIDATED');
  }

  it('registers, proves who she is, registers a card and activates an eSIM', async () => {
    await register();
    // The exemption list is empty before the identity is proved. The same read afterwards shows
    // one exemption, so it must come from `proveIdentity`.
    expect(await velmora.getCustomer()).toMatchObject({ email: credentials.email, taxExemption: [] });

    await proveIdentity();
    expect(await velmora.getCustomer()).toMatchObject({
      fullName: 'ZARA CONTOH',
      birthdate: Date.UTC(1999, 0, 31),
      billingAddress: address,
      idAddress: address,
      identification: { identificationId: '990101-14-2468' },
      taxExemption: [{ issuingJurisdiction: 'SST', certificateNumber: '990101-14-2468', reason: 'Malaysian' }],
    });

    await registerCard();
    const number = await aFreeNumber();
    // No `subscription` is given, so this activation creates a line. The customer is read again
    // here, since the order needs her validated identity and her new exemption.
    await complete(
      velmora.activateSim({
        customer: await velmora.getCustomer(),
        simSerialNumber: (await velmora.getAvailableEsimSerialNumber()) ?? '',
        isEsim: true,
        options: await onSale('OZDATA_10GB', 'OZVOICE_2_200'),
        msisdnResourceOuid: number.ouid,
      }),
    );
    expect(await readLine(number.phoneNumber)).toMatchObject({
      status: 'ACTIVE',
      optionNames: ['OZDATA_10GB', 'OZVOICE_2_200'],
      price: { dutyFreeAmount: 2300 },
    });
  });
});

describe('a SIM order', () => {
  // Builds a full request for whoever is signed in, so `signInAs` must come first. `deliveryType`
  // picks the partner from the platform's answer for the postcode. If none has that type, `find`
  // gives undefined and the delivery is built without a partner.
  async function simOrder(deliveryType: string): Promise<NewSimRequest> {
    const customer = await velmora.getCustomer();
    const partners = (await velmora.postDeliveryCheck({ ECCustomer: { Postcode: '50450' } }))?.DeliveryPartnerList;
    return {
      customerOuid: customer.ouid,
      billingAccountOuid: 0,
      notificationContact: customer.email,
      offerings: await onSale('OZDATA_20GB', 'PPELVAR'),
      deliveryCharacteristics: VlmrLibrary.buildDeliveryCharacteristics({
        address,
        contact: { name: 'Dina', phoneNumber: '0123456789' },
        deliveryPartner: partners?.find(({ DeliveryType }) => DeliveryType === deliveryType),
      }),
      formattedCatalog: await velmora.getCatalog(),
      taxExemptions: customer.taxExemption,
    };
  }

  it('opens a line and a delivery, with a chosen number and with one from another operator', async () => {
    await signInAs('dina');
    const number = await aFreeNumber();
    // The first order names its number by `ouid`. The second gives `portIn` instead, so its
    // expectation checks the portability and not the number.
    await complete(velmora.orderNewSim({ ...(await simOrder('PL')), msisdnResourceOuid: number.ouid }));
    const portIn = VlmrLibrary.buildPortaInCharacs('0191234567');
    await complete(velmora.orderNewSim({ ...(await simOrder('S')), portIn }));

    const ordered = { status: 'CREATED', options: [{ name: 'OZDATA_20GB' }] };
    // `toMatchObject` ignores fields that aren't listed, but an array must have the same length.
    // So this also proves that there are exactly two lines, in the order in which they were
    // ordered.
    expect(await velmora.getSubscriptions()).toMatchObject([
      { ...ordered, line: { number: number.phoneNumber }, portability: null },
      { ...ordered, portability: { characteristics: portIn } },
    ]);
    const deliveries = await velmora.getResourceDeliveries();
    // The ids are sorted because the order of the deliveries isn't part of the check. PL gives the
    // premium delivery and S the standard one.
    expect(deliveries.map(({ deliveryMethod }) => deliveryMethod.id).sort()).toEqual([
      'PREMIUM_DELIVERY',
      'STANDARD_DELIVERY',
    ]);
    expect(deliveries).toMatchObject([{ deliveryAddress: address }, { deliveryAddress: address }]);
  });

  // Each row is `isEsim` and then whether a delivery is expected. Both rows send the same delivery
  // details, so `isEsim` alone decides whether the delivery product is in the order.
  it.each([
    [false, true],
    [true, false],
  ])('with isEsim %s has a delivery: %s', async (isEsim, isDelivered) => {
    await signInAs('dina');
    await velmora.orderNewSim({ ...(await simOrder('S')), isEsim });
    expect((await namesSent(local.control)).includes(VlmrLibrary.getSimDeliveryProductName())).toBe(isDelivered);
  });

  it('for the customer 0 goes to the signed-in customer, and registers her card', async () => {
    await signInAs('ben');
    const request = await simOrder('P');
    const offerings = request.formattedCatalog?.PAYMENT_MEAN;
    // `request` still holds the real `customerOuid` from `simOrder`. The line must reach ben
    // although the order itself is placed for customer 0.
    await complete(
      velmora.orderSim({
        ...request,
        login: VlmrLibrary.initLogin({ email: 'ben@example.com', customerOuid: 0 }),
        paymentMean: VlmrLibrary.createBraintreePaymentMean({ braintreeNonce: 'sample-card.ben', offerings }),
      }),
    );
    // The single entry proves that one line was opened for the customer who is signed in.
    expect(await velmora.getSubscriptions()).toMatchObject([{ status: 'CREATED' }]);
    expect(await registeredCards()).toHaveLength(1);
  });
});

it('activates an ordered line with other options than were ordered', async () => {
  await signInAs('gita');
  await complete(
    velmora.activateSim({
      customer: await velmora.getCustomer(),
      simSerialNumber: UNUSED_SIM,
      subscription: await readLine('0123456741'),
      options: await onSale('OZSMS10', 'OZDATA_5GB'),
    }),
  );
  // The options are compared in the order in which the line lists them, which isn't the order of
  // the request: OZSMS10 was passed first and comes back second.
  expect(await readLine('0123456741')).toMatchObject({ status: 'ACTIVE', optionNames: ['OZDATA_5GB', 'OZSMS10'] });
  // The request named its `subscription`, so the ordered line became active. An extra line would
  // raise this count.
  expect(await velmora.getSubscriptions()).toHaveLength(2);
});

describe('the activation of an ordered line', () => {
  // With `held` the platform only checks and prices the order, so these tests look at the items
  // sent and not at a changed line. The two reads can run side by side, but only once the sign-in
  // is done.
  async function activation() {
    await signInAs('gita');
    const [customer, subscription] = await Promise.all([velmora.getCustomer(), readLine('0123456741')]);
    return { customer, subscription, simSerialNumber: UNUSED_SIM, options: await onSale('OZDATA_5GB'), held: true };
  }

  it('carries the voucher', async () => {
    await velmora.activateSim({ ...(await activation()), voucher: { externalId: 'WELCOME5' } });
    expect(await namesSent(local.control)).toContain('PVOUCHER');
  });

  it('is paid ahead without the tax by a customer who is exempt', async () => {
    const request = await activation();
    const [validity] = await onSale('UPFRONT_DISCOUNT_90DAYS');
    const catalog = await velmora.getCatalog();
    // The option's own tax is put on each price of the offerings paid ahead. Without a tax on
    // those prices, equal amounts below would say nothing about the exemption.
    const { tax } = request.options[0]?.productsOfferingPrices[0] ?? {};
    const extraOfferings = VlmrLibrary.updateUpfrontProductOfferings(validity, request.options, catalog).map(
      offering => ({
        ...offering,
        productsOfferingPrices: offering.productsOfferingPrices.map(price => ({ ...price, tax })),
      }),
    );
    await velmora.activateSim({ ...request, extraOfferings });

    const ahead = (await itemsSent(local.control)).find(({ product }) => product.name === 'UPFRONT_PAYMENT');
    const { dutyFreeAmount, taxIncludedAmount } = ahead?.product.productPrices?.[0]?.price ?? {};
    // This line must stay with the next one. If the item were missing, both amounts would become
    // NaN, and `toBe` takes NaN as equal to NaN, so the equality alone would pass. The same goes
    // for two zeros.
    expect(Number(dutyFreeAmount)).toBeGreaterThan(0);
    expect(Number(taxIncludedAmount)).toBe(Number(dutyFreeAmount));
  });
});

it('includes the retired option of an ordered line, and leaves the decision to the platform', async () => {
  await signInAs('aina');
  const subscription = await readLine('0123456704');
  // The options are those that the line already has, the retired one included. The client sends
  // them as they are, and the refusal comes from the platform as an error code.
  const activation = { customer: await velmora.getCustomer(), subscription, options: subscription.options };
  expect(await codesOf(velmora.activateSim({ ...activation, simSerialNumber: UNUSED_SIM }))).toEqual(['EXPIRED_OFFER']);
});

describe('the checks', () => {
  const tag = 'device1';
  // These helpers return functions, because the table below is built before any test runs. The
  // request must start only after `signInAs`.
  const sim = (simSerialNumber: string) => async () =>
    velmora.validateSim({ simSerialNumber, formattedCatalog: await velmora.getCatalog(), tag });
  const referral = (referralCode: string) => () => velmora.validateGodfather({ referralCode, tag });
  const bonus = () => velmora.validateActivationBonus({ tag, orderUuid: 'earlier' });

  // The last column lists the expected error codes. An empty list means that the check was passed.
  it.each<[string, string, () => Promise<OrderAnswer>, string[]]>([
    ['an unused SIM', 'dina', sim(UNUSED_SIM), []],
    ['a SIM in use', 'dina', sim('896000000000000001'), ['SIM_NOT_AVAILABLE']],
    ['an unknown SIM', 'dina', sim('123456789012345678'), ['SIM_NOT_FOUND']],
    ['a good referral code', 'dina', referral('CHENX1003'), []],
    ['a referral code that has ended', 'dina', referral('ENDED1001'), ['GODFATHER_ERROR']],
    ['the bonus of a first line', 'dina', bonus, []],
    ['the bonus of a further line', 'chen', bonus, ['NOT_FIRST_SUBSCRIPTION']],
  ])('check %s and order nothing', async (_, name, check, codes) => {
    await signInAs(name);
    // The record is taken before and after the check. Equal copies show that the check changed
    // nothing, whether it passed or was refused.
    const before = await local.control.customer(`${name}@example.com`);
    expect(await codesOf(check())).toEqual(codes);
    expect(await local.control.customer(`${name}@example.com`)).toEqual(before);
    expect(await velmora.getProductOrders()).toEqual([]);
  });

  it.each(['PLACEHOLDER_MAIL_DOMAIN', 'PLACEHOLDER_PASSWORD'] as const)('send nothing without %s', async setting => {
    // The setting is put back in `finally`, so it returns although the call rejects, and the
    // rejection still reaches `rejects.toThrow`. The error has to name the setting.
    const replaced = jest.replaceProperty(AppConfig, setting, undefined);
    await expect(referral('CHENX1003')().finally(() => replaced.restore())).rejects.toThrow(setting);
    // Nobody signs in for this test, so the list would hold only what the check itself sends.
    expect(await local.control.requests()).toEqual([]);
  });
});
