import { crash, getCrashlytics, log, recordError, setUserId } from '@react-native-firebase/crashlytics';

import type { CrashReports } from './crashReports';
import { quietCaller, vendors } from './vendors';

const tell = quietCaller(vendors.hasCloud);

export const crashReports: CrashReports = {
  log: line => tell(() => log(getCrashlytics(), line)),
  recordError: (code, message) => tell(() => recordError(getCrashlytics(), new Error(message), String(code))),
  setUserId: id => tell(() => setUserId(getCrashlytics(), id ?? '')),
  crash: () => tell(() => crash(getCrashlytics())),
};
