export { LineResultPage } from './LineResultPage';
export { SuccessPage, type SuccessPageProps } from './SuccessPage';
export { PickLine, type PickLineProps } from './PickLine';
export { SelectSubscriptionPage } from './SelectSubscriptionPage';
