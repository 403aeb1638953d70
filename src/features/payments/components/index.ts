export { defaultMeanName, markSize, methodRow } from './methodRows';
export { PaymentCover } from './PaymentCover';
