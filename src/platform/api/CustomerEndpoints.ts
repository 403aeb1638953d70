import type {
  Customer,
  CustomerPreference,
  Individual,
  LoginAnswer,
  LoginRecord,
  LoginRequest,
  OpaqueRecord,
  PasswordChange,
  PasswordReset,
} from '../records';
import type { RequestContext } from '../transport';
import { asRecord } from './ApiRoots';
import { CatalogEndpoints } from './CatalogEndpoints';

/** Login, customer and person. */
export class CustomerEndpoints extends CatalogEndpoints {
  login({ email, password, rememberMe, language, deviceId }: LoginRequest, context?: RequestContext) {
    const body = { customerPreference: { deviceId, language }, email, password, rememberMe };
    return asRecord<LoginAnswer>(
      this.fetch(`${this.getRootPublicUrl()}/login/jwt`, { body, context, method: 'POST', startsSession: true }),
    );
  }

  logout(context?: RequestContext) {
    return this.fetchFromPrivateApi('/logout', context);
  }

  fetchLogin(context?: RequestContext) {
    return asRecord<LoginRecord>(this.fetchFromPrivateApi('/login', context));
  }

  patchLogin(changes: PasswordChange, context?: RequestContext) {
    return this.patchToPrivateApi('/login', changes, context);
  }

  fetchCustomerPreference(context?: RequestContext) {
    return asRecord<CustomerPreference>(this.fetchFromPrivateApi('/login/customerPreference', context));
  }

  patchCustomerPreference(preference: CustomerPreference, context?: RequestContext) {
    return this.patchToPrivateApi('/login/customerPreference', preference, context);
  }

  resetPassword(request: { email: string }, context?: RequestContext) {
    return this.postToPublicApi('/login/reset/password', request, context);
  }

  updatePassword(request: PasswordReset, context?: RequestContext) {
    return this.putToPublicApi('/login/reset/password', request, context);
  }

  fetchCustomer(context?: RequestContext) {
    return asRecord<Customer>(this.fetchFromPrivateApi('/customer/connected', context));
  }

  fetchIndividual(context?: RequestContext) {
    return asRecord<Individual>(this.fetchFromPrivateApi('/individual', context));
  }

  updateIndividual(individual: Individual, context?: RequestContext) {
    return this.patchToPrivateApi('/individual', individual, context);
  }

  fetchOrganization(context?: RequestContext) {
    return asRecord<OpaqueRecord>(this.fetchFromPrivateApi('/organization', context));
  }

  updateOrganization(organization: OpaqueRecord, context?: RequestContext) {
    return this.patchToPrivateApi('/organization', organization, context);
  }

  fetchNotificationPreferences(context?: RequestContext) {
    return this.fetchFromPrivateApi('/notificationPreference', context);
  }

  updateNotificationPreferences(preferences: unknown, context?: RequestContext) {
    return this.putToPrivateApi('/notificationPreference', preferences, context);
  }

  fetchZendeskToken(context?: RequestContext) {
    return this.fetchFromPrivateApi('/zendesk/login', context);
  }
}
