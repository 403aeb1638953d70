import { credentialsOf } from '../e2e/support/customers';
import { openHub, paymentRows } from '../e2e/support/history';
import { compareFirstRows } from './firstRows';

const HOUR = 3_600_000;

function payment(index: number) {
  const at = Date.now() - index * HOUR;
  return {
    ouid: `PR${index}`,
    transactionId: `T-${index}`,
    status: 'DONE' as const,
    amount: 500,
    dateRequest: at,
    dateTimeCreate: at,
    bpmEventName: 'paymentTopUpResultMsg',
    externalReference: `REF-${index}`,
  };
}

void compareFirstRows({
  name: 'the payments',
  route: 'paymentsList',
  row: '[data-testid=payment]',
  async prepare(page, control, entries) {
    const paymentRequest = Array.from({ length: entries }, (_, index) => payment(index));
    await control.changeCustomer(credentialsOf('imran').email, { paymentRequest });
    // The tab reads the history into the store.
    await openHub(page, 'imran');
    await paymentRows(page).first().waitFor();
  },
});
