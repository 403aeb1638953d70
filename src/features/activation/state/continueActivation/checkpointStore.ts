import { platform } from '@/config/platform';

import { ContinueActivationStorage, type CheckpointKey } from './ContinueActivationStorage';

export type CheckpointEntries = Partial<Record<CheckpointKey, unknown>>;

let lastTurn: Promise<unknown> = Promise.resolve();

/** A checkpoint is several keys. Whatever changes them waits its turn, so that no save lands after a later clear. */
export function inTurn<Result>(work: () => Promise<Result>) {
  const turn = lastTurn.then(work);
  lastTurn = turn.catch(() => undefined);
  return turn;
}

/** Never fails. The step is written last, so it never names one whose data are missing. The web build saves nothing. */
export async function saveEntries(entries: CheckpointEntries) {
  if (!platform.isPhone) return;
  const { keys, setItem } = ContinueActivationStorage;
  const data = keys.filter(key => key in entries && key !== 'last_checkpoint');
  try {
    await inTurn(async () => {
      await Promise.all(data.map(key => setItem(key, entries[key])));
      if (entries.last_checkpoint) await setItem('last_checkpoint', entries.last_checkpoint);
    });
  } catch (error) {
    console.info('An activation checkpoint was not saved', error);
  }
}
