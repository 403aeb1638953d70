import { createSelector, type RootState } from '@/services/store';

export const deliveryMethodChoicesSelector = createSelector(
  [(state: RootState) => state.signUp.deliveryMethod],
  ({ choices, order }) => order.flatMap(id => choices[id] ?? []),
);

export const deliveryMethodSelector = (state: RootState) =>
  deliveryMethodChoicesSelector(state).find(({ id }) => id === state.signUp.deliveryMethod.selected);
