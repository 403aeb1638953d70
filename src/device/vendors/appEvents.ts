import { recordedOnly } from '../standIns/standIns';

export interface AppEvents {
  start: () => void;
  log: (name: string) => void;
}

export const appEvents: AppEvents = { start: recordedOnly('appEvents.start'), log: recordedOnly('appEvents.log') };
