export { Congrats, EsimInstall } from './Congrats';
export { ESIMCompatibility } from './ESIMCompatibility';
export * from './IdentityCheck';
export { IdVerificationFailed } from './IdVerificationFailed';
export { RequiredToActivateSim } from './RequiredToActivateSim';
export { SelectSim } from './SelectSim';
export { SIMCardScan } from './SIMCardScan';
export { SelectSubscriptionToActivatePage } from './SelectSubscriptionToActivatePage';
