import { LineOrders } from './LineOrders';

/**
 * One operation for each thing that a customer can see or do. It is a chain of classes, one for each topic: an
 * operation sends its requests through `api` and has `formatter` make the app's records of the answers.
 * A failed request rejects with the HTTP response; a refused order resolves, with the platform's answer as it came.
 */
export class VelmoraTelco extends LineOrders {}
