import type { SubscriptionLine } from '../library';
import { required } from '../library/required';
import { writeLinePreference } from '../library/telco/linePreference';
import type { CustomerPreference, LoginAnswer, LoginRequest, PasswordChange, PasswordReset } from '../records';
import type { RequestContext } from '../transport';
import { AccountReads } from './AccountReads';

/** Signing in and out, passwords, and the preferences that the platform keeps with the login. */
export class SignIn extends AccountReads {
  /** The transport takes the token from the answer. */
  login(request: LoginRequest, context?: RequestContext): Promise<LoginAnswer | null> {
    return this.api.login(request, context);
  }

  async logout(context?: RequestContext): Promise<void> {
    await this.api.logout(context);
  }

  /** Asks for the mail with the link. */
  async resetPassword(email: string, context?: RequestContext): Promise<void> {
    await this.api.resetPassword({ email }, context);
  }

  async updatePassword({ password, passwordToken }: PasswordReset, context?: RequestContext): Promise<void> {
    await this.api.updatePassword({ password, passwordToken }, context);
  }

  /** `password` is the new password, `passwordRenewal` the current one. */
  async changePassword({ password, passwordRenewal }: PasswordChange, context?: RequestContext): Promise<void> {
    await this.api.patchLogin({ password, passwordRenewal }, context);
  }

  async updateCustomerPreference(preference: CustomerPreference, context?: RequestContext): Promise<void> {
    await this.api.patchCustomerPreference(preference, context);
  }

  async updateLocale(
    { language, deviceId }: Readonly<{ language: string; deviceId?: string | null }>,
    context?: RequestContext,
  ): Promise<void> {
    const preference = await this.api.fetchCustomerPreference(context);
    if (preference) await this.updateCustomerPreference({ ...preference, language, deviceId }, context);
  }

  /** Stores each line's alias, and its position in the list as its rank. */
  async changePhoneLinesPreferences(
    lines: readonly Pick<SubscriptionLine, 'alias' | 'number'>[],
    deviceId?: string | null,
    context?: RequestContext,
  ): Promise<void> {
    // The map replaces the stored one: written without the login's entries, it would erase them.
    const { customerPreference } = required(await this.api.fetchLogin(context), 'Login');
    const characteristics = { ...customerPreference?.characteristics };
    lines.forEach(({ alias, number }, rank) => {
      if (number) characteristics[number] = writeLinePreference({ alias, rank });
    });
    await this.updateCustomerPreference({ characteristics, deviceId, ouid: customerPreference?.ouid }, context);
  }
}
