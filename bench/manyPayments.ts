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

/** Makes one payment for each hour, counting back from now. */
export const manyPayments = (count: number) => Array.from({ length: count }, (_, index) => payment(index));
