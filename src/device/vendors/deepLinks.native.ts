import branch, { BranchEvent } from 'react-native-branch';

import type { EventParams } from './analytics';
import type { DeepLinks } from './deepLinks';
import { quietCaller, vendors } from './vendors';

const tell = quietCaller(vendors.hasDeepLinks);

/** The service takes only texts as custom data. */
const asTexts = (data: EventParams) =>
  Object.fromEntries(Object.entries(data).flatMap(([key, value]) => (value == null ? [] : [[key, String(value)]])));

export const deepLinks: DeepLinks = {
  subscribe(handler) {
    let unsubscribe: (() => void) | undefined;
    tell(() => (unsubscribe = branch.subscribe(({ error, params, uri }) => handler(error ?? null, params, uri))));
    return () => unsubscribe?.();
  },
  logEvent: (name, data = {}) => tell(() => new BranchEvent(name, undefined, { customData: asTexts(data) }).logEvent()),
  open: url => tell(() => branch.openURL(url)),
  setIdentity: id => tell(() => branch.setIdentity(id)),
  logout: () => tell(() => branch.logout()),
};
