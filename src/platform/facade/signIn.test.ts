/*
 * Checks that aliases, language and passwords can be changed without losing other stored data, and
 * then what becomes of an operation when its customer signs out or another signs in while it runs.
 * The tests of the first part sign in for themselves where they need to. Those of the second part
 * start signed in as `aina`, and most use `holdNextAnswer` to keep an answer back while the token
 * changes.
 */
import { withLocalPlatform } from '@test/localPlatform';
import { signInAs } from '@test/signIn';

import { clearToken, platformEvents, velmora } from '..';

const local = withLocalPlatform();

const email = 'aina@example.com';
const readPreference = async () => (await velmora.getCustomer()).login.customerPreference;

it('stores aliases and order of the lines, and keeps the other entries', async () => {
  await signInAs('aina');
  await velmora.changePhoneLinesPreferences(
    [
      { number: '0123456703', alias: 'Mum\'s "old" one\\' },
      { number: '01123456702', alias: 'Work' },
      { number: '0123456701', alias: 'Mine' },
      { alias: 'Without a number' },
    ],
    'android-1',
  );

  // Four lines come back although three were named, and the remaining one has an empty alias. The
  // first alias shows that quotes and a backslash survive being stored.
  expect((await velmora.getPhoneLines()).map(line => line.alias)).toEqual(['Mum\'s "old" one\\', 'Work', '', 'Mine']);
  const preference = await readPreference();
  expect(preference).toMatchObject({ deviceId: 'android-1', language: 'en' });
  // Ranks are positions in the list, counted from 0, so 'Work' gets 1 and 'Mine' gets 2. The entry
  // without a number has no key to be stored under. `ackCny2026` was there before and is kept.
  expect(preference?.characteristics).toEqual({
    '0123456701': '{"alias":"Mine","rank":2}',
    '01123456702': '{"alias":"Work","rank":1}',
    '0123456703': expect.any(String),
    ackCny2026: 'true',
  });
});

it('stores the language and keeps the aliases', async () => {
  await signInAs('aina');
  const before = await readPreference();
  await velmora.updateLocale({ language: 'ms', deviceId: 'ios-1' });

  expect(await readPreference()).toEqual({ ...before, language: 'ms', deviceId: 'ios-1' });
});

it('changes the password only for the current one', async () => {
  await signInAs('aina');
  const change = (passwordRenewal: string) => velmora.changePassword({ password: 'A-new-pass-77', passwordRenewal });

  // The refused attempt mustn't change the password, or the next call, which gives the old one as
  // the current one, would fail.
  await expect(change('wrong')).rejects.toMatchObject({ status: 400 });
  await change('Sample-pass-1');
  expect(await velmora.login({ email, password: 'A-new-pass-77' })).toMatchObject({ externalId: 'AINAX1001' });
});

it('sets a forgotten password with the token of the mailed link', async () => {
  await velmora.resetPassword(email);
  // No sign-in comes before this, as the token from the mail is enough. The test takes what
  // follows `token=` in the link.
  const [mail] = await local.control.mails(email);
  await velmora.updatePassword({ password: 'A-new-pass-77', passwordToken: mail?.link?.split('token=')[1] ?? '' });

  expect(await velmora.login({ email, password: 'A-new-pass-77' })).toMatchObject({ externalId: 'AINAX1001' });
});

describe('an operation under way', () => {
  beforeEach(() => signInAs('aina'));

  /** Holds back the platform's answer to the next request until the returned function is called. */
  function holdNextAnswer() {
    // Saved before the spy replaces it, so that the held request still goes out through the
    // original function.
    const send = globalThis.fetch;
    let release = () => {};
    const released = new Promise<void>(resolve => (release = resolve));
    // The spy removes itself on its first call, so just one request is held. That request is sent
    // at once, but its answer is passed on only when `released` has resolved too.
    const spy = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
      spy.mockRestore();
      const [response] = await Promise.all([send(...request), released]);
      return response;
    });
    return release;
  }

  it.each<[string, () => Promise<unknown>]>([
    ['aliases', () => velmora.changePhoneLinesPreferences([{ number: '0123456701', alias: 'Hers' }])],
    ['an order', () => velmora.registerToJaringanPrihatin({ customer: { ouid: '20001' } })],
  ])("doesn't send %s in the next customer's name", async (_, begin) => {
    // The answer is held while the token passes from `aina` to `ben`. For the aliases it is the
    // read of the login, and the write that would follow must not go out with `ben`'s token.
    const release = holdNextAnswer();
    const operation = begin();
    await clearToken();
    await signInAs('ben');
    release();
    await expect(operation).rejects.toThrow('SIGNED_OUT');
  });

  it('reports no refused token after a sign-out, as that would close the sign-in page', async () => {
    const onRefusal = jest.fn();
    const stopListening = platformEvents.on('UNAUTHORIZED_REQUEST', onRefusal);
    const release = holdNextAnswer();
    const read = velmora.getCustomer();
    await clearToken();
    release();
    await expect(read).rejects.toBeDefined();
    stopListening();
    expect(onRefusal).not.toHaveBeenCalled();
  });

  it('goes on when its own customer signs in again', async () => {
    const release = holdNextAnswer();
    const read = velmora.getCustomer();
    // The same customer signs in again, so the read must survive, unlike the operations above that
    // `ben` interrupts.
    await signInAs('aina');
    release();
    expect(await read).toMatchObject({ email });
  });

  it('still reads what is public after a sign-out', async () => {
    const read = velmora.getCatalog();
    await clearToken();
    expect((await read).allPlans).not.toEqual([]);
  });
});
