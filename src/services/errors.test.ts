import { t } from '@/i18n';

import { reportError } from './analytics';
import { HandleErrorService } from './errors';

jest.mock('./analytics');

beforeEach(() => jest.clearAllMocks());

const own = () => 'own text';

it.each([
  ['no error', undefined, undefined, t('error.default'), false],
  ['a lost network', new TypeError('Failed to fetch'), own, t('error.noNetwork'), false],
  ['a lost network on a phone', new Error('fetch failed: timed out'), undefined, t('error.noNetwork'), false],
  ['a failed page load', { nativeEvent: { domain: 'NSURLErrorDomain' } }, own, t('error.noNetwork'), false],
  ['a record without status', { status: 0 }, own, t('error.unableToJoinServer'), false],
  ['a server error', { status: 503 }, own, t('error.error500'), false],
  ['a refusal with a text of its own', { status: 404, message: 'noNetwork' }, undefined, t('error.default'), false],
  ['a refusal with a fallback', { status: 404 }, own, 'own text', false],
  ['an empty fallback', { status: 404 }, () => '', t('error.default'), false],
  ['a known code', new Error('error500'), undefined, t('error.error500'), true],
  ['a known code with a fallback', new Error('error500'), own, t('error.error500'), false],
  ['a list of codes', new Error('error500,noNetwork'), undefined, t('error.default'), true],
  ['an inherited name', new Error('constructor'), undefined, t('error.default'), true],
])('has a text for %s', (...[, error, fallback, text, isReported]) => {
  expect(HandleErrorService.getErrorMessage(error, fallback)).toBe(text);
  expect(reportError).toHaveBeenCalledTimes(isReported ? 1 : 0);
});
