export type * from './records';
export { daysUntil, operatorDay, operatorHour, platformNow } from './clock';
export { parseJson } from './json';
export { orderNews, OrderOutcomeUnknown, velmoraApi, type ClientNews, type Period } from './api';
export {
  abandonLogins,
  AuthenticationTokenManager,
  clearToken,
  DASHBOARD_CACHE_DURATION,
  fetchAdapter,
  getConfig,
  heldToken,
  hostNameOf,
  isRefused,
  isSessionEnd,
  OutcomeUnknown,
  platformEvents,
  responseCache,
  tokenRestored,
  tokenSession,
  type EndedSession,
  type RequestContext,
} from './transport';
export * from './library';
export * from './facade';
