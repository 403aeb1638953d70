export type * from './records';
export { daysUntil, operatorDay, operatorHour, platformNow } from './clock';
export { parseJson } from './json';
export { OrderOutcomeUnknown, orderNews, velmoraApi, type OrderNews, type Period } from './api';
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
  NoAnswerInTime,
  OutcomeUnknown,
  PATIENCE,
  PATIENCE_WITH_PICTURE,
  platformEvents,
  responseCache,
  tokenRestored,
  tokenSession,
  withinTime,
  type RequestContext,
} from './transport';
export * from './library';
export * from './facade';
