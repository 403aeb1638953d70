import { VelmoraAPI } from '../api';
import {
  fetchAdapter,
  fetchForEnded,
  getConfig,
  untilSignOut,
  type EndedSession,
  type Fetch,
  type PlatformConfig,
} from '../transport';
import { withTopics } from '../withTopics';
import * as identityCheck from './identityCheck';
import * as operatorOrders from './operatorOrders';
import * as operatorReads from './operatorReads';
import { VelmoraTelco } from './VelmoraTelco';

export type * from './orderRequests';
export type * from './types';

/** The facade with this operator's endpoints. */
class OperatorFacade extends VelmoraTelco {
  override readonly api: VelmoraAPI;

  constructor(config: () => PlatformConfig, fetch: Fetch) {
    super(config, fetch);
    this.api = new VelmoraAPI(config, fetch);
  }

  override readonly forOneOperation = (): OperatorFacade =>
    new OperatorFacade(this.config, untilSignOut(this.api.fetch));
}

export const Velmora = withTopics(OperatorFacade, { ...identityCheck, ...operatorOrders, ...operatorReads }, client =>
  client.forOneOperation(),
);

export type Velmora = InstanceType<typeof Velmora>;

/** The app reads from the platform and writes to it through this object. */
export const velmora = new Velmora(getConfig, fetchAdapter);

/** Returns a client for the last requests of a session that has ended, such as its logout. */
export const velmoraOf = (session: EndedSession) =>
  new Velmora(() => ({ ...getConfig(), baseUrl: session.baseUrl }), fetchForEnded(session));
