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

/**
 * Sends a request without the platform client, which would cache the answer, take a new token from it, and sign the
 * customer out if the request is refused.
 */
async function signOn(url: string, authorization?: string | null) {
  const headers = { ...(authorization && { Authorization: authorization }), Pragma: 'no-jwt-cookie' };
  return abortAfter(PATIENCE, async signal => {
    const response = await fetch(url, { headers, cache: 'no-store', signal });
    const body: unknown = await response.json();
    return isRecord(body) ? body : {};
  });
}

const HELP_CENTRE_SESSION = 'HELP_CENTRE_SESSION';

/** Returns the address that signs the customer in to the help centre, or undefined if the platform refuses. */
export async function fetchZendeskUrl(authorization?: string | null) {
  const address = textOrNone((await signOn(AppConfig.ZENDESK_URL, authorization)).redirectUrl);
  if (address) ignoringFailure(() => storage.set(HELP_CENTRE_SESSION, 'true'));
  return address;
}

/** Signs the customer out of the help centre. It knows her by a cookie, so the request must include that. */
export async function leaveHelpCentre() {
  const address = AppConfig.ZENDESK_LOGOUT_URL;
  if (!address) return;
  await abortAfter(PATIENCE, signal => fetch(address, { credentials: 'include', mode: 'no-cors', signal }));
  await storage.remove(HELP_CENTRE_SESSION);
}

/**
 * Signs out of the help centre if a customer is still signed in there. Her session there outlives the web build's page,
 * and on a phone a sign-out without a network. The next customer would see it. The app signs on again whenever it opens
 * the help centre, so this may also end the session of the present customer.
 */
export async function leaveForgottenHelpCentre() {
  if (await storage.get(HELP_CENTRE_SESSION)) await leaveHelpCentre();
}

/**
 * Returns the same address for the customer who is signed in now, but only if it is a web address. Without it, the help
 * centre opens for a guest, who must not see the last customer's tickets.
 */
export async function fetchHelpCentreAddress() {
  const address = await fetchZendeskUrl(heldToken());
  if (address && isWebAddress(address)) return address;
  await leaveForgottenHelpCentre();
  return undefined;
}

const fetchZendeskMessagingJwt = async (authorization: string) =>
  textOrNone((await signOn(`${AppConfig.ZENDESK_URL}?channel=messaging`, authorization)).jwtToken);

/** The key of a note that a customer may be logged in to the chat. The chat keeps her logged in over a restart. */
const CHAT_SESSION = 'CHAT_SESSION';

/** Logs the customer out of the chat. Rejects without a network. */
export async function leaveChat() {
  await chat.logoutUser();
  await storage.remove(CHAT_SESSION);
}

let stopListening: Unsubscribe | undefined;

/**
 * Logs the customer in to the chat, and again when the chat refuses her token later. Only a successful login listens
 * for such a refusal. Otherwise a token that the chat never accepts would start an endless loop.
 */
async function logInToChat() {
  stopListening?.();
  const session = tokenSession();
  const bearerToken = heldToken();
  const chatToken = bearerToken && (await fetchZendeskMessagingJwt(bearerToken));
  // If the customer has signed out meanwhile, her token would show her conversation to the next customer.
  if (!chatToken || session !== tokenSession()) return false;
  ignoringFailure(() => storage.set(CHAT_SESSION, 'true'));
  await chat.loginUser(chatToken);
  if (session !== tokenSession()) {
    // The customer signed out during this login, so the sign-out couldn't end it.
    await leaveChat();
    return false;
  }
  stopListening?.();
  stopListening = chat.onTokenRefused(() => ignoringFailure(logInToChat));
  return true;
}

/**
 * Logs the customer in and opens the chat. If no customer is signed in, it opens for a guest, who must not see the last
 * customer's conversation.
 */
export async function loginAndShowZendeskChat() {
  if (!platform.isPhone) return;
  const isLoggedIn = await logInToChat();
  if (!isLoggedIn && (await storage.get(CHAT_SESSION))) await leaveChat();
  await chat.show();
}

/** Opens the chat, or tells the customer that it can't be opened. Never rejects. */
export async function openChat() {
  try {
    await loginAndShowZendeskChat();
  } catch (error) {
    console.info('The chat was not opened', error);
    const words = { title: t('getHelpModal.liveChat'), text: t('getHelpModal.liveChatError') };
    void tellInDialog(words);
  }
}

/** Opens the help desk's own ticket form, outside the app. */
export function openTicketPage() {
  const pages: Partial<Record<string, string>> = AppConfig.FAQ_URLS?.SUBMIT_TICKET ?? {};
  return openWebPage(pages[translator.locale] ?? pages.en);
}
