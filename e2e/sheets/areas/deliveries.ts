import { openOrders, orderRows } from '../../support/lines';
import { after } from '../after';
import type { SheetScreens, Stage } from '../types';

const ordersOf =
  (customer: string, text: RegExp) =>
  async ({ page }: Stage) => {
    await openOrders(page, customer);
    await page.getByText(text).first().waitFor();
  };

const list = ordersOf('fara', /#D\d+/);

const details = (place: number) =>
  after(list, async ({ page }) => {
    await orderRows(page).nth(place).click();
    await page.getByRole('listitem').last().waitFor();
  });

export const screens: SheetScreens = {
  list: after(list),
  noSim: after(ordersOf('ben', /active SIM yet|belum ada SIM yang aktif/)),
  none: after(ordersOf('imran', /no SIM orders|tiada pesanan SIM/)),
  loading: after(
    ({ control }) => control.answer({ path: 'resourceDelivery', delay: 60_000, times: 0 }),
    ordersOf('aina', /^(My SIM Orders|Pesanan SIM Saya)$/),
  ),
  failed: after(
    ({ control }) => control.answer({ path: 'resourceDelivery', status: 500, times: 0 }),
    ordersOf('aina', /^(Try again|Cuba lagi)$/i),
  ),
  delivered: details(0),
  shipped: details(1),
  cancelled: details(3),
};
