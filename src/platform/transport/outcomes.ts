import { isHeldBack } from './session';

/**
 * Whether a failed write has certainly changed nothing, because the platform refused it or the client never sent it.
 * After any other error only the answer is missing, and the platform may have carried out the write.
 */
export const isRefused = (error: unknown) =>
  isHeldBack(error) || (typeof error === 'object' && error !== null && 'status' in error && Number(error.status) < 500);

/**
 * Thrown when the app can't find out whether a write was carried out. Tell the customer neither that it is done nor
 * that it failed. The message is a key of the error texts, so it can be shown like that of any other error.
 */
export class OutcomeUnknown extends Error {}

const sessionEnds = new WeakSet<object>();

export const noteSessionEnd = (refusal: object) => void sessionEnds.add(refusal);

/** Whether a request failed because the session has ended. The app tells the customer that only once. */
export const isSessionEnd = (error: unknown) => typeof error === 'object' && error !== null && sessionEnds.has(error);

/** The error for an answer that can't be read. The app treats it as if no answer had come. */
export const unreadableAnswer = () => new Error('unableToJoinServer');
