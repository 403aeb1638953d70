import { fetchCustomerSuccess, orderUuidSelector } from '@/features/account/state';
import { fetchDeliveryResourcesSuccess } from '@/features/lines/state';
import {
  godfatherExternalIdForOrderSimSelector,
  setEligibleMandatoryBonuses,
  setGodfatherExternalId,
} from '@/features/loyalty/state';
import { purchaseCredited } from '@/features/payments/state';
import {
  addOptionToNewOffer,
  clearPlanValidity,
  newOfferOptionsSelector,
  setPlanValidity,
} from '@/features/plans/state';
import { t } from '@/i18n';
import { responseCache, velmora, type OrderAnswer } from '@/platform';
import { pageErrorSelector } from '@/services/loadingStatus';
import { reset } from '@/services/navigation';
import type { AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { runOn, storeAtCheckout } from '@test/activation';
import { appStore, signedInStore, until, untilLoaded } from '@test/appStore';
import { credentialsOf } from '@test/customers';
import { withLocalPlatform } from '@test/localPlatform';
import { itemsSent, namesSent, onSale } from '@test/orders';

import { partnersFor, pickupPoints } from '../../../../../devserver/data/delivery';
import * as ordering from '..';
import { orderSimAPICall } from './orderSimAPICall';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), reset: jest.fn() }));

const local = withLocalPlatform();

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  jest.mocked(reset).mockClear();
  Toast.hide();
});

function chooseDelivery(store: AppStore, type = 'STANDARD') {
  store.dispatch(ordering.setDeliveryAddress({ street1: '1 Jalan Contoh', postCode: '50450', city: 'Kuala Lumpur' }));
  store.dispatch(ordering.setDeliveryMethods(partnersFor('50450')));
  const choice = ordering.deliveryMethodChoicesSelector(store.getState()).find(one => one.type === type);
  store.dispatch(ordering.setDeliveryMethod(choice?.id ?? ''));
  return store;
}

const atCheckout = async (customer = 'dina') => chooseDelivery(await storeAtCheckout(customer));
const resultPage = () => jest.mocked(reset).mock.lastCall?.[0].routes[0]?.state?.routes[0];
const productSent = async (name: string) =>
  (await itemsSent(local.control)).find(({ product }) => product.name === name)?.product;

describe("the order's request", () => {
  it('names the known customer and the picked number', async () => {
    const store = await atCheckout();
    expect(await runOn(store, orderSimAPICall)).toMatchObject({ status: 'VALIDATED' });
    expect(await namesSent(local.control)).toEqual(expect.arrayContaining(['OZDATA20GB', 'PPELVAR', 'RZMSISDN']));
    expect(await namesSent(local.control)).not.toContain('ZPORTAIN');
    const [{ order } = {}] = await local.control.orders();
    expect(order).toMatchObject({ customerOuid: (await velmora.getCustomer()).ouid });
  });

  it('ports a kept number in', async () => {
    const store = await atCheckout();
    store.dispatch(ordering.setKeptPhoneNumber('019-1234567'));
    await runOn(store, orderSimAPICall);
    expect((await productSent('ZPORTAIN'))?.characteristics?.MSISDN).toBe('0191234567');
  });

  it('notes the days of a validity on a copy of the plan', async () => {
    const store = await atCheckout();
    const [validity = null] = await onSale('UPFRONT_DISCOUNT_90DAYS');
    store.dispatch(setPlanValidity(validity));
    await runOn(store, orderSimAPICall);
    expect((await productSent('PPELVAR'))?.characteristics?.UPFRONT_DURATION).toBe('90');

    store.dispatch(clearPlanValidity());
    await runOn(store, orderSimAPICall);
    expect((await productSent('PPELVAR'))?.characteristics?.UPFRONT_DURATION).toBeFalsy();
  });

  it('contains mandatory bonuses only if it has options', async () => {
    const store = await atCheckout();
    const bonuses = (await velmora.getCatalog()).allBonus.slice(0, 1);
    store.dispatch(setEligibleMandatoryBonuses(bonuses));
    await runOn(store, orderSimAPICall);
    expect(await namesSent(local.control)).toContain(bonuses[0]?.name);

    store.dispatch(addOptionToNewOffer(null, newOfferOptionsSelector(store.getState())));
    await runOn(store, orderSimAPICall);
    expect(await namesSent(local.control)).not.toContain(bonuses[0]?.name);
  });

  it('for a pickup is sent only with a pickup point, and contains its address', async () => {
    const store = chooseDelivery(await storeAtCheckout('dina'), 'DROPSHIP');
    await runOn(store, ordering.confirmSignUp);
    expect(await local.control.orders()).toEqual([]);

    pickupPoints.slice(0, 1).forEach(point => store.dispatch(ordering.setDropshipLocation(point)));
    await runOn(store, orderSimAPICall);
    expect((await productSent('AZSIMDELIVERY'))?.characteristics).toMatchObject({
      DELIVERY_STREET1: '2 Jalan Contoh',
      DELIVERY_DROPSHIP_LOCATION: 'KL01',
    });
  });
});

test.each([
  [['PRICE_PB', 'MSISDN_NOT_AVAILABLE'], 'SignUp.ChooseNumber.numberNotAvailable'],
  [['GODFATHER_ERROR'], 'SignUp.FriendInvitation.invalid'],
  [['DELIVERY_PARTNER_CLOSED'], 'error.expressDeliveryClosed'],
  [['PRICE_PB'], 'error.priceExceedLimit'],
  [['PASSWORD_STRENGTH_TOO_LOW'], 'error.passwordStrengthLow'],
  [['noESim'], 'error.noESim'],
  [undefined, 'error.default'],
] as const)('the refusal %j shows the message %s, and keeps the address', async (errorCodeList, text) => {
  const store = await atCheckout();
  store.dispatch(setGodfatherExternalId('AINAX1001'));
  jest.spyOn(velmora, 'orderNewSim').mockResolvedValue({ uuid: 'uuid', status: 'REFUSED', errorCodeList });

  await runOn(store, ordering.confirmSignUp);
  expect(toastOutlet.current()?.message).toBe(t(text));
  expect(ordering.deliveryAddressSelector(store.getState()).street1).toBe('1 Jalan Contoh');
  expect(!godfatherExternalIdForOrderSimSelector(store.getState())).toBe(errorCodeList?.[0] === 'GODFATHER_ERROR');
  expect(resultPage()).toBeUndefined();
});

test.each(['PRICE_PB', 'noESim'])(
  'the message of the refusal %s says where the money of the customer is',
  async code => {
    const store = await atCheckout();
    store.dispatch(fetchCustomerSuccess({ ...(await velmora.getCustomer()), wallet: { amount: 1000 } }));
    store.dispatch(purchaseCredited());
    jest.spyOn(velmora, 'orderNewSim').mockResolvedValue({ uuid: 'uuid', status: 'REFUSED', errorCodeList: [code] });
    await runOn(store, ordering.confirmSignUp);
    expect(toastOutlet.current()?.message).toContain(t('SelectPayment.keptAsCredits', { amount: 'RM10' }));
  },
);

it('the order is placed for a new customer whose first sign-in has failed', async () => {
  const store = chooseDelivery(await appStore());
  store.dispatch(ordering.setLogin(credentialsOf('ben')));
  const sent = jest.spyOn(velmora, 'orderNewSim').mockResolvedValue(null);
  store.dispatch(ordering.submitOrderCheckout());
  await until(store, () => sent.mock.calls.length > 0);
  expect(sent.mock.calls).toMatchObject([[{ customerOuid: (await velmora.getCustomer()).ouid }]]);
});

describe('an accepted order', () => {
  const accepted: OrderAnswer = { uuid: 'uuid', status: 'VALIDATED', errorCodeList: [] };

  it.each([
    ['is listed', [1, 0], true],
    ['is not listed yet', [1, 1], false],
    ['cannot be told from the older ones', [null, 0], false],
  ])('whose delivery %s is sent once, and shows no older id', async (_, reads, showsId) => {
    const store = await atCheckout('fara');
    const [catalog, deliveries] = [await velmora.getCatalog(), await velmora.getResourceDeliveries()];
    const read = jest.spyOn(velmora, 'getResourceDeliveries');
    for (const from of reads) {
      read.mockImplementationOnce(() =>
        from === null ? Promise.reject(from) : Promise.resolve(deliveries.slice(from)),
      );
    }
    jest.spyOn(velmora, 'getCatalog').mockResolvedValue(catalog);
    const sent = jest.spyOn(velmora, 'orderNewSim').mockResolvedValue(accepted);

    jest.useFakeTimers();
    store.dispatch(ordering.confirmPlan());
    store.dispatch(ordering.confirmPlan());
    await jest.advanceTimersByTimeAsync(4000);

    expect(sent).toHaveBeenCalledTimes(1);
    expect(orderUuidSelector(store.getState())).toBeNull();
    expect(resultPage()?.params).toEqual({
      cannotGoBack: true,
      orderID: showsId ? deliveries[0]?.deliveryId : undefined,
    });
  });

  it('is not sent while its customer cannot be read', async () => {
    const getCustomer = velmora.getCustomer.bind(velmora);
    // The sign-in itself reads the customer once.
    jest.spyOn(velmora, 'getCustomer').mockRejectedValue({ status: 500 }).mockImplementationOnce(getCustomer);
    const store = chooseDelivery(await signedInStore('dina'));
    store.dispatch(ordering.confirmPlan());
    await untilLoaded(store, 'confirmPlan');
    expect(await local.control.orders()).toEqual([]);
  });
});

describe('the wait for the outcome', () => {
  const pending = { isPending: true, title: t('error.orderInProgress') };
  const failed = { type: 'FAILED', title: t('error.orderFailed') };

  async function wait(store: AppStore) {
    jest.useFakeTimers();
    store.dispatch(ordering.setPlacedOrderUuid('uuid'));
    store.dispatch(ordering.redirectAfterOrderingSIM());
    await jest.advanceTimersByTimeAsync(30_000);
    return pageErrorSelector(store.getState(), 'redirectAfterOrderingSIM');
  }

  const tooMany = t('error.orderFailedTooMany');
  const kept = t('SelectPayment.keptAsCredits', { amount: 'RM10' });

  it.each([
    ['COMPLETED', 5, false, undefined],
    ['FAILED', 4, false, failed],
    ['FAILED', 4, true, { type: 'FAILED', title: kept }],
    ['FAILED', 5, false, { type: 'FAILED', title: tooMany }],
    ['FAILED', 5, true, { type: 'FAILED', title: `${tooMany} ${kept}` }],
    ['IN_PROGRESS', 5, false, pending],
    [null, 0, false, pending],
  ])('ends on %s beside %i deliveries, paid at the bank: %s', async (state, count, isCredited, record) => {
    const store = await signedInStore('fara');
    if (isCredited) store.dispatch(purchaseCredited());
    store.dispatch(fetchCustomerSuccess({ ...(await velmora.getCustomer()), wallet: { amount: 1000 } }));
    const deliveries = await velmora.getResourceDeliveries();
    store.dispatch(fetchDeliveryResourcesSuccess(deliveries.slice(0, count).map(one => ({ ...one, orderDate: 0 }))));
    const order = state && Object({ state });
    jest.spyOn(velmora, 'getProductOrderBySandBoxUuid').mockResolvedValue(order);
    const expectChange = jest.spyOn(responseCache, 'expectChange').mockImplementation();

    expect(await wait(store)).toEqual(record);
    expect(ordering.placedOrderUuidSelector(store.getState())).toBe(record && 'uuid');
    expect(expectChange).toHaveBeenCalledTimes(record && 'isPending' in record ? 1 : 0);
  });
});
