import { withLocalPlatform } from '@test/localPlatform';
import { signInAs } from '@test/signIn';

import { velmora } from '..';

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

  expect((await velmora.getPhoneLines()).map(line => line.alias)).toEqual(['Mum\'s "old" one\\', 'Work', '', 'Mine']);
  const preference = await readPreference();
  expect(preference).toMatchObject({ deviceId: 'android-1', language: 'en' });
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

  await expect(change('wrong')).rejects.toMatchObject({ status: 400 });
  await change('Sample-pass-1');
  expect(await velmora.login({ email, password: 'A-new-pass-77' })).toMatchObject({ externalId: 'AINAX1001' });
});

it('sets a forgotten password with the token of the mailed link', async () => {
  await velmora.resetPassword(email);
  const [mail] = await local.control.mails(email);
  await velmora.updatePassword({ password: 'A-new-pass-77', passwordToken: mail?.link?.split('token=')[1] ?? '' });

  expect(await velmora.login({ email, password: 'A-new-pass-77' })).toMatchObject({ externalId: 'AINAX1001' });
});
