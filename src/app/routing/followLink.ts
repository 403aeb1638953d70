import type { DeepLinkData } from '@/device/vendors/deepLinks';
import { setOrderUuid } from '@/features/account/state';
import { setDeeplink } from '@/features/dashboard/state';
import { forgetActivation } from '@/features/lines/state';
import { forgetSimOrder } from '@/features/ordering/state';
import { HandleErrorService } from '@/services/errors';
import { isOn, reset, resetToHome, wantPage } from '@/services/navigation';
import { openAddress } from '@/services/openWebPage';
import { textOrNone } from '@/services/records';
import type { AppStore } from '@/services/store';

import { checkAppVersion } from '../versionCheck';
import { resolveLink } from './resolveLink';

/**
 * Opens the page of a link, even after a failed version check. If the customer has opened another page meanwhile, she
 * stays there. Never fails.
 */
export async function followLink(store: AppStore, path: string) {
  if (!path) return;
  const page = wantPage();
  await checkAppVersion().catch((error: unknown) => console.info(error));

  const target = resolveLink(path);
  if (!target || !(await page.mayOpen())) return;

  switch (target.kind) {
    case 'page':
      // The page may start an activation or a SIM order, which must not continue one that the customer has given up.
      store.dispatch(forgetActivation());
      store.dispatch(forgetSimOrder());
      store.dispatch(setOrderUuid(null));
      reset(target.state);
      // A signed-in customer belongs on the home page: "Activate a SIM" on the welcome page would end her session.
      if (isOn('welcome')) store.dispatch(resetToHome());
      return;
    case 'connected':
      return void store.dispatch(setDeeplink(target.segments, target.params));
    case 'outside':
      return openAddress(target.url).catch(HandleErrorService.showToastError);
  }
}

/**
 * Returns the path of the deep-link service's own link. It is empty for other calls: the service also calls at every
 * start, and for links of other services.
 */
export const pathOfServiceLink = (error: string | null, data: DeepLinkData = {}) =>
  (!error && !data['+non_branch_link'] && data['+clicked_branch_link'] && textOrNone(data.$canonical_url)) || '';
