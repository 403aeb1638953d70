import { VelmoraTelcoAPI, type VelmoraAPI } from '../api';
import { VlmrLibrary } from '../library';
import { untilSignOut, type Channel, type Fetch, type PlatformConfig } from '../transport';

/**
 * Each operation gets a client as its first argument. A client has no state: only the transport's cache keeps answers.
 */
export class Client {
  readonly api: VelmoraTelcoAPI;
  readonly formatter = VlmrLibrary;

  constructor(
    readonly config: () => PlatformConfig,
    fetch: Fetch,
  ) {
    this.api = new VelmoraTelcoAPI(config, fetch);
  }

  getChannel(): Channel {
    return this.config().channel;
  }

  /**
   * Returns a client for one operation. After the customer who started the operation signs out, it sends no private
   * requests.
   */
  readonly forOneOperation = (): Client => new Client(this.config, untilSignOut(this.api.fetch));
}

export interface OperatorClient extends Client {
  readonly api: VelmoraAPI;
}
