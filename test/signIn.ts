import { velmora } from '@/platform';

import { credentialsOf, type SampleCustomer } from './customers';

/** Signs the platform client in, without a store. For a test with a store, use `signedInStore`. */
export async function signInAs(customer: SampleCustomer) {
  await velmora.login({ ...credentialsOf(customer), rememberMe: true, language: null, deviceId: null });
}
