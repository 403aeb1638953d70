/*
 * Runs the account flows over HTTP: registration, password reset and change, preference and
 * identity check. Helpers inside the groups play the first steps of a flow, and the tests go on
 * from what these return. `platform.control` shows what a client can't see, such as mails and
 * stored orders. Each test counts on fresh records: the first one registers zara, and later ones
 * need that address to be free.
 */
import type { Answer } from '../orders/journal';
import { HOUR } from '../time';
import { platformForTests, PRIVATE, PUBLIC, tryToSignIn } from './client';

const platform = platformForTests();
const PASSWORD = 'A-new-password';

describe('a registration', () => {
  async function register(email: string, { uuid = '', validationCode = '', password = PASSWORD } = {}) {
    const items = { LOGIN: { characteristics: { email, password } }, INDIVIDUAL: {} };
    const order = await platform.visitor.orderOf('REGISTRATION', items, { characteristics: { validationCode } });
    // Without a uuid, `uuid && …` adds nothing to the path and a new order is posted. With the
    // uuid "7", the order is put to `/productOrder/uuid/7`.
    return platform.visitor.ask<Answer>(
      uuid ? 'PUT' : 'POST',
      `${PUBLIC}/productOrder${uuid && `/uuid/${uuid}`}`,
      order,
    );
  }

  // The refusal is the expected first step: an order without a code brings the mail with the code,
  // and its uuid names the order to complete.
  async function begin(email: string) {
    const { uuid, errorCodeList } = await register(email);
    expect(errorCodeList).toEqual(['BAD_EMAIL_VALIDATION_CODE']);
    return { uuid, validationCode: (await platform.control.mails(email))[0]?.code };
  }

  test('needs the mailed code, which works once and for one address; the login works at once', async () => {
    const mailed = await begin('zara@example.com');
    const refused = { status: 'REFUSED', errorCodeList: ['BAD_EMAIL_VALIDATION_CODE'], uuid: mailed.uuid };
    // The refusal repeats the same uuid, so the order stays open. That is why the right code still
    // works after this wrong one.
    expect(await register('zara@example.com', { ...mailed, validationCode: '000000' })).toEqual(refused);
    // The right code, but with an address it wasn't mailed to.
    expect(await register('other@example.com', mailed)).toEqual(refused);

    const { status, customerOuid } = await register('zara@example.com', mailed);
    expect(status).toBe('VALIDATED');
    const zara = await platform.signIn('zara', PASSWORD);
    expect(await zara.read('/login')).toMatchObject({
      customerOuid,
      externalId: expect.stringMatching(/^[A-Z]{5}\d{4}$/),
    });

    expect(await register('other@example.com', mailed)).toEqual(refused);
    // The capital Z shows that addresses are compared without regard to case. The used code isn't
    // reported, only the taken address.
    expect((await register('Zara@example.com', mailed)).errorCodeList).toEqual(['EMAIL_ALREADY_USED']);
    // The stored orders mustn't hold the password that came in with the registration.
    expect(JSON.stringify(await platform.control.orders())).not.toContain(PASSWORD);
  });

  test('is dead after five wrong codes', async () => {
    const mailed = await begin('zara@example.com');
    for (let tries = 0; tries < 5; tries++) await register('zara@example.com', { ...mailed, validationCode: '000000' });
    // The sixth try has the right code. Only so does the refusal show that the order itself is
    // dead, and its error differs from that for a wrong code.
    expect((await register('zara@example.com', mailed)).errorCodeList).toEqual(['BAD_ORDER_VALIDATION_CODE']);
  });

  test('takes no password of seven characters', async () => {
    // The full list is compared: the missing mail code isn't reported beside the weak password.
    expect((await register('zara@example.com', { password: '1234567' })).errorCodeList).toEqual([
      'PASSWORD_STRENGTH_TOO_LOW',
    ]);
  });
});

describe('a reset link', () => {
  const path = `${PUBLIC}/login/reset/password`;

  // Returns a function that follows the link later, so a test can hold two links, or move the
  // clock, before using one.
  async function askForLink() {
    await platform.visitor.ask('POST', path, { email: 'aina@example.com' });
    // Takes the first mail as the latest. Without a mail, `start` is undefined and the check below
    // fails.
    const [start, passwordToken] = (await platform.control.mails('aina@example.com'))[0]?.link?.split('?token=') ?? [];
    expect(start).toBe(`${platform.url}/#login/resetPasswordConfirmation`);
    return async () => (await platform.visitor.send('PUT', path, { password: PASSWORD, passwordToken })).status;
  }

  test('sets the password once, and ends the old one, its sessions and older links', async () => {
    const session = await platform.signIn('aina');
    const [older, newer] = [await askForLink(), await askForLink()];
    // The calls run in this order. The older link is tried while the newer one is still unused, so
    // its 400 comes from the newer link's existence and not from a finished reset. The last 400
    // shows that a link works once.
    expect([await older(), await newer(), await newer()]).toEqual([400, 200, 400]);
    await platform.signIn('aina', PASSWORD);
    expect((await tryToSignIn(platform.url, 'aina@example.com', 'Sample-pass-1')).status).toBe(401);
    // This session was opened with the old password, before the reset.
    expect((await session.send('GET', `${PRIVATE}/login`)).status).toBe(401);
  });

  test('holds for an hour', async () => {
    const follow = await askForLink();
    // The argument is worked out while the spy still passes calls to the real clock. From then on,
    // time stands still one millisecond past the hour.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + HOUR + 1);
    expect(await follow()).toBe(400);
  });
});

test('a wrong current password is answered with 400, so the customer stays signed in', async () => {
  const aina = await platform.signIn('aina');
  const change = async (passwordRenewal: string) =>
    (await aina.send('PATCH', `${PRIVATE}/login`, { password: PASSWORD, passwordRenewal })).status;
  // The third change gives the new password as the current one. Its 200 shows that the second
  // change was stored and that this session outlived it.
  expect([await change('wrong'), await change('Sample-pass-1'), await change(PASSWORD)]).toEqual([400, 200, 200]);
});

test('a change of the preference keeps the other fields, and stores its values as texts', async () => {
  const chen = await platform.signIn('chen');
  // Leaves out `language`, so the "ms" expected below can only come from the stored preference.
  // The boolean comes back as the text "true".
  await chen.ask('PATCH', `${PRIVATE}/login/customerPreference`, {
    characteristics: { seen: true },
    deviceId: 'web-1',
  });
  expect(await chen.read('/login/customerPreference')).toEqual({
    ouid: '8301',
    language: 'ms',
    deviceId: 'web-1',
    characteristics: { seen: 'true' },
  });
});

describe('the identity check', () => {
  // Ten characters 200,000 times make 2,000,000, more than Fastify's default body limit of 1 MiB,
  // so the upload also needs the raised limit of the private routes.
  const PICTURE = 'UGljdHVyZQ'.repeat(200_000);
  const note = { file: { content: { body: PICTURE }, mediaType: 'image/png' } };

  async function goThrough() {
    const ben = await platform.signIn('ben');
    const document = await ben.order(
      'INDIVIDUAL',
      { IDENTIFICATION: { characteristics: { identificationType: 'SELFIE' } } },
      { notes: [note] },
    );
    const sandBox = `${PRIVATE}/sandBox/uuid/${document.uuid}/productOrder`;
    // Dina has a valid session but not this order. Another customer's uuid is answered like an
    // unknown one.
    expect((await (await platform.signIn('dina')).send('POST', `${sandBox}/note`, note)).status).toBe(404);
    const selfie = await ben.ask<Answer>('POST', `${sandBox}/note`, note);
    const items = await ben.itemsOf({
      INDIVIDUAL: { characteristics: { fullName: 'BEN CONTOH', nationality: 'MYS', birthdate: '01/31/1990' } },
      CONTACT_ADDRESS: { characteristics: { type: 'ID_ADDRESS', 'medium.city': 'Ipoh' } },
      TAX_EXEMPTION: { characteristics: { TAXEXEMPT_JURISDICTION: 'SST' } },
      IDENTIFICATION: { characteristics: { identificationType: 'IDENTITY_CARD', identificationId: '900131-14-1002' } },
    });
    // The items go to the same sandbox order as both pictures, and this last step brings the
    // verdict.
    const verdict = await ben.ask<Answer>('POST', `${sandBox}/orderItems`, items);
    return { document, selfie, verdict, records: await platform.control.customer('ben@example.com') };
  }

  test('reads the document, scores the selfie, and leaves the individual validated and exempt', async () => {
    const { document, selfie, verdict, records } = await goThrough();
    expect(document.productOrder).toMatchObject({
      notes: [{ file: { characteristics: { surnamesAndGivenNames: 'BEN CONTOH', sex: 'M' } } }],
    });
    // `{}` matches whatever the first note holds, so this checks that the selfie was added after
    // it.
    expect(selfie.productOrder).toMatchObject({
      notes: [{}, { file: { characteristics: { confidence: 92, probability: 0.97 } } }],
    });
    expect(verdict).toMatchObject({ status: 'VALIDATED', errorCodeList: [] });
    // The birthdate was sent month first, as "01/31/1990". `Date.UTC` counts months from 0, so
    // January is 0 here.
    expect(records.individual).toMatchObject({
      status: 'VALIDATED',
      fullName: 'BEN CONTOH',
      birthdate: Date.UTC(1990, 0, 31),
      contactMediums: [{ type: 'ID_ADDRESS', medium: { city: 'Ipoh' } }],
      identifications: [{ characteristics: { status: 'VALID', documentType: 'Malaysia - Id Card #1' } }],
    });
    expect(records.customerConnected.taxExemption).toMatchObject([{ issuingJurisdiction: 'SST' }]);
    // `PICTURE` repeats this text, so finding it once would mean that a picture was kept in the
    // records or the orders.
    expect(JSON.stringify([records, await platform.control.orders()]).includes('UGljdHVyZQ')).toBe(false);
  });

  test('writes nothing while the verdict is doubtful', async () => {
    // Must come before `goThrough`, which asks for the verdict.
    await platform.control.nextIdentityCheck({ verdict: 'CAUTIOUS' });
    const { verdict, records } = await goThrough();
    // The individual keeps the status from before the check, and no exemption is added, although
    // the items asked for one.
    expect([verdict.status, records.individual.status, records.customerConnected.taxExemption]).toEqual([
      'CAUTIOUS',
      'INITIALIZED',
      [],
    ]);
  });

  test('cannot be bypassed by a change of the profile that sends the refused document along', async () => {
    const emir = await platform.signIn('emir');
    await emir.buy('INDIVIDUAL', {
      INDIVIDUAL: { characteristics: { fullName: 'Emir Baharu' } },
      IDENTIFICATION: { characteristics: { identificationType: 'IDENTITY_CARD', identificationId: '950101-14-5555' } },
    });
    // The new name is stored, so the order went through, yet the document it carried stays
    // invalid.
    expect(await emir.read('/individual')).toMatchObject({
      fullName: 'Emir Baharu',
      identifications: [{ characteristics: { status: 'INVALID' } }],
    });
  });
});
