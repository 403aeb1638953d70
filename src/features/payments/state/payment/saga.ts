import { call, put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { dayjs } from '@/i18n';
import { daysToMillis, platformNow, velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { whileReading, type RootState } from '@/services/store';

import { fetchPaymentsSuccess, type HistoryOptions } from './actions';

/** In milliseconds. The history can't have changed since: no purchase ends so soon after a look at it. */
const JUST_NOW = 5000;

export function* fetchPaymentsSaga({ silent, unlessJustRead }: HistoryOptions = {}) {
  const now = platformNow();
  const readAt = yield* select((state: RootState) => state.payment.historyReadAt);
  if (unlessJustRead && Math.abs(Date.now() - readAt) < JUST_NOW) return;

  // Up to tomorrow: without the platform's time, a slow clock in the device would leave out the newest payments.
  const begin = dayjs(now).subtract(AppConfig.paymentTimelinePeriod, 'month').valueOf();
  const period = { begin, end: now + daysToMillis() };
  try {
    yield* whileReading('refreshPaymentsHistory', function* () {
      yield* put(fetchPaymentsSuccess(yield* call([velmora, 'getPayments'], 'DUE_LETTERED', period)));
    });
  } catch (error) {
    if (!silent) HandleErrorService.showToastError(error);
  }
}
