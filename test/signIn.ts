import { velmora } from '@/platform';

import { credentialsOf, type SampleCustomer } from '../e2e/support/customers';

/** Signs the platform client in, without a store. With one, see `signedInStore`. */
export async function signInAs(customer: SampleCustomer) {
  await velmora.login({ ...credentialsOf(customer), rememberMe: true, language: null, deviceId: null });
}
