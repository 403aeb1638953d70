import { platform } from '@/config/platform';

import { recordCall } from '../standIns/preview';
import { recordedOnly } from '../standIns/standIns';
import type { EventParams } from './analytics';

interface AttributionOptions {
  devKey: string;
  appId?: string;
  isDebug: boolean;
  onInstallConversionDataListener: boolean;
  onDeepLinkListener: boolean;
  /** In seconds. */
  timeToWaitForATTUserAuthorization: number;
}

/** The attribution service. Each call resolves with its answer, or rejects with its error. */
export interface Attribution {
  start: (options: AttributionOptions) => Promise<unknown>;
  logEvent: (name: string, values: EventParams) => Promise<unknown>;
  setUserId: (id: string) => Promise<unknown>;
  deviceId: () => Promise<string | null>;
  anonymize: (isOn: boolean) => Promise<unknown>;
  stop: (isStopped: boolean) => Promise<unknown>;
  onConversionData: (listener: (data: unknown) => void) => void;
  onDeepLink: (listener: (data: unknown) => void) => void;
}

const succeeding =
  (name: string) =>
  async (...args: unknown[]) =>
    recordCall(name, args, () => 'Success');

export const attribution: Attribution = {
  start: succeeding('attribution.start'),
  logEvent: succeeding('attribution.logEvent'),
  setUserId: succeeding('attribution.setUserId'),
  deviceId: async () => recordCall('attribution.deviceId', [], () => (platform.isPreview ? 'preview-device' : null)),
  anonymize: succeeding('attribution.anonymize'),
  stop: succeeding('attribution.stop'),
  onConversionData: () => recordedOnly('attribution.onConversionData')(),
  onDeepLink: () => recordedOnly('attribution.onDeepLink')(),
};
