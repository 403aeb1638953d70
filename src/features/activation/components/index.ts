export { ActivationBackGuard } from './ActivationBackGuard';
