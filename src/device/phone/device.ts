import { platform } from '@/config/platform';

import { orElse, readOrNull } from '../outcomes';
import { recordCall } from '../standIns/preview';

/** Facts about the phone. A fact that can't be read is null. */
export interface Device {
  /** Such as "ms-MY". */
  languageTag: () => string | null;
  uniqueId: () => Promise<string | null>;
  model: () => string | null;
  hardwareId: () => string | null;
  systemVersion: () => string | null;
  hasHuaweiServices: () => Promise<boolean>;
}

const fact = (name: string, read: () => string) => () => readOrNull(() => recordCall(`device.${name}`, [], read));

export const device: Device = {
  languageTag: fact('languageTag', () => (platform.isBrowser ? navigator.language : 'en')),
  uniqueId: async () => fact('uniqueId', () => 'browser')(),
  model: fact('model', () => 'Browser'),
  hardwareId: fact('hardwareId', () => 'browser'),
  systemVersion: fact('systemVersion', () => '1.0'),
  hasHuaweiServices: () => orElse(false, () => recordCall('device.hasHuaweiServices', [], () => false)),
};
