export { crash, forgetUser, logUser, reportError, trackAnalyticsEvent, trackAnalyticsScreenView } from './facade';
export { startAttributionWhenAllowed } from './startAttribution';
