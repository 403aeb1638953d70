import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';

import type { AppEvents } from './appEvents';
import { quietCaller, vendors } from './vendors';

const tell = quietCaller(vendors.hasAppEvents);

export const appEvents: AppEvents = {
  start: () => tell(() => Settings.initializeSDK()),
  // An iPhone drops an event that comes before the start. The app calls `start` at each sign-in, but a customer who is
  // still signed in needs none, so start the service here too.
  log: name =>
    tell(() => {
      Settings.initializeSDK();
      return AppEventsLogger.logEvent(name);
    }),
};
