import { fetchAdapter, getConfig } from '../transport';
import { OperatorReads } from './OperatorReads';

export type * from './types';

export class Velmora extends OperatorReads {}

/** The one object through which the app reads from the platform and writes to it. */
export const velmora = new Velmora(getConfig, fetchAdapter);
