import { withTopics } from '../withTopics';
import * as accountOrders from './accountOrders';
import * as accountReads from './accountReads';
import * as catalogReads from './catalogReads';
import { Client } from './Client';
import * as lineOrders from './lineOrders';
import * as lineReads from './lineReads';
import * as newLineOrders from './newLineOrders';
import * as paymentMeanOrders from './paymentMeanOrders';
import * as purchaseOrders from './purchaseOrders';
import * as signIn from './signIn';
import * as signUps from './signUps';

/**
 * Has one operation for each thing that a customer can see or do. An operation sends its requests through `api`. Its
 * `formatter` is the library, which builds the orders and turns the answers into the app's records. If a request fails,
 * the operation rejects with the HTTP response. If the platform refuses an order, it resolves with that answer.
 */
export const VelmoraTelco = withTopics(
  Client,
  {
    ...accountOrders,
    ...accountReads,
    ...catalogReads,
    ...lineOrders,
    ...lineReads,
    ...newLineOrders,
    ...paymentMeanOrders,
    ...purchaseOrders,
    ...signIn,
    ...signUps,
  },
  client => client.forOneOperation(),
);
