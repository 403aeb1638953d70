import { platform } from '@/config/platform';
import { createQueue } from '@/device/outcomes';

import { ContinueActivationStorage, type CheckpointKey } from './ContinueActivationStorage';

export type CheckpointEntries = Partial<Record<CheckpointKey, unknown>>;

/** A checkpoint has several keys. Read and change them only in this queue, or a save could end after a later clear. */
export const checkpointQueue = createQueue();

/** Never fails, and saves nothing in the web build. Writes the step last, so that a stored step always has its data. */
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
