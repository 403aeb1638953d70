export { ActivationBackGuard } from './ActivationBackGuard';
export { Viewfinder } from './Viewfinder';
export { FinalPage, type FinalPageProps } from './FinalPage';
export { RequiredItem } from './RequiredItem';
export { useCheckoutCheckpoint } from './useCheckoutCheckpoint';
