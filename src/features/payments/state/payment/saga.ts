import { call, put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { dayjs } from '@/i18n';
import { daysToMillis, platformNow, velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { whileReading, type RootState } from '@/services/store';

import { fetchPaymentsSuccess, type HistoryOptions } from './actions';

/** In milliseconds. No purchase ends sooner after a look at the history. */
const JUST_NOW = 5000;

export function* fetchPaymentsSaga({ silent, unlessJustRead }: HistoryOptions = {}) {
  const now = platformNow();
  const readAt = yield* select((state: RootState) => state.payment.historyReadAt);
  if (unlessJustRead && Math.abs(Date.now() - readAt) < JUST_NOW) return;

  // Up to tomorrow: where the platform's time can't be read, a slow clock would leave the newest payments out.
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
