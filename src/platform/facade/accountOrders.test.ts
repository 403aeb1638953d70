/*
 * Runs registration, identity checks and profile changes through the `velmora` client against a
 * local platform. Except for the registration, the tests sign in first and then read the customer
 * to build the request. `local.control` prepares stored data or answers on the platform's side.
 * `codesOf` turns an operation's answer into its list of refusal codes, where an empty list means
 * that nothing was refused. After a change, the customer is read again to see what was stored.
 */
import { withLocalPlatform } from '@test/localPlatform';
import { codesOf } from '@test/orders';
import { signInAs } from '@test/signIn';

import { responseCache, velmora } from '..';

const local = withLocalPlatform();

const billingAddress = { street1: '7 Jalan Baru', postCode: '10050', city: 'George Town' };
const passport = { identificationType: 'PASSPORT', identificationId: 'A1234567', contentBase64: 'cGFzc3BvcnQ=' };

it('hands on the code with which a registration is refused', async () => {
  const credentials = { email: 'aina@example.com', password: 'Orchid-lantern-42' };
  const sent = velmora.register({ credentials, orderCharacteristics: { validationCode: '' } });
  expect(await codesOf(sent)).toEqual(['EMAIL_ALREADY_USED']);
});

it('hands on a verdict that does not accept the identity', async () => {
  await signInAs('ben');
  const customer = await velmora.getCustomer();
  const names = { documentContentName: 'CERTIFICATE_1', selfieContentName: 'SELFIE_1' };
  const identifications = [passport, { identificationType: 'SELFIE' }];
  // Must come before the verdict, which refers to this reading by its sandbox uuid and repeats the
  // content name `CERTIFICATE_1`.
  const reading = await velmora.initValidateIndividual({ customerOuid: customer.ouid, identifications, ...names });

  const verdict = { customer, identifications, sandboxUuid: reading?.uuid ?? '', contentName: 'CERTIFICATE_1' };
  expect(await codesOf(velmora.finalizeValidateIndividual(verdict))).toEqual(['SELFIE_MISSING']);
});

it('validates an individual in one order, without an exemption for a foreigner', async () => {
  await signInAs('ben');
  // The nationality makes this customer a foreigner. In the check below, `taxExemption: []`
  // matches only an empty list, because `toMatchObject` compares the length of arrays.
  const customer = { ...(await velmora.getCustomer()), fullName: 'BEN SAMPLE', nationality: 'SGP' };
  await velmora.validateIndividual({ customer, identifications: [passport] });
  expect(await velmora.getCustomer()).toMatchObject({
    fullName: 'BEN SAMPLE',
    identification: { identificationId: 'A1234567' },
    taxExemption: [],
  });
});

describe('a change of the profile', () => {
  beforeEach(() => signInAs('aina'));
  // A function, not a constant, so that each test starts from the customer as stored at that
  // moment, after its own preparation. Only the family name is edited, yet the stored full name is
  // expected to follow it.
  const edit = async () => ({
    customer: { ...(await velmora.getCustomer()), familyName: 'Aina Baru', billingAddress },
  });

  it('is stored', async () => {
    await velmora.updateCustomer(await edit());
    expect(await velmora.getCustomer()).toMatchObject({ fullName: 'Aina Baru', billingAddress });
  });

  it('stores a first billing address', async () => {
    const { individual } = await local.control.customer('aina@example.com');
    // Empties the contact mediums, so the update finds no address to replace and has to add one.
    // The spread keeps the individual's other data.
    await local.control.changeCustomer('aina@example.com', { individual: { ...individual, contactMediums: [] } });
    await velmora.updateCustomer(await edit());
    expect(await velmora.getCustomer()).toMatchObject({ billingAddress });
  });

  it('takes null for no identifications', async () => {
    // Read before the answer is prepared, because the prepared body is this individual with
    // `identifications` set to null.
    const { individual } = await velmora.getCustomer();
    await local.control.answer({
      path: '/individual',
      status: 200,
      body: { ...individual, identifications: null },
      times: 0,
    });
    // The read above may have left its response in the cache. Without this call, `edit` could be
    // served from there and never meet the null.
    responseCache.invalidate();
    expect(await codesOf(velmora.updateCustomer(await edit()))).toEqual([]);
  });

  it('does not show when it is refused', async () => {
    // A deep copy, so that the comparison at the end still fails if the update changes the
    // returned object in place. Without it, both sides could be the same changed object.
    const before = structuredClone(await velmora.getCustomer());
    // Set just before the update, so that the refusal falls on that order.
    await local.control.nextOrder({ codes: ['CDB_MAINTENANCE'] });
    expect(await codesOf(velmora.updateCustomer(await edit()))).toEqual(['CDB_MAINTENANCE']);
    expect(await velmora.getCustomer()).toEqual(before);
  });
});
