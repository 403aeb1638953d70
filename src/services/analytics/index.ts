import { recordCall } from '@/device/preview';

export function reportError(error: Error) {
  recordCall('analytics.reportError', [error.message], () => undefined);
}
