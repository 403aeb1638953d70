import { call, put, select } from 'typed-redux-saga';

import { billingAccountOuidSelector, customerOuidSelector } from '@/features/account/state';
import { repeatable, showSnackbar } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { platformNow, velmora } from '@/platform';
import { setError } from '@/services/loadingStatus';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import type { getEmailStatement } from './actions';
import { catalogAtHand } from './orderParts';

const TOO_MANY = 'TOO_MANY_TRANSACTION_HISTORY';

/** Parses "DD/MM/YYYY HH:mm:ss.SSS" in the device's time zone. */
const timeOf = (text: string) => Date.parse(text.replace(/^(\d\d)\/(\d\d)\/(\d{4}) /, '$3-$2-$1T'));

export function* triggerEmailStatementSaga({ payload: { startTime, endTime } }: ReturnType<typeof getEmailStatement>) {
  yield* whileLoading('triggerEmailStatement', function* () {
    const request = {
      formattedCatalog: yield* catalogAtHand(),
      customerOuid: yield* select(customerOuidSelector),
      billingAccountOuid: yield* select(billingAccountOuidSelector),
      characteristics: {
        notificationType: 'TRANSACTION_HISTORY',
        historyStartDate: timeOf(startTime),
        historyEndDate: endTime ? timeOf(endTime) : platformNow(),
      },
    };
    const answer = yield* call(() => repeatable(velmora.createTransactionHistoryNotificationOrder(request)));
    if (!answer?.errorCodeList) return Toast.showError(t('error.default'));

    if (answer.status === 'VALIDATED') yield* put(showSnackbar(t('Dashboard.Payments.eStatementEmailSent')));
    else yield* put(setError('emailStatement', answer.errorCodeList.includes(TOO_MANY) ? TOO_MANY : 'OPPS'));
  });
}
