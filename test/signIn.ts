import { velmora } from '@/platform';

import { sampleLogins } from '../devserver/data/customers';

/** Signs the platform client in as a sample customer, such as "aina". */
export async function signInAs(name: string) {
  const login = sampleLogins.find(({ email }) => email === `${name}@example.com`);
  if (!login) throw new Error(`There is no sample customer ${name}`);
  await velmora.login({ ...login, rememberMe: true, language: null, deviceId: null });
}
