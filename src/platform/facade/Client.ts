import { VelmoraTelcoAPI, type VelmoraAPI } from '../api';
import type { VlmrLibrary } from '../library';
import { VlmrTelcoLibrary, type TelcoOperations } from '../library/telco';
import { untilSignOut, type Channel, type Fetch, type PlatformConfig } from '../transport';

/** What every operation works with. The facade keeps no state: the response cache is the only memory below it. */
export class Client {
  readonly api: VelmoraTelcoAPI;

  constructor(
    readonly config: () => PlatformConfig,
    fetch: Fetch,
    readonly formatter: TelcoOperations = VlmrTelcoLibrary,
  ) {
    this.api = new VelmoraTelcoAPI(config, fetch);
  }

  getChannel(): Channel {
    return this.config().channel;
  }

  /** An operation belongs to the customer who began it, and ends with their sign-out. */
  readonly forOneOperation = (): Client => new Client(this.config, untilSignOut(this.api.fetch), this.formatter);
}

export interface OperatorClient extends Client {
  readonly api: VelmoraAPI;
  readonly formatter: typeof VlmrLibrary;
}
