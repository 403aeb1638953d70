import { createAction } from '@reduxjs/toolkit';

export const goToInternationalTopUpOfZone = createAction('GO_TO_INTERNATIONAL_TOP_UP_OF_ZONE', (iddZone: string) => ({
  payload: { iddZone },
}));
