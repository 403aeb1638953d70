import { createAction } from '@reduxjs/toolkit';

/** Ends the session: empties every slice but the kept ones and cancels the workers that run. */
export const resetCustomerData = createAction('RESET_CUSTOMER_DATA');
