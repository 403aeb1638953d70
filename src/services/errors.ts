import { AppConfig } from '@/config';
import { t, translator } from '@/i18n';
import { isSessionEnd, OutcomeUnknown } from '@/platform';

import { reportError } from './analytics';
import { isRecord } from './records';
import { Toast, toastOutlet } from './toast';

/** A caller's own text for the failures that the service can't name. */
type ErrorFallback = (error: unknown) => string | null | undefined;

/** How browsers say that no answer came. */
const NO_NETWORK_MESSAGES = [
  'Network request failed',
  'Failed to fetch',
  'Type error',
  'NetworkError when attempting to fetch resource.',
  'Load failed',
];

/** The HTTP status of a rejected response; nothing for any other failure. */
export const statusOf = (error: unknown) =>
  isRecord(error) && typeof error.status === 'number' ? error.status : undefined;

export const asError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)));

export class HandleErrorService {
  static isNoNetworkError(error: unknown) {
    // The phones' HTTP client raises an error of its own kind, with the system's reason behind these words.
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

  /** Never takes a text from a response. Reports a raised failure that comes without a fallback. */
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
    // What hid an order's end fails the next reads too. Told in its place, that would pass for the order's failure.
    if (!toastOutlet.current()?.isPending) Toast.showError(message);
  }
}
