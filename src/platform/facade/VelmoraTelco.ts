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
 * One operation for each thing that a customer can see or do. It sends its requests through `api` and has
 * `formatter` make the app's records of the answers.
 * A failed request rejects with the HTTP response; a refused order resolves, with the platform's answer as it came.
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
