import { preview } from '@/device/standIns/preview';

/** The arguments of each recorded call of that name. */
export const callsTo = (name: string) => preview.calls.filter(call => call.name === name).map(call => call.args);

/** Forgets recorded calls and prepared answers. */
export function resetDevice() {
  preview.calls.length = 0;
  preview.answers = {};
}
