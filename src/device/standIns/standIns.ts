import { ignoringFailure } from '../outcomes';
import { recordCall } from './preview';

const nothing = () => undefined;

/** The browser form of an operation that a browser can only write down, and whose failure is ignored. */
export const recordedOnly =
  (name: string) =>
  (...args: unknown[]) =>
    ignoringFailure(() => recordCall(name, args, nothing));

/** The same for an operation whose failure reaches the caller. */
export const recordedAndAwaited =
  (name: string) =>
  async (...args: unknown[]): Promise<void> =>
    recordCall(name, args, nothing);
