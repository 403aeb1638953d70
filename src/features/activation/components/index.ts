export { ActivationBackGuard } from './ActivationBackGuard';
export { FinalPage } from './FinalPage';
export { RequiredItem } from './RequiredItem';
export { useCheckoutCheckpoint } from './useCheckoutCheckpoint';
