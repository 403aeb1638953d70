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

/** The start-up waits for the ping, so it mustn't wait as long as the system would. */
const PING_PATIENCE = 10_000;

const comparable = (version: string) =>
  version
    .split('.')
    .map(part => part.padStart(10, '0'))
    .join('.');

/** Parts compare as numbers; of two versions that begin alike the shorter is the older. */
export const appOutdated = (current: string, minimum: string) => comparable(minimum) > comparable(current);

function handleAppVersionCheckServerResponse(response: Pick<Response, 'headers'>) {
  const minimum = response.headers.get('mobile-app-min-version') || '0';
  const current = app.version() || '0';
  if (current > '0' && appOutdated(current, minimum)) throw new Error(VERSION_OUT_OF_DATE);
}

// Past the platform client: the ping carries no token and is never cached.
const ping = (patience: number) =>
  abortAfter(patience, signal => fetch(AppConfig.API_PING_URL, { headers: { Pragma: 'no-jwt-cookie' }, signal }));

let answerAhead: Promise<Response | null> | undefined;

/**
 * Asks for the next check already now, and tells whether that will pass. Whatever has no answer by the end of the
 * patience is asked again then.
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
  // A customer who comes back by a link is checked twice.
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
 * Fails when the platform can't be reached, and when it demands a newer app. A dialog tells that, but sends nobody to the
 * store who is paying: the next check tells it then.
 * A browser always runs the newest build; the minimum is that of the phones.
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
