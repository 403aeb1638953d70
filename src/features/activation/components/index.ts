export { ActivationBackGuard } from './ActivationBackGuard';
export { FinalPage, type FinalPageProps } from './FinalPage';
export { RequiredItem } from './RequiredItem';
export { useCheckoutCheckpoint } from './useCheckoutCheckpoint';
