export { UnsuspendSuccess } from './results/UnsuspendSuccess';
