import { createAction } from '@reduxjs/toolkit';

import type { AvailableTopUps } from '@/platform';

/** Asks which top-ups the current line may buy. */
export const fetchAvailableTopUps = createAction('FETCH_TOP_UPS', () => ({ payload: { permanent: false } }));
export const setAvailableTopUps = createAction<AvailableTopUps, 'SET_AVAILABLE_TOP_UPS'>('SET_AVAILABLE_TOP_UPS');

export const clearTopUpPromo = createAction('CLEAR_TOP_UP_PROMO');
