import { recordedOnly } from '../standIns/standIns';

export interface CrashReports {
  log: (line: string) => void;
  /** Reports an error that didn't end the app. */
  recordError: (code: string | number, message: string) => void;
  setUserId: (id: string | null) => void;
  crash: () => void;
}

export const crashReports: CrashReports = {
  log: recordedOnly('crashReports.log'),
  recordError: recordedOnly('crashReports.recordError'),
  setUserId: recordedOnly('crashReports.setUserId'),
  crash: recordedOnly('crashReports.crash'),
};
