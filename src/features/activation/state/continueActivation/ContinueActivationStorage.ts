import { storage } from '@/device/storage';

/** Keeps on the phone how far an activation got. */
export class ContinueActivationStorage {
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

  /** Never fails. */
  static async clear() {
    const removals = await Promise.allSettled(ContinueActivationStorage.keys.map(key => storage.remove(key)));
    const failure = removals.find(removal => removal.status === 'rejected');
    if (failure) console.info('An activation checkpoint was not removed', failure.reason);
  }
}
