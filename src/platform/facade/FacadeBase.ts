import { VelmoraTelcoAPI } from '../api';
import { VlmrTelcoLibrary, type TelcoOperations } from '../library/telco';
import type { Channel, Fetch, PlatformConfig } from '../transport';

/** What every operation works with. The facade keeps no state: the response cache is the only memory below it. */
export class FacadeBase {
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
}
