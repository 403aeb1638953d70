import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';

import type { AppEvents } from './appEvents';
import { quietCaller, vendors } from './vendors';

const tell = quietCaller(vendors.hasAppEvents);

export const appEvents: AppEvents = {
  start: () => tell(() => Settings.initializeSDK()),
  // An iPhone drops what comes before the start, and a kept session brings no sign-in that has started the service.
  log: name =>
    tell(() => {
      Settings.initializeSDK();
      return AppEventsLogger.logEvent(name);
    }),
};
