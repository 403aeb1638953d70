import type { AppThunk, RootState } from '@/services/store';

import { currentSubscriptionSelector } from '../dashboard/currentLineSelectors';
import { ordersHeard } from './actions';
import { ordersSelector } from './selectors';

/** The serial number of the current line's eSIM, until that is installed. */
export function esimToInstallSelector(state: RootState) {
  const line = currentSubscriptionSelector(state);
  const isWaiting = ordersSelector(state).some(
    order => order.hasEsim && order.phase === 'completed' && order.line === line?.ouid,
  );
  return isWaiting ? line?.products.find(({ name }) => name === 'RZESIM')?.productSerialNumber : undefined;
}

/** The current line's eSIM is installed, or wanted on another device. A line that was just made may not be read yet. */
export const settleEsim = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const line = currentSubscriptionSelector(state)?.ouid;
  const orders = ordersSelector(state).filter(order => order.hasEsim && (order.line === null || order.line === line));
  dispatch(ordersHeard(orders.map(({ orderDate }) => ({ orderDate, is: 'installed' }))));
};
