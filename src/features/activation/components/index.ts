export { ActivationBackGuard } from './ActivationBackGuard';
export { ActivationStart } from './ActivationStart';
export { FinalPage } from './FinalPage';
export { RequiredItem } from './RequiredItem';
export { useCheckoutCheckpoint } from './useCheckoutCheckpoint';
