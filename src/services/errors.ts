import { AppConfig } from '@/config';
import { t, translator } from '@/i18n';
import { isSessionEnd, OutcomeUnknown } from '@/platform';

import { reportError } from './analytics';
import { isRecord } from './records';
import { Toast, toastOutlet } from './toast';

/** Returns the caller's own text for a failure that this service has no text for. */
type ErrorFallback = (error: unknown) => string | null | undefined;

/** The browsers' error messages for a request that got no answer. */
const NO_NETWORK_MESSAGES = [
  'Network request failed',
  'Failed to fetch',
  'Type error',
  'NetworkError when attempting to fetch resource.',
  'Load failed',
];

/** Returns the HTTP status of a refused request, or undefined for any other failure. */
export const statusOf = (error: unknown) =>
  isRecord(error) && typeof error.status === 'number' ? error.status : undefined;

export const asError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)));

export class HandleErrorService {
  static isNoNetworkError(error: unknown) {
    // On phones the HTTP client throws another kind of error. Its message has these words, then the system's reason.
    if (isRecord(error) && String(error.message).startsWith('fetch failed')) return true;
    if (error instanceof TypeError) return NO_NETWORK_MESSAGES.includes(error.message);
    if (!isRecord(error) || !isRecord(error.nativeEvent)) return false;
    const { domain, description } = error.nativeEvent;
    return domain === 'NSURLErrorDomain' || description === 'net::ERR_ADDRESS_UNREACHABLE';
  }

  static isNoBackConnectionError(error: unknown) {
    return !statusOf(error);
  }

  static isServerUnreachableError(error: unknown) {
    return HandleErrorService.isNoNetworkError(error) || HandleErrorService.isNoBackConnectionError(error);
  }

  static sendDefault(error: unknown, fallback?: ErrorFallback) {
    return fallback?.(error) || t('error.default');
  }

  /** Returns the text to show for a failure, never one from a response. Reports an `Error` that has no `fallback`. */
  static getErrorMessage(error: unknown, fallback?: ErrorFallback): string {
    if (!error) return HandleErrorService.sendDefault(error, fallback);
    if (HandleErrorService.isNoNetworkError(error)) return t('error.noNetwork');

    if (!(error instanceof Error)) {
      const status = statusOf(error);
      if (!status) return t('error.unableToJoinServer');
      return status >= 500 ? t('error.error500') : HandleErrorService.sendDefault(error, fallback);
    }

    if (!fallback) reportError(error);
    const key = `error.${error.message}`;
    if (translator.has(key)) return t(key);
    return AppConfig.areCheatCodesEnabled ? error.message : HandleErrorService.sendDefault(error, fallback);
  }

  static showToastError(error: unknown, fallback?: ErrorFallback) {
    if (isSessionEnd(error)) return;
    const message = HandleErrorService.getErrorMessage(error, fallback);
    if (error instanceof OutcomeUnknown) return Toast.showPending(message);
    // A pending toast says that an order's end isn't known yet. Don't replace it with the failure of another request,
    // which often has the same cause: the customer would think that her order has failed.
    if (!toastOutlet.current()?.isPending) Toast.showError(message);
  }
}
