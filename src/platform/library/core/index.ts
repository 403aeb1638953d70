import { SupplyContracts } from './supplyContracts';

/**
 * Builds and reads the platform's records. It is a chain of classes, one for each topic. Operations call each other
 * through `this`, so that the versions of the class in use run, also where a layer above has replaced one.
 */
export class VlmrCoreLibrary extends SupplyContracts {}

/** The core's operations without those that the telecom layer gives other arguments or another result. */
export type CoreOperations = Omit<
  typeof VlmrCoreLibrary,
  'prototype' | 'formatOneProductOffering' | 'formatOption' | 'getProductOptions' | 'initIndividual'
>;
