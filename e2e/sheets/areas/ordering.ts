/*
 * Brings the app to the screens of ordering a SIM, from the introduction through the map and
 * delivery methods to checkout and the order's outcome. The helpers build on each other: choosing
 * calls methodsFor, which calls map, which calls openMap. The post code decides which delivery
 * answer appears, and answers set through control or preview must be in place before the step that
 * asks for them.
 */
import { nextButton, openApp } from '../../support';
import {
  addressField,
  deliveryRow,
  mapHasAddress,
  openMapForReplacement,
  orderButton,
  ownPlanCard,
  reachOrderCheckout,
  remarkField,
  searchBox,
  suggestion,
  takeMapAddress,
  type Delivery,
} from '../../support/ordering';
import { after } from '../after';
import type { SheetScreens, Stage } from '../types';

const text =
  (pattern: RegExp) =>
  ({ page }: Stage) =>
    page.getByText(pattern).first().waitFor();

/**
 * Kept apart from map because withoutMap makes the map unavailable and then waits for the pin,
 * with no map address to expect.
 */
const openMap = ({ page }: Stage) => openMapForReplacement(page);

async function map(stage: Stage) {
  await openMap(stage);
  await mapHasAddress(stage.page);
}

/**
 * Takes the address from the map but swaps in a post code: 93000 leads to the standard delivery
 * row, 88000 to the not-covered message.
 */
const methodsFor = (postCode: string) => async (stage: Stage) => {
  await map(stage);
  await takeMapAddress(stage.page, { postCode });
};

const choosing = (delivery: Delivery) => async (stage: Stage) => {
  await methodsFor('50450')(stage);
  await deliveryRow(stage.page, delivery).click();
};

/**
 * Goes directly to checkout with the chosen delivery, without passing the map steps above.
 */
const checkout = (delivery: Delivery) => ({
  whole: true,
  reach: ({ page }: Stage) => reachOrderCheckout(page, 'dina', delivery),
});

const ordering =
  (state: 'COMPLETED' | 'FAILED' | 'IN_PROGRESS') =>
  async ({ page, control }: Stage) => {
    await reachOrderCheckout(page, 'dina');
    // The outcome must be set after checkout is reached and before the button is clicked, as it
    // applies to the next order, here limited to the SIGNUP category.
    await control.nextOrder({ category: 'SIGNUP', state });
    await orderButton(page).click();
  };

const NOT_COVERED = /^(Oops|Alamak)!/;
/**
 * Ignores case, so 'Try again' and 'Try Again' both match.
 */
const RETRY = /^(Retry|Try again|Cuba Lagi)$/i;
const GET_HELP = /^(Get Help|Bantuan)$/;
const CHECK_STATUS = /^(Check Status|Semak Status)$/;

export const screens: SheetScreens = {
  introduction: {
    whole: true,
    async reach({ page }) {
      await openApp(page, '/#signUp');
      await ownPlanCard(page).waitFor();
    },
  },
  map: after(map),
  suggestions: after(map, async ({ page }) => {
    await searchBox(page).fill('Jalan');
    await suggestion(page, /Jalan Contoh/).waitFor();
  }),
  withoutMap: after(
    ({ preview }) => preview.answer('map.available', null),
    openMap,
    ({ page }) => page.getByTestId('pin').waitFor(),
  ),
  address: after(map, async ({ page }) => {
    await nextButton(page).click();
    await addressField(page, 'name').waitFor();
  }),
  methods: { ...after(methodsFor('93000'), ({ page }) => deliveryRow(page, 'standard').waitFor()), whole: true },
  notCovered: after(methodsFor('88000'), text(NOT_COVERED)),
  checkFailed: after(
    ({ control }) => control.answer({ path: 'eligibility', status: 500 }),
    methodsFor('50450'),
    text(RETRY),
  ),
  remark: after(choosing('express'), ({ page }) => remarkField(page).waitFor()),
  pickupPoints: after(choosing('pickup'), text(/Menara Contoh/)),
  noPickupPoints: after(
    ({ control }) => control.answer({ path: 'dropshipLocation', status: 200, body: { DropshipList: [] } }),
    choosing('pickup'),
    text(NOT_COVERED),
  ),
  checkout: checkout('sameDay'),
  pickupCheckout: checkout('pickup'),
  success: after(ordering('COMPLETED'), text(/#D\d+/)),
  failed: after(ordering('FAILED'), text(GET_HELP)),
  pending: after(ordering('IN_PROGRESS'), ({ page }) => page.getByText(CHECK_STATUS).waitFor({ timeout: 60_000 })),
};
