import { ignoringFailure } from '../outcomes';
import { recordCall } from './preview';

const nothing = () => undefined;

/** Makes the browser form of an operation that a browser can't do: it only records the call, and never fails. */
export const recordedOnly =
  (name: string) =>
  (...args: unknown[]) =>
    ignoringFailure(() => recordCall(name, args, nothing));

/** Does the same for an operation that the caller awaits. It rejects if a test has prepared an error for the call. */
export const recordedAndAwaited =
  (name: string) =>
  async (...args: unknown[]): Promise<void> =>
    recordCall(name, args, nothing);
