import { createAction } from '@reduxjs/toolkit';

/**
 * Ends the customer's session: empties every slice except the kept ones, cancels all running workers, and gives up the
 * token. docs/architecture.md says who ends a session, and what follows.
 */
export const resetCustomerData = createAction('RESET_CUSTOMER_DATA');
