import { getAnalytics, logEvent, setAnalyticsCollectionEnabled, setUserId } from '@react-native-firebase/analytics';

import type { Analytics } from './analytics';
import { quietCaller, vendors } from './vendors';

const tell = quietCaller(vendors.hasCloud);

export const analytics: Analytics = {
  isPresent: vendors.hasCloud,
  allow: isAllowed => tell(() => setAnalyticsCollectionEnabled(getAnalytics(), isAllowed)),
  logEvent: (name, params) => tell(() => logEvent(getAnalytics(), name, params)),
  setUserId: id => tell(() => setUserId(getAnalytics(), id)),
};
