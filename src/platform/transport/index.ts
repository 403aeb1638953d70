export { AuthenticationTokenManager, type EndedSession } from './AuthenticationTokenManager';
export { getConfig, hostNameOf, type Channel, type PlatformConfig } from './config';
export { platformEvents } from './events';
export { fetchAdapter, fetchForEnded } from './fetchAdapter';
export { isRefused, isSessionEnd, OutcomeUnknown, unreadableAnswer } from './outcomes';
export { DASHBOARD_CACHE_DURATION, responseCache } from './responseCache';
export { abandonLogins, clearToken, heldToken, tokenRestored, tokenSession, untilSignOut } from './session';
export type { Fetch, RequestContext } from './types';
