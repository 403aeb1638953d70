import { app } from '@/device/phone/app';
import { storage } from '@/device/phone/storage';
import { dayjs } from '@/i18n';
import { isRecord } from '@/services/records';

export type CheckpointKey = (typeof ContinueActivationStorage.keys)[number];

/** Stores on the phone how far an activation has got, so that the customer can resume it. */
export class ContinueActivationStorage {
  static readonly daysExpire = 3;

  static readonly keys = [
    'last_checkpoint',
    'simcard_type',
    'simcard_serial_number',
    'selected_subscription',
    'phone_number_entities',
    'phone_number',
    'keep_number',
    'activation_code',
    'app_version',
    'external_id',
    'identification_timestamp',
  ] as const;

  /** Read once, so that nothing expires while the app that has written it still runs. */
  static readonly currentDate = new Date();

  static expireAt() {
    return dayjs(ContinueActivationStorage.currentDate).add(ContinueActivationStorage.daysExpire, 'day').toDate();
  }

  static setItem(key: CheckpointKey, value: unknown) {
    return storage.set(key, JSON.stringify({ value, expireAt: ContinueActivationStorage.expireAt() }));
  }

  /** With less than a whole day left, returns null and removes all entries. Throws if the entry isn't JSON. */
  static async getItem(key: CheckpointKey): Promise<unknown> {
    const entry: unknown = JSON.parse((await storage.get(key)) ?? 'null');
    if (!isRecord(entry)) return undefined;
    const { value, expireAt } = entry;
    if (typeof expireAt === 'string' && dayjs(expireAt).diff(ContinueActivationStorage.currentDate, 'day') <= 0) {
      await ContinueActivationStorage.clear();
      return null;
    }
    return value;
  }

  static removeItem(key: CheckpointKey) {
    return storage.remove(key);
  }

  /** Never fails. */
  static async clear() {
    const removals = await Promise.allSettled(ContinueActivationStorage.keys.map(ContinueActivationStorage.removeItem));
    const failure = removals.find(removal => removal.status === 'rejected');
    if (failure) console.info('An activation checkpoint was not removed', failure.reason);
  }

  /** Removes everything if another version of the app has stored it. */
  static async validateAppVersion() {
    const version = app.version();
    if (version === (await ContinueActivationStorage.getItem('app_version'))) return;
    await ContinueActivationStorage.clear();
    await ContinueActivationStorage.setItem('app_version', version);
  }
}
