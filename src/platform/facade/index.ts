import { fetchAdapter, getConfig } from '../transport';
import { OperatorOrders } from './OperatorOrders';

export type * from './orderRequests';
export type * from './types';

export class Velmora extends OperatorOrders {}

/** The one object through which the app reads from the platform and writes to it. */
export const velmora = new Velmora(getConfig, fetchAdapter);
