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
 * Follows the in-app path of a link, whatever the version check says. Whoever has gone on by herself meanwhile stays
 * where she is. Never fails.
 */
export async function followLink(store: AppStore, path: string) {
  if (!path) return;
  const page = wantPage();
  await checkAppVersion().catch((error: unknown) => console.info(error));

  const target = resolveLink(path);
  if (!target || !(await page.mayOpen())) return;

  switch (target.kind) {
    case 'page':
      // The page may begin an activation or a SIM order, which must not go on with one that was given up.
      store.dispatch(forgetActivation());
      store.dispatch(forgetSimOrder());
      store.dispatch(setOrderUuid(null));
      reset(target.state);
      // For whoever is signed in that page is a trap: its "Activate a SIM" would end her session.
      if (isOn('welcome')) store.dispatch(resetToHome());
      return;
    case 'connected':
      return void store.dispatch(setDeeplink(target.segments, target.params));
    case 'outside':
      return openAddress(target.url).catch(HandleErrorService.showToastError);
  }
}

/** The deep-link service also calls at every start and for links that aren't its own: those have no path. */
export const pathOfServiceLink = (error: string | null, data: DeepLinkData = {}) =>
  (!error && !data['+non_branch_link'] && data['+clicked_branch_link'] && textOrNone(data.$canonical_url)) || '';
