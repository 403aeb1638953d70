import type { Page } from '@playwright/test';

import { expect, holdBack, nextButton, test, type Control } from '../support';
import {
  addressField,
  backButton,
  confirmAddress,
  DEFAULT_ADDRESS,
  deliveryRow,
  mapHasAddress,
  openMap,
  openMapForReplacement,
  orderButton,
  orderSuccess,
  searchBox,
  simOrders,
  skipButton,
  suggestion,
  takeDelivery,
  takeMapAddress,
} from '../support/ordering';
import { scan } from '../support/scan';

const map = (page: Page) => page.getByRole('application');
const positionButton = (page: Page) => page.getByRole('button', { name: 'Use my current location' });
const geocodings = async (control: Control) => (await control.requests('latlng')).length;

const NORTH = { latitude: 3.1596, longitude: 101.7107 };

/** Drags the map to the left, so that the pin then lies one block further east. */
async function dragEast(page: Page) {
  await page.mouse.move(300, 400);
  await page.mouse.down();
  await page.mouse.move(120, 400, { steps: 6 });
  await page.mouse.up();
}

test('a typed address is refused abroad, not covered, or served without express', async ({ page }) => {
  await openMapForReplacement(page);
  await mapHasAddress(page);
  await skipButton(page).click();
  await expect(addressField(page, 'street1')).toHaveValue('');
  await expect(nextButton(page)).toBeDisabled();

  // This fills in the state.
  await addressField(page, 'postCode').fill('88000');
  await confirmAddress(page, { street1: '5 Sample Road', street2: 'Taman Contoh', postCode: '99501' });
  await expect(page.getByText('This address must be in Malaysia.')).toBeVisible();
  await confirmAddress(page, { street1: '3 Jalan Saya', postCode: '88000' });
  await expect(page.getByText(/not covered by our delivery partners/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Try again' })).toHaveCount(0);

  await backButton(page).click();
  await confirmAddress(page, { postCode: '93000' });
  await expect(deliveryRow(page, 'express')).toBeDisabled();
  await expect(deliveryRow(page, 'express')).toContainText('This option is unavailable at this time.');
  await expect(deliveryRow(page, 'sameDay')).toBeEnabled();
  await scan(page, 'a method that is off');
});

test('an order goes through without the maps, after a failed check was tried again', async ({ page, control }) => {
  test.slow();
  await openMap(page, 'dina');
  await control.answer({ path: '/maps/api', status: 500, times: 0 });
  await control.answer({ path: 'eligibility', status: 500 });
  await takeMapAddress(page);
  await expect(page.getByText("We couldn't load the delivery methods. Try again.")).toBeVisible();
  await expect(page.getByText(/not covered/)).toHaveCount(0);
  await page.getByRole('button', { name: 'Try again' }).click();
  await takeDelivery(page, 'standard');
  await orderButton(page).click();
  await expect(orderSuccess(page)).toBeVisible({ timeout: 30_000 });
  expect(await simOrders(control)).toMatchObject([{ delivery: { DELIVERY_STREET1: '1 Jalan Contoh' } }]);
});

test('the map opens on the position, and one drag asks for one geocoding', async ({ page, control, preview }) => {
  await preview.answer('position.current', NORTH);
  await openMapForReplacement(page);
  await expect(searchBox(page)).toHaveValue(/^18 Jalan Melur/);

  const [area, pin] = [await map(page).boundingBox(), await page.getByTestId('pin').boundingBox()];
  expect(pin && [pin.x + pin.width / 2, pin.y + pin.height]).toEqual(
    area && [area.x + area.width / 2, area.y + area.height / 2].map(at => expect.closeTo(at, 0)),
  );

  await dragEast(page);
  await expect(searchBox(page)).toHaveValue(/^102 Jalan Seroja/);
  expect(await geocodings(control)).toBe(2);
  for (let press = 0; press < 4; press++) await map(page).press('ArrowDown');
  await expect(searchBox(page)).toHaveValue(/^40 Jalan Kenanga/);
  await positionButton(page).click();
  await expect(searchBox(page)).toHaveValue(/^18 Jalan Melur/);

  await backButton(page).click();
  await expect.poll(() => preview.calls('position.stopWatch')).toHaveLength(1);
});

test('a refused position leaves the map on the default location', async ({ page, preview }) => {
  await preview.answer('position.permission', 'denied');
  await preview.answer('position.requestPermission', 'blocked');
  await openMapForReplacement(page, '/ios');
  await expect(searchBox(page)).toHaveValue(DEFAULT_ADDRESS);
  expect(await preview.calls('position.requestPermission')).toHaveLength(1);
  expect(await preview.calls('position.current')).toEqual([]);
});

test('Android offers its settings when the location services are off', async ({ page, preview }) => {
  await preview.answer('position.areServicesOn', false);
  await preview.fail('position.current');
  await openMapForReplacement(page);
  await page.getByRole('dialog', { name: 'Use location?' }).getByRole('button', { name: 'Yes' }).click();
  await expect.poll(() => preview.calls('position.openSettings')).toHaveLength(1);
  await expect(searchBox(page)).toHaveValue(DEFAULT_ADDRESS);
});

test("the map's late answer leaves a confirmed address alone", async ({ page, preview }) => {
  await openMapForReplacement(page);
  await mapHasAddress(page);
  const release = await holdBack(page, /latlng/);
  await dragEast(page);
  await expect(searchBox(page)).toHaveValue('Loading...');
  await skipButton(page).click();
  await confirmAddress(page, { street1: '3 Jalan Saya', street2: 'Taman Saya', postCode: '40000' });
  await deliveryRow(page, 'standard').waitFor();

  const answered = page.waitForResponse(/latlng/);
  release();
  await answered;
  await takeDelivery(page, 'standard');
  expect(await preview.state()).toMatchObject({ signUp: { deliveryAddress: { street1: '3 Jalan Saya' } } });
});

test('without a map nothing is filled in, and a street of her own can be searched', async ({ page, preview }) => {
  await preview.answer('map.available', null);
  await openMapForReplacement(page);
  await expect(nextButton(page)).toBeDisabled();
  await searchBox(page).fill('Jalan Saya');
  await suggestion(page, /^Jalan Saya/).click();
  await nextButton(page).click();
  await expect(addressField(page, 'street1')).toHaveValue('Jalan Saya');
  expect(await preview.calls('position.current')).toEqual([]);
});
