import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';

import type { AppEvents } from './appEvents';
import { quietCaller, vendors } from './vendors';

const tell = quietCaller(vendors.hasAppEvents);

export const appEvents: AppEvents = {
  start: () => tell(() => Settings.initializeSDK()),
  log: name => tell(() => AppEventsLogger.logEvent(name)),
};
