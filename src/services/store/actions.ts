import { createAction } from '@reduxjs/toolkit';

/** Ends the customer's session: empties every slice except the kept ones, and cancels all running workers. */
export const resetCustomerData = createAction('RESET_CUSTOMER_DATA');
