import { call, put } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { dayjs } from '@/i18n';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { whileReading } from '@/services/store';

import { fetchPaymentsSuccess } from './actions';

export function* fetchPaymentsSaga({ silent }: { silent?: boolean } = {}) {
  const now = dayjs();
  const period = { begin: now.subtract(AppConfig.paymentTimelinePeriod, 'month').valueOf(), end: now.valueOf() };
  try {
    yield* whileReading('refreshPaymentsHistory', function* () {
      yield* put(fetchPaymentsSuccess(yield* call([velmora, 'getPayments'], 'DUE_LETTERED', period)));
    });
  } catch (error) {
    if (!silent) HandleErrorService.showToastError(error);
  }
}
