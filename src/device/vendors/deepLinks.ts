import { AppConfig } from '@/config';
import { platform } from '@/config/platform';

import { createListeners, type Unsubscribe } from '../listeners';
import { ignoringFailure } from '../outcomes';
import { preview } from '../standIns/preview';
import { recordedOnly } from '../standIns/standIns';
import type { EventParams } from './analytics';

export interface DeepLinkData {
  '+clicked_branch_link'?: boolean;
  '+non_branch_link'?: unknown;
  /** True if the service had this result before the app subscribed. */
  '+rn_cached_initial_event'?: boolean;
  /** Usually a text, but the link's author can put any value here. */
  $canonical_url?: unknown;
}

type DeepLinkHandler = (error: string | null, data?: DeepLinkData, uri?: string) => void;

/** The deep-link service. Its calls never throw. */
export interface DeepLinks {
  subscribe: (handler: DeepLinkHandler) => Unsubscribe;
  /** Asks the service to resolve one of its own links. The subscribers get the result. */
  open: (url: string) => void;
  logEvent: (name: string, data?: EventParams) => void;
  setIdentity: (id: string) => void;
  logout: () => void;
}

const handlers = createListeners<Parameters<DeepLinkHandler>>();

declare module '../standIns/preview' {
  interface DeviceEvents {
    deepLink: DeepLinkHandler;
  }
}
preview.emit.deepLink = handlers.tellAll;

async function startWebService(key: string) {
  const { default: branch } = await import('branch-sdk');
  branch.init(key);
  return branch;
}

let webService: ReturnType<typeof startWebService> | undefined;

async function logOnWeb(name: string, data: EventParams = {}) {
  const key = AppConfig.envConfig.BRANCH_API_KEY;
  if (!key) return;
  const branch = await (webService ??= startWebService(key));
  branch.logEvent(name, data, [], '', error => error && console.warn('The deep-link service refused an event', error));
}

export const deepLinks: DeepLinks = {
  subscribe(handler) {
    recordedOnly('deepLinks.subscribe')();
    return handlers.add(handler);
  },
  logEvent: platform.isPreview
    ? recordedOnly('deepLinks.logEvent')
    : (name, data) => ignoringFailure(() => logOnWeb(name, data)),
  open: recordedOnly('deepLinks.open'),
  setIdentity: recordedOnly('deepLinks.setIdentity'),
  logout: recordedOnly('deepLinks.logout'),
};
