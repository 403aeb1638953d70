export { Congrats, EsimInstall } from './Congrats';
export { ESIMCompatibility } from './ESIMCompatibility';
export { IdVerificationFailed } from './IdVerificationFailed';
export { RequiredToActivateSim } from './RequiredToActivateSim';
export { SelectSim } from './SelectSim';
export { SIMCardScan } from './SIMCardScan';
