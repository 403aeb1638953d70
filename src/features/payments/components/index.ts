export { defaultMeanName, markSize, methodRow } from './methodRows';
export { PayerNote, usePayerNote } from './PayerNote';
export { PaymentCover } from './PaymentCover';
