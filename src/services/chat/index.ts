import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import type { Unsubscribe } from '@/device/listeners';
import { ignoringFailure } from '@/device/outcomes';
import { storage } from '@/device/phone/storage';
import { abortAfter, PATIENCE } from '@/device/timeLimit';
import { chat } from '@/device/vendors/chat';
import { isWebAddress } from '@/device/webAddress';
import { t, translator } from '@/i18n';
import { heldToken, tokenSession } from '@/platform';

import { openWebPage } from '../openWebPage';
import { isRecord, textOrNone } from '../records';
import { tellInDialog } from '../tellInDialog';

/** Goes past the platform client: no cache, no token taken from the answer, no sign-out when it is refused. */
async function signOn(url: string, authorization?: string | null) {
  const headers = { ...(authorization && { Authorization: authorization }), Pragma: 'no-jwt-cookie' };
  return abortAfter(PATIENCE, async signal => {
    const response = await fetch(url, { headers, cache: 'no-store', signal });
    const body: unknown = await response.json();
    return isRecord(body) ? body : {};
  });
}

const HELP_CENTRE_SESSION = 'HELP_CENTRE_SESSION';

/** The address that signs the customer in to the help centre; nothing when the platform refuses. */
export async function fetchZendeskUrl(authorization?: string | null) {
  const address = textOrNone((await signOn(AppConfig.ZENDESK_URL, authorization)).redirectUrl);
  if (address) ignoringFailure(() => storage.set(HELP_CENTRE_SESSION, 'true'));
  return address;
}

/** The help centre knows its customer by a cookie, so only a request that carries it ends that session. */
export async function leaveHelpCentre() {
  const address = AppConfig.ZENDESK_LOGOUT_URL;
  if (!address) return;
  await fetch(address, { credentials: 'include', mode: 'no-cors' });
  await storage.remove(HELP_CENTRE_SESSION);
}

/** The web build forgets a session with its page. The help centre doesn't, and would show it to whoever comes next. */
export async function leaveForgottenHelpCentre() {
  if (await storage.get(HELP_CENTRE_SESSION)) await leaveHelpCentre();
}

/** The same for whoever is signed in, and only where it names a web page. */
export async function fetchHelpCentreAddress() {
  const address = await fetchZendeskUrl(heldToken());
  return address && isWebAddress(address) ? address : undefined;
}

const fetchZendeskMessagingJwt = async (authorization: string) =>
  textOrNone((await signOn(`${AppConfig.ZENDESK_URL}?channel=messaging`, authorization)).jwtToken);

/** Stored while the chat may know a customer, whom it keeps past a restart. */
const CHAT_SESSION = 'CHAT_SESSION';

/** Fails without a network. */
export async function leaveChat() {
  await chat.logoutUser();
  await storage.remove(CHAT_SESSION);
}

let stopListening: Unsubscribe | undefined;

/** Only a login that has succeeded listens for the next refusal, so a token that is never taken starts no loop. */
async function logInToChat() {
  stopListening?.();
  const session = tokenSession();
  const bearerToken = heldToken();
  const chatToken = bearerToken && (await fetchZendeskMessagingJwt(bearerToken));
  // After a sign-out this token would give the next customer the last one's conversation.
  if (!chatToken || session !== tokenSession()) return false;
  ignoringFailure(() => storage.set(CHAT_SESSION, 'true'));
  await chat.loginUser(chatToken);
  if (session !== tokenSession()) {
    // The sign-out has left the chat before this login ended.
    await leaveChat();
    return false;
  }
  stopListening?.();
  stopListening = chat.onTokenRefused(() => ignoringFailure(logInToChat));
  return true;
}

/** Each opening logs in anew. Without a customer the chat opens for a guest, who mustn't see the last one's. */
export async function loginAndShowZendeskChat() {
  if (!platform.isPhone) return;
  const isLoggedIn = await logInToChat();
  if (!isLoggedIn && (await storage.get(CHAT_SESSION))) await leaveChat();
  await chat.show();
}

/** The customer is told when the chat doesn't open. Never fails. */
export async function openChat() {
  try {
    await loginAndShowZendeskChat();
  } catch (error) {
    console.info('The chat was not opened', error);
    const words = { title: t('getHelpModal.liveChat'), text: t('getHelpModal.liveChatError') };
    void tellInDialog(words);
  }
}

/** The help desk's own form, outside the app. */
export function openTicketPage() {
  const pages: Partial<Record<string, string>> = AppConfig.FAQ_URLS?.SUBMIT_TICKET ?? {};
  return openWebPage(pages[translator.locale] ?? pages.en);
}
