import { credentialsOf } from '../e2e/support/customers';
import { openHub, paymentRows } from '../e2e/support/history';
import { compareFirstRows } from './firstRows';
import { manyPayments } from './manyPayments';

void compareFirstRows({
  name: 'the payments',
  route: 'paymentsList',
  row: '[data-testid=payment]',
  async prepare(page, control, entries) {
    await control.changeCustomer(credentialsOf('imran').email, { paymentRequest: manyPayments(entries) });
    // The payment tab loads the history into the store.
    await openHub(page, 'imran');
    await paymentRows(page).first().waitFor();
  },
});
