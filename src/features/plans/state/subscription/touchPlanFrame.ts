/*
 * Answers a tap on the plan's card: a line that is on goes straight to its plan, while a line that
 * is off gets a new offer first and moves on only if that could be prepared.
 */
import { call, select } from 'typed-redux-saga';

import { isLineOFFSelector } from '@/features/dashboard/state';
import { HandleErrorService } from '@/services/errors';
import { navigate } from '@/services/navigation';
import { whileLoading } from '@/services/store';

import { initStateWithOffer } from '../newOffer/saga';

export function* touchPlanFrameSaga() {
  if (!(yield* select(isLineOFFSelector))) return navigate('yourPlan');

  yield* whileLoading('loadingPlanForTurnBackOn', function* () {
    const failure = yield* call(initStateWithOffer);
    if (failure) HandleErrorService.showToastError(failure.error);
    else navigate('recommendedPlanDuringChangePlanModeOff');
  });
}
