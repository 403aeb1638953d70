import { preview } from '@/device/standIns/preview';

/** Returns the arguments of each recorded call of this name. */
export const callsTo = (name: string) => preview.calls.filter(call => call.name === name).map(call => call.args);

/** Forgets recorded calls and prepared answers. */
export function resetDevice() {
  preview.calls.length = 0;
  preview.answers = {};
}
