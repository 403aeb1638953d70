export { LineResultPage } from './LineResultPage';
export { SuccessPage, type SuccessPageProps } from './SuccessPage';
