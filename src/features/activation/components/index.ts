export { ActivationBackGuard } from './ActivationBackGuard';
export { Viewfinder } from './Viewfinder';
