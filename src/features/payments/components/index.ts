export { defaultMeanName, markSize } from './methodRows';
export { PayerNote, usePayerNote } from './PayerNote';
export { PaymentCover } from './PaymentCover';
