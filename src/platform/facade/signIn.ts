// Signing in and out, passwords, and the preferences that the platform keeps with the login.

import type { SubscriptionLine } from '../library';
import { required } from '../library/required';
import { writeLinePreference } from '../library/telco/linePreference';
import type { CustomerPreference, LoginAnswer, LoginRequest, PasswordChange, PasswordReset } from '../records';
import { unreadableAnswer, type RequestContext } from '../transport';
import type { Client } from './Client';

/** Signs the customer in. The transport stores the token from the answer. */
export function login(client: Client, request: LoginRequest, context?: RequestContext): Promise<LoginAnswer | null> {
  return client.api.login(request, context);
}

export async function logout(client: Client, context?: RequestContext): Promise<void> {
  await client.api.logout(context);
}

/** Asks the platform to mail a link with which the customer can set a new password. */
export async function resetPassword(client: Client, email: string, context?: RequestContext): Promise<void> {
  await client.api.resetPassword({ email }, context);
}

export async function updatePassword(
  client: Client,
  { password, passwordToken }: PasswordReset,
  context?: RequestContext,
): Promise<void> {
  await client.api.updatePassword({ password, passwordToken }, context);
}

/** `password` is the new password, `passwordRenewal` the current one. */
export async function changePassword(
  client: Client,
  { password, passwordRenewal }: PasswordChange,
  context?: RequestContext,
): Promise<void> {
  await client.api.patchLogin({ password, passwordRenewal }, context);
}

export async function updateCustomerPreference(
  client: Client,
  preference: CustomerPreference,
  context?: RequestContext,
): Promise<void> {
  await client.api.patchCustomerPreference(preference, context);
}

export async function updateLocale(
  client: Client,
  { language, deviceId }: Readonly<{ language: string; deviceId?: string | null }>,
  context?: RequestContext,
): Promise<void> {
  const preference = await client.api.fetchCustomerPreference(context);
  if (!preference) throw unreadableAnswer();
  await updateCustomerPreference(client, { ...preference, language, deviceId }, context);
}

/** Stores each line's alias, and its position in the list as its rank. */
export async function changePhoneLinesPreferences(
  client: Client,
  lines: readonly Pick<SubscriptionLine, 'alias' | 'number'>[],
  deviceId?: string | null,
  context?: RequestContext,
): Promise<void> {
  // The platform replaces all stored entries with these, so keep the login's existing ones.
  const { customerPreference } = required(await client.api.fetchLogin(context), 'Login');
  const characteristics = { ...customerPreference?.characteristics };
  lines.forEach(({ alias, number }, rank) => {
    if (number) characteristics[number] = writeLinePreference({ alias, rank });
  });
  await updateCustomerPreference(client, { characteristics, deviceId, ouid: customerPreference?.ouid }, context);
}
