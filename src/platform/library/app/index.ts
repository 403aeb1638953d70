import { PlansPaidAhead } from './paidAhead';

/** The library that the app uses: the telecom layer, fitted to this operator's catalogue. */
export class VlmrLibrary extends PlansPaidAhead {}
