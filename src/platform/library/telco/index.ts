import { PaymentMeanOrders } from './paymentMeanOrders';

/** The core library with what a mobile service adds: lines, options, top-ups, usage and their orders. */
export class VlmrTelcoLibrary extends PaymentMeanOrders {}

/** As the type of `this`, it lets an early class of the chain call what a later one brings. */
export type TelcoOperations = Omit<typeof VlmrTelcoLibrary, 'prototype'>;
