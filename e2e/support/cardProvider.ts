// Runs the card provider's installed script against an imitation of its gateway, its card fields and the bank's window.
import { readFileSync } from 'node:fs';

import type { Page, Route } from '@playwright/test';

import { isRecord, type Fields } from '../../devserver/input';
import { inProject } from '../../scripts/lib/project.mjs';

const ASSETS = 'https://assets.braintreegateway.com';
const API = 'https://api.braintreegateway.com';

/** The nonce of a card that the bank has verified. The local platform takes it as a Visa card. */
export const VERIFIED = 'sample-card.verified';

const read = (path: string) => readFileSync(inProject(`node_modules/braintree-web-drop-in/${path}`), 'utf8');

export const installedScript = () => read('dist/browser/dropin.js');

/** A token for the client. It names a customer, so the provider would store her card unless the form forbids that. */
export const clientToken = btoa(
  JSON.stringify({ authorizationFingerprint: 'print?customer_id=1', configUrl: `${API}/configuration` }),
);

const configuration = {
  environment: 'sandbox',
  assetsUrl: ASSETS,
  clientApiUrl: API,
  analytics: { url: `${API}/analytics` },
  challenges: ['cvv'],
  creditCards: { supportedCardTypes: ['Visa'] },
  threeDSecureEnabled: true,
  threeDSecure: { cardinalAuthenticationJWT: 'jwt', cardinalSongbirdUrl: `${ASSETS}/songbird.js` },
};

/** A card field, which the provider draws in a frame of its own. It is always filled in. */
const cardField = `<script>
  const MARK = '/*framebus*/';
  const field = name.replace('braintree-hosted-field-', '');
  const post = message => parent.postMessage(MARK + JSON.stringify({ origin: '*', ...message }), '*');
  const tell = (event, eventData, reply) =>
    post({ event: location.hash.slice(1) + ':hosted-fields:' + event, eventData, reply });
  const filledIn = { isEmpty: false, isValid: true, isPotentiallyValid: true, isFocused: false };
  const fields = { number: filledIn, cvv: filledIn, expirationDate: filledIn };
  const details = { bin: '411111', lastTwo: '11', lastFour: '1111', cardType: 'Visa' };
  const cards = [{ type: 'visa', supported: true }];
  addEventListener('message', ({ data }) => {
    const { event, eventData, reply } = JSON.parse(String(data).slice(MARK.length));
    if (event === 'configure')
      tell('INPUT_EVENT', { type: 'validityChange', merchantPayload: { emittedBy: field, cards, fields } });
    if (field !== 'number' || !event.endsWith('TOKENIZATION_REQUEST')) return;
    const card = { type: 'CreditCard', nonce: eventData.vault ? 'stored' : 'entered', details };
    post({ event: reply, eventData: [null, card] });
  });
  tell('FRAME_READY', { field }, 'configure');
</script>`;

/**
 * The script that opens the bank's window. The window is as wide as the frame inside. The bank makes that frame 500
 * points wide, whatever size the app asks for.
 */
const bankScript = `
  const listeners = {};
  let settings;
  window.Cardinal = {
    on: (event, listener) => (listeners[event] = listener),
    off() {},
    configure: given => (settings = given),
    setup: () => setTimeout(() => listeners['payments.setupComplete']({ sessionId: '1' })),
    trigger: async () => ({ Status: true }),
    continue() {
      document.body.insertAdjacentHTML('beforeend',
        '<div id="Cardinal-Modal" style="position: fixed; z-index: 9; top: 50%; left: 50%; max-width: 100%;' +
        ' padding: 24px 20px; transform: translate(-50%, -50%); overflow: auto; background: white">' +
        '<button aria-label="Close" style="position: absolute; top: 2px; right: 0; border: 0; background: none;' +
        ' font-size: 25px; line-height: 12px">×</button>' +
        '<iframe title="Bank" width="500" height="600" frameborder="0"></iframe></div>');
      const exit = document.querySelector('#Cardinal-Modal button');
      exit.hidden = !settings.payment.displayExitButton;
      exit.onclick = () => listeners['payments.validated'](
        { ActionCode: 'FAILURE', Payment: { ExtendedData: { ChallengeCancel: '01' } } }, 'jwt');
    },
  };`;

/** Whether the gateway refuses the check of a card because of what it was told about the customer. */
const isRefused = ({ billingPhoneNumber = '0', ...others }: Fields) =>
  !/^\d+$/.test(String(billingPhoneNumber)) || Object.values(others).some(text => !/^[ -~]{1,50}$/.test(String(text)));

export interface Gateway {
  /** Whether the bank asks the customer to confirm the payment. */
  asksBank?: boolean;
}

/** Returns the questions about cards that the gateway gets, each with whether the card has been stored. */
export async function imitateGateway(page: Page, { asksBank = false }: Gateway = {}) {
  const checks: Fields[] = [];
  const answer = (route: Route, body: object, status = 200) =>
    route.fulfill({ status, json: body, headers: { 'Access-Control-Allow-Origin': '*' } });

  // The provider's script also reports to PayPal.
  await page.route('https://www.paypal.com/**', route => answer(route, {}));
  await page.route(`${ASSETS}/**`, route => {
    const url = route.request().url();
    if (url.includes('hosted-fields-frame')) return route.fulfill({ contentType: 'text/html', body: cardField });
    if (url.endsWith('.css')) return route.fulfill({ contentType: 'text/css', body: read('dropin.css') });
    return route.fulfill({ contentType: 'text/javascript', body: bankScript });
  });
  await page.route(`${API}/**`, route => {
    const url = route.request().url();
    if (url.includes('/configuration')) return answer(route, configuration);
    const verified = (isVerified: boolean) => ({
      paymentMethod: { type: 'CreditCard', nonce: VERIFIED, details: {} },
      threeDSecureInfo: { liabilityShifted: isVerified, liabilityShiftPossible: true },
    });
    if (url.includes('/authenticate_from_jwt')) return answer(route, verified(false));
    if (!url.includes('/lookup')) return answer(route, { paymentMethods: [] });

    const check: unknown = route.request().postDataJSON();
    if (!isRecord(check) || !isRecord(check.additionalInfo)) throw new Error('The check has no content');
    checks.push({ ...check, isStored: url.includes('/stored/') });
    if (isRefused(check.additionalInfo)) return answer(route, { error: { message: 'A format is invalid.' } }, 422);
    const lookup = { threeDSecureVersion: '2.2.0', transactionId: '1', acsUrl: asksBank ? 'https://bank.example' : '' };
    return answer(route, { ...verified(!asksBank), lookup });
  });
  return checks;
}
