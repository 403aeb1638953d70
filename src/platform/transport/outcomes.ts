import { isHeldBack } from './session';

/**
 * Whether a write that failed so has certainly changed nothing: it was refused, or never sent. Any other failure only
 * hides its answer, and what was asked for may have been done.
 */
export const isRefused = (error: unknown) =>
  isHeldBack(error) || (typeof error === 'object' && error !== null && 'status' in error && Number(error.status) < 500);

/**
 * Nobody can say whether what was asked for has been done: it must be told as neither. The message is the name of its
 * text, for whoever shows it as any other error.
 */
export class OutcomeUnknown extends Error {}

const sessionEnds = new WeakSet<object>();

export const noteSessionEnd = (refusal: object) => void sessionEnds.add(refusal);

/** Whether a request failed because the session has ended, which the app tells once for all of them. */
export const isSessionEnd = (error: unknown) => typeof error === 'object' && error !== null && sessionEnds.has(error);

/** Counts as no answer at all. */
export const unreadableAnswer = () => new Error('unableToJoinServer');
