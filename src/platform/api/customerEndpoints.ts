// Login, customer and person.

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
import { asRecord, type ApiRoots } from './ApiRoots';

export function login(
  roots: ApiRoots,
  { email, password, rememberMe, language, deviceId }: LoginRequest,
  context?: RequestContext,
) {
  const body = { customerPreference: { deviceId, language }, email, password, rememberMe };
  return asRecord<LoginAnswer>(
    roots.fetch(`${roots.getRootPublicUrl()}/login/jwt`, { body, context, method: 'POST', startsSession: true }),
  );
}

export function logout(roots: ApiRoots, context?: RequestContext) {
  return roots.fetchFromPrivateApi('/logout', context);
}

export function fetchLogin(roots: ApiRoots, context?: RequestContext) {
  return asRecord<LoginRecord>(roots.fetchFromPrivateApi('/login', context));
}

export function patchLogin(roots: ApiRoots, changes: PasswordChange, context?: RequestContext) {
  return roots.patchToPrivateApi('/login', changes, context);
}

export function fetchCustomerPreference(roots: ApiRoots, context?: RequestContext) {
  return asRecord<CustomerPreference>(roots.fetchFromPrivateApi('/login/customerPreference', context));
}

export function patchCustomerPreference(roots: ApiRoots, preference: CustomerPreference, context?: RequestContext) {
  return roots.patchToPrivateApi('/login/customerPreference', preference, context);
}

export function resetPassword(roots: ApiRoots, request: { email: string }, context?: RequestContext) {
  return roots.postToPublicApi('/login/reset/password', request, context);
}

export function updatePassword(roots: ApiRoots, request: PasswordReset, context?: RequestContext) {
  return roots.putToPublicApi('/login/reset/password', request, context);
}

export function fetchCustomer(roots: ApiRoots, context?: RequestContext) {
  return asRecord<Customer>(roots.fetchFromPrivateApi('/customer/connected', context));
}

export function fetchIndividual(roots: ApiRoots, context?: RequestContext) {
  return asRecord<Individual>(roots.fetchFromPrivateApi('/individual', context));
}

export function updateIndividual(roots: ApiRoots, individual: Individual, context?: RequestContext) {
  return roots.patchToPrivateApi('/individual', individual, context);
}

export function fetchOrganization(roots: ApiRoots, context?: RequestContext) {
  return asRecord<OpaqueRecord>(roots.fetchFromPrivateApi('/organization', context));
}

export function updateOrganization(roots: ApiRoots, organization: OpaqueRecord, context?: RequestContext) {
  return roots.patchToPrivateApi('/organization', organization, context);
}

export function fetchNotificationPreferences(roots: ApiRoots, context?: RequestContext) {
  return roots.fetchFromPrivateApi('/notificationPreference', context);
}

export function updateNotificationPreferences(roots: ApiRoots, preferences: unknown, context?: RequestContext) {
  return roots.putToPrivateApi('/notificationPreference', preferences, context);
}

export function fetchZendeskToken(roots: ApiRoots, context?: RequestContext) {
  return roots.fetchFromPrivateApi('/zendesk/login', context);
}
