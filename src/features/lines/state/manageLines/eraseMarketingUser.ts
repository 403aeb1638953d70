import { AppConfig } from '@/config';

/** Asks the marketing service to delete the user of a terminated line. Never throws: the app doesn't depend on it. */
export async function eraseMarketingUser(userId: string | null | undefined) {
  const { MARKETING_URL: host, LEANPLUM_APP_ID: appId, LEANPLUM_DEV_KEY: clientKey } = AppConfig;
  if (!host || !appId || !clientKey || !userId) return;
  try {
    // Don't use the platform's `fetch` here: it could add the customer's token.
    const { ok, status } = await fetch(`${host}/api?action=deleteUser`, {
      method: 'POST',
      headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
      body: JSON.stringify({ appId, clientKey, apiVersion: '1.0.6', userId, fullErasure: true }),
    });
    if (!ok) console.info('The marketing service refused an erasure', status);
  } catch (error) {
    console.info('The marketing service could not be reached', error);
  }
}
