import { platform } from '@/config/platform';
import { createQueue } from '@/device/outcomes';

import { ContinueActivationStorage, type CheckpointKey } from './ContinueActivationStorage';

export type CheckpointEntries = Partial<Record<CheckpointKey, unknown>>;

/** A checkpoint is several keys. They are only read and changed in this queue, so that no save lands after a later clear. */
export const checkpointQueue = createQueue();

/** Never fails. The step is written last, so it never names one whose data are missing. The web build saves nothing. */
export async function saveEntries(entries: CheckpointEntries) {
  if (!platform.isPhone) return;
  const { keys, setItem } = ContinueActivationStorage;
  const data = keys.filter(key => key in entries && key !== 'last_checkpoint');
  try {
    await checkpointQueue.add(async () => {
      await Promise.all(data.map(key => setItem(key, entries[key])));
      if (entries.last_checkpoint) await setItem('last_checkpoint', entries.last_checkpoint);
    });
  } catch (error) {
    console.info('An activation checkpoint was not saved', error);
  }
}
