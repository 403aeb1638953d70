import { sampleLogins } from '../../devserver/data/customers';

/** A sample customer's first name as in her e-mail address, such as "aina". */
export type SampleCustomer = string;

export function credentialsOf(customer: SampleCustomer) {
  const login = sampleLogins.find(({ email }) => email.startsWith(`${customer}@`));
  if (!login) throw new Error(`The local platform has no sample customer "${customer}"`);
  return { email: login.email, password: login.password };
}
