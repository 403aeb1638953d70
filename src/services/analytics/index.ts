export type { EventParams } from '@/device/vendors/analytics';

export { crash, forgetUser, logUser, reportError, trackAnalyticsEvent, trackAnalyticsScreenView } from './facade';
export { startAttributionWhenAllowed } from './startAttribution';
