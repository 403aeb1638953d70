import { version } from 'braintree-web-drop-in/package.json';

import { bankWindowStyle, formOptions, type verificationFor } from './formSetup';

/** The address to which PayPal sends the customer back. It has one of the app's schemes, and no link uses its path. */
export const RETURN_ADDRESS = 'velmora://popupbridgev1/';

/** The app's answer to "ready". A message keeps the client token out of the page's text and address. */
export interface CardPageSetup {
  authorization: string;
  threeDSecure: ReturnType<typeof verificationFor>;
  labels: { confirm: string; cancel: string };
}

export const cardPageScript = `https://js.braintreegateway.com/web/dropin/${version}/js/dropin.min.js`;

/** What the page posts. A message with neither `open` nor `failure` is the form's result. */
export type CardPageMessage = 'ready' | { open?: string; failure?: unknown };

/** The page around the card provider's form. */
export const cardPage = `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  html { color-scheme: light; background: white; font: 16px system-ui, sans-serif }
  body { margin: 0; padding: 8px 20px 20px }
  #form { min-height: 176px }
  #form:empty { display: grid; place-items: center }
  #form:empty::after { content: ''; width: 32px; height: 32px; border: 3px solid #7ED3F1; border-top-color: transparent;
    border-radius: 50%; animation: turn 1s linear infinite }
  @keyframes turn { to { transform: rotate(1turn) } }
  body > button { display: block; width: 100%; height: 48px; margin-top: 12px; border: 1px solid #0064DC;
    border-radius: 24px; background: white; color: #0064DC; font: inherit; font-weight: 600 }
  #confirm { background: #0064DC; color: white }
  button:disabled { opacity: 0.5 }
  ${bankWindowStyle}
</style>
<div id="form"></div>
<button id="confirm" disabled></button>
<button id="cancel"></button>
<script>
  const [confirmButton, cancelButton] = document.querySelectorAll('button');
  const post = message => ReactNativeWebView.postMessage(JSON.stringify(message));
  const fail = error => post({ failure: { code: error._braintreeWebError?.code ?? error.code } });
  const cancel = () => fail({ code: 'USER_CANCELLATION' });
  let setup, isStarted;

  // If the page has this object, the provider's script opens PayPal through it.
  window.popupBridge = {
    getReturnUrlPrefix: () => '${RETURN_ADDRESS}',
    open: address => post({ open: address }),
  };

  function comeBack(address) {
    // PayPal's script sets the first function, the card provider's own only the second.
    if (!address) return popupBridge.onCancel ? popupBridge.onCancel() : popupBridge.onComplete();
    const { pathname, searchParams, hash } = new URL(address.replace('${RETURN_ADDRESS}', 'https://app/'));
    popupBridge.onComplete(null, { path: pathname, queryItems: Object.fromEntries(searchParams), hash: hash.slice(1) });
  }

  async function submit(form) {
    const isFilledIn = form.isPaymentMethodRequestable();
    confirmButton.disabled = true;
    try {
      const result = await form.requestPaymentMethod({ threeDSecure: setup.threeDSecure });
      const { type, nonce, liabilityShifted, liabilityShiftPossible } = result;
      post({ type, nonce, liabilityShifted, liabilityShiftPossible });
    } catch (error) {
      // If fields are missing, the form marks them itself.
      if (isFilledIn) fail(error);
      else confirmButton.disabled = false;
    }
  }

  /** Called when the setup arrives and when the provider's script has loaded. The later of the two draws the form. */
  async function start() {
    if (!setup || !window.braintree || isStarted) return;
    isStarted = true;
    try {
      const form = await braintree.dropin.create({
        authorization: setup.authorization,
        container: '#form',
        ...${JSON.stringify(formOptions)},
      });
      form.on('3ds:customer-canceled', cancel);
      confirmButton.onclick = () => submit(form);
      confirmButton.disabled = false;
    } catch (error) {
      fail(error);
    }
  }

  function hear({ source, data }) {
    // The frames of the provider and of banks post to this window too. Only the app's messages have no source.
    if (source) return;
    const message = JSON.parse(data);
    if ('back' in message) return comeBack(message.back);
    setup = message;
    confirmButton.textContent = setup.labels.confirm;
    cancelButton.textContent = setup.labels.cancel;
    start();
  }
  // On an iPhone the app's messages reach the window, on Android the document.
  addEventListener('message', hear);
  document.addEventListener('message', hear);
  cancelButton.onclick = cancel;
  post('ready');
</script>
<script async src="${cardPageScript}" onload="start()" onerror="fail({})"></script>`;
