import { call, put } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { dayjs } from '@/i18n';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { setError } from '@/services/loadingStatus';
import { whileLoading } from '@/services/store';

import { fetchPaymentsSuccess } from './actions';

export function* fetchPaymentsSaga({ silent }: { silent?: boolean } = {}) {
  yield* whileLoading('refreshPaymentsHistory', function* () {
    const now = dayjs();
    const period = { begin: now.subtract(AppConfig.paymentTimelinePeriod, 'month').valueOf(), end: now.valueOf() };
    try {
      yield* put(fetchPaymentsSuccess(yield* call([velmora, 'getPayments'], 'DUE_LETTERED', period)));
      yield* put(setError('refreshPaymentsHistory', null));
    } catch (error) {
      yield* put(setError('refreshPaymentsHistory', { type: 'FAILED' }));
      if (!silent) HandleErrorService.showToastError(error);
    }
  });
}
