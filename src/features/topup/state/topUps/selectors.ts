import { createSelector, type RootState } from '@/services/store';

const availableTopUpsSelector = (state: RootState) => state.topUps.available.data;

/** The add-ons that are bought with money: the same groups also hold the rewards, whose codes lack "TZ". */
export const availableAddonsTopUpsSelector = createSelector([availableTopUpsSelector], groups =>
  Object.entries(groups)
    .flatMap(([type, offers]) => (type.includes('ADD_ON') ? offers : []))
    .filter(({ name }) => name.includes('TZ')),
);
