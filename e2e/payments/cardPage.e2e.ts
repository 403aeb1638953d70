// Tests the page that a phone shows around the card provider's form. The test plays the parts of the app and the
// provider.
import { expect, test, type Page } from '@playwright/test';

import { cardPage, cardPageScript } from '@/device/vendors/payment/cardPage';
import { verificationFor } from '@/device/vendors/payment/formSetup';

import { clientToken, imitateGateway, installedScript, VERIFIED, type Gateway } from '../support/cardProvider';

const ADDRESS = 'https://platform.example/card-form';

const setup = {
  authorization: 'secret-token',
  threeDSecure: { amount: '1.0', email: 'aina@example.com' },
  labels: { confirm: 'Sahkan', cancel: 'Batal' },
};

/** Imitates the provider's script, which finds the bridge on the page and opens PayPal through it. */
const providerScript = `
  window.braintree = { dropin: { async create({ authorization, container }) {
    if (authorization !== 'secret-token') throw { code: 'NO_AUTHORIZATION' };
    const form = document.querySelector(container);
    form.innerHTML = '<label>Card number <input></label><button>PayPal</button><p role="status"></p>';
    const [field, payPal, status] = form.querySelectorAll('input, button, p');
    let account;
    payPal.onclick = () => {
      popupBridge.onComplete = (error, payload) => {
        account = !error && payload?.path === '/return' && payload.queryItems.token;
        status.textContent = account ? 'Approved' : 'Not approved';
      };
      popupBridge.onCancel = () => (status.textContent = 'Closed');
      popupBridge.open('https://paypal.example/?back=' + popupBridge.getReturnUrlPrefix() + 'return');
    };
    return {
      on() {},
      isPaymentMethodRequestable: () => Boolean(account || field.value),
      async requestPaymentMethod({ threeDSecure }) {
        if (account) return { type: 'PayPalAccount', nonce: 'paypal-' + account, details: { email: 'private' } };
        if (!field.value) throw new Error('No payment method is available.');
        if (field.value === '0') throw { code: 'DECLINED' };
        return { type: 'CreditCard', nonce: threeDSecure.email, liabilityShifted: true };
      },
    };
  } } };`;

async function openCardPage(page: Page, provider = providerScript) {
  const posted: unknown[] = [];
  await page.exposeFunction('post', (text: string) => void posted.push(JSON.parse(text)));
  await page.addInitScript('window.ReactNativeWebView = { postMessage: window.post }');
  await page.route(ADDRESS, route => route.fulfill({ contentType: 'text/html', body: cardPage }));
  await page.route(cardPageScript, route =>
    provider ? route.fulfill({ contentType: 'text/javascript', body: provider }) : route.abort(),
  );
  await page.goto(ADDRESS);
  await expect.poll(() => posted).toContain('ready');
  return posted;
}

/** Sends a message to the page as the web view does: on iOS to the window, on Android to the document. */
const tell = (page: Page, message: unknown, target = 'window') =>
  page.evaluate(
    `${target}.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(JSON.stringify(message))} }))`,
  );

for (const target of ['window', 'document']) {
  test(`a card is taken once it is filled in, told through the ${target}`, async ({ page }) => {
    const posted = await openCardPage(page);
    await expect(page.getByRole('button').first()).toBeDisabled();
    await tell(page, setup, target);

    const confirm = page.getByRole('button', { name: 'Sahkan' });
    await confirm.click();
    await expect(confirm).toBeEnabled();
    expect(posted).toEqual(['ready']);

    await page.getByLabel('Card number').fill('4111');
    await confirm.click();
    await expect
      .poll(() => posted)
      .toEqual(['ready', { type: 'CreditCard', nonce: 'aina@example.com', liabilityShifted: true }]);
    await expect(confirm).toBeDisabled();
  });
}

test('PayPal goes out through the app and comes back, also without an approval', async ({ page }) => {
  const posted = await openCardPage(page);
  await tell(page, setup);
  await page.getByRole('button', { name: 'PayPal' }).click();
  await expect
    .poll(() => posted)
    .toEqual(['ready', { open: 'https://paypal.example/?back=velmora://popupbridgev1/return' }]);

  await tell(page, { back: null });
  await expect(page.getByRole('status')).toHaveText('Closed');
  await tell(page, { back: 'velmora://popupbridgev1/cancel?token=EC-1' });
  await expect(page.getByRole('status')).toHaveText('Not approved');
  await tell(page, { back: 'velmora://popupbridgev1/return?token=EC-1#done' });
  await expect(page.getByRole('status')).toHaveText('Approved');

  await page.getByRole('button', { name: 'Sahkan' }).click();
  await expect.poll(() => posted.at(-1)).toEqual({ type: 'PayPalAccount', nonce: 'paypal-EC-1' });
});

test('a refused card and the cancel button end the form with their codes', async ({ page }) => {
  const posted = await openCardPage(page);
  await tell(page, setup);
  await page.getByLabel('Card number').fill('0');
  await page.getByRole('button', { name: 'Sahkan' }).click();
  await expect.poll(() => posted).toEqual(['ready', { failure: { code: 'DECLINED' } }]);
  await page.getByRole('button', { name: 'Batal' }).click();
  await expect.poll(() => posted.at(-1)).toEqual({ failure: { code: 'USER_CANCELLATION' } });
});

test('without the provider there is no form', async ({ page }) => {
  const posted = await openCardPage(page, '');
  await expect.poll(() => posted).toEqual(['ready', { failure: {} }]);
});

test('no frame can pose as the app', async ({ page }) => {
  const posted = await openCardPage(page);
  await page.evaluate(message => postMessage(JSON.stringify(message), '*'), { ...setup, authorization: 'forged' });
  await tell(page, setup);
  await expect(page.getByLabel('Card number')).toBeVisible();
  expect(posted).toEqual(['ready']);
});

test.describe("with the provider's installed script", () => {
  const holder = {
    email: 'aina@example.com',
    givenName: 'Zoë',
    surname: '陈',
    phoneNumber: '+60 12-888 1000',
    streetAddress: 'Lot 7, Jalan Contoh 12/3, Taman Perindustrian Contoh, 47100 Puchong',
  };

  async function payByCard(page: Page, threeDSecure: object, gateway?: Gateway) {
    const checks = await imitateGateway(page, gateway);
    const posted = await openCardPage(page, installedScript());
    await tell(page, { ...setup, authorization: clientToken, threeDSecure });
    await page.getByRole('button', { name: 'Sahkan' }).click();
    return { posted, checks };
  }

  test('a card is checked, whatever the customer has entered, and the provider stores nothing', async ({ page }) => {
    const { posted, checks } = await payByCard(page, verificationFor(holder));
    await expect.poll(() => posted.at(-1)).toMatchObject({ nonce: VERIFIED, liabilityShifted: true });
    expect(checks).toMatchObject([{ amount: '1.0', isStored: false, browserScreenWidth: 390 }]);
  });

  test('a refused check ends the form with its code', async ({ page }) => {
    const { posted } = await payByCard(page, { amount: '1.0', billingAddress: holder });
    await expect.poll(() => posted.at(-1)).toEqual({ failure: { code: 'THREEDS_LOOKUP_VALIDATION_ERROR' } });
  });

  test("the bank's window fits on the screen, and closing it cancels the form", async ({ page }) => {
    const { posted } = await payByCard(page, verificationFor(holder), { asksBank: true });
    const bankPage = page.getByTitle('Bank');
    await expect(bankPage).toBeInViewport({ ratio: 1 });
    expect((await bankPage.boundingBox())?.width).toBeGreaterThan(240);
    // The customer must be able to press the top of the bank's page, too.
    await bankPage.click({ position: { x: 20, y: 5 } });
    await page.getByRole('button', { name: 'Close' }).click();
    // The provider still posts its result afterwards. The first message counts, because it closes the form.
    await expect.poll(() => posted[1]).toEqual({ failure: { code: 'USER_CANCELLATION' } });
  });
});
