import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { orElse } from '@/device/outcomes';
import { app } from '@/device/phone/app';
import { dialog } from '@/device/phone/dialog';
import { links } from '@/device/phone/links';
import { abortAfter } from '@/device/timeLimit';
import { t } from '@/i18n';
import { asError, HandleErrorService } from '@/services/errors';
import { arePagesHeld } from '@/services/navigation';

export const VERSION_OUT_OF_DATE = 'VERSION_OUT_OF_DATE';

/** In milliseconds. The start waits for the ping, so this must be shorter than the system's own limit. */
const PING_PATIENCE = 10_000;

const comparable = (version: string) =>
  version
    .split('.')
    .map(part => part.padStart(10, '0'))
    .join('.');

/** Compares the parts as numbers. "4.2" is older than "4.2.0". */
export const appOutdated = (current: string, minimum: string) => comparable(minimum) > comparable(current);

function handleAppVersionCheckServerResponse(response: Pick<Response, 'headers'>) {
  const minimum = response.headers.get('mobile-app-min-version') || '0';
  const current = app.version() || '0';
  if (current > '0' && appOutdated(current, minimum)) throw new Error(VERSION_OUT_OF_DATE);
}

// Doesn't use the platform client: the ping carries no token and is never cached.
const ping = (patience: number) =>
  abortAfter(patience, signal => fetch(AppConfig.API_PING_URL, { headers: { Pragma: 'no-jwt-cookie' }, signal }));

let answerAhead: Promise<Response | null> | undefined;

/**
 * Sends the next check's ping early, and returns whether that check will pass. If no answer comes within `patience`
 * milliseconds, the check sends its own ping.
 */
export async function pingAhead(patience: number) {
  if (!platform.isPhone) return true;
  answerAhead = orElse(null, () => ping(patience));
  const answer = await answerAhead;
  return orElse(false, () => {
    if (answer) handleAppVersionCheckServerResponse(answer);
    return answer !== null;
  });
}

let isDemanding = false;

async function demandUpdate() {
  // Two checks run when a link brings the customer back to the app.
  if (isDemanding) return;
  isDemanding = true;
  const storeId = AppConfig.envConfig.APP_STORE_ID;
  const address = storeId ? app.storePage(storeId) : AppConfig.BETA_URL;
  try {
    const pressed = await dialog.show({
      title: t('AppVersionCheck.title'),
      text: t('AppVersionCheck.content'),
      buttons: [t('AppVersionCheck.button')],
      isDismissable: false,
    });
    if (pressed && address) await links.open(address);
  } finally {
    isDemanding = false;
  }
}

/**
 * Throws if the platform can't be reached, or if it demands a newer app. In the second case a dialog sends the customer
 * to the store, but not while she pays or changes a line: then the next check does. Browsers always run the newest
 * build, so they need no check.
 */
export async function checkAppVersion() {
  if (!platform.isPhone) return;
  try {
    const ahead = answerAhead;
    answerAhead = undefined;
    handleAppVersionCheckServerResponse((await ahead) ?? (await ping(PING_PATIENCE)));
  } catch (thrown) {
    const { message } = asError(thrown);
    if (message === VERSION_OUT_OF_DATE && !arePagesHeld()) demandUpdate().catch(HandleErrorService.showToastError);
    throw new Error(message, { cause: thrown });
  }
}
