import type { UnknownAction } from '@reduxjs/toolkit';
import { runSaga } from 'redux-saga';

import { platform } from '@/config/platform';
import { preview } from '@/device/standIns/preview';
import { setIdentificationTimestamp } from '@/features/account/state';
import {
  fetchAll,
  fetchDashboardData,
  selectSubscription,
  subscriptionByOuidSelector,
} from '@/features/dashboard/state';
import { addTopUpToSelection, chooseTopUps } from '@/features/topup/state';
import { t } from '@/i18n';
import { responseCache, velmora, type ProductOffering } from '@/platform';
import { isLoadingSelector, type OperationKey } from '@/services/loadingStatus';
import type { AppStore } from '@/services/store';
import { Toast } from '@/services/toast';
import { signedInStore, untilLoaded } from '@test/appStore';
import { callsTo } from '@test/device';
import { withLocalPlatform } from '@test/localPlatform';
import { voucherApplied } from '@test/promotions';
import { namesOf } from '@test/records';

import {
  activationBonusAmountSelector,
  activePromotionStateSelector,
  dataAmountOf,
  eligibleMandatoryBonusesSelector,
  fetchEligibleMandatoryBonuses,
  fetchMandatoryBonuses,
  godfatherExternalIdForOrderSimSelector,
  godfatherExternalIdSelector,
  godfatherValidityErrorSelector,
  handleGodfatherValidityErrors,
  isActivationBonusValidSelector,
  promotionCodeSelector,
  promotionPriceSelector,
  referralBonusesSelector,
  setActivationBonusValidity,
  setGodfatherExternalId,
  setGodfatherValidity,
  setPromotion,
  verifyActivePromotion,
  verifyBonuses,
  verifyGodfather,
  verifyPromotionCode,
} from '..';

const local = withLocalPlatform();

let toasts: string[];

beforeEach(() => {
  toasts = [];
  jest.spyOn(Toast, 'showError').mockImplementation(message => void toasts.push(message));
  jest.spyOn(console, 'info').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

async function run(store: AppStore, action: UnknownAction, key: OperationKey) {
  store.dispatch(action);
  await untilLoaded(store, key);
}

const check = (store: AppStore, ...request: Parameters<typeof verifyPromotionCode>) =>
  run(store, verifyPromotionCode(...request), 'verifyPromotionCode');

async function loadedStore(customer: string) {
  const store = await signedInStore(customer);
  await run(store, fetchDashboardData(), 'dashboard');
  return store;
}

const makeCurrent = (store: AppStore, ouid: string) =>
  store.dispatch(selectSubscription(subscriptionByOuidSelector(store.getState(), ouid)));

const NOT_YOURSELF = "You can't use your own referral code.";
const NEWCOMERS_ONLY = 'Referral codes are for new customers only.';

test("only the latest plan's bonuses are stored, and no other read ends the wait for them", async () => {
  const store = await signedInStore('dina');
  const { BONUS = [] } = await velmora.getCatalog();
  const answers: ((bonuses: ProductOffering[]) => void)[] = [];
  jest.spyOn(velmora, 'getMandatoryBonuses').mockImplementation(() => new Promise(answer => answers.push(answer)));
  store.dispatch(fetchEligibleMandatoryBonuses(['earlier']));
  store.dispatch(fetchEligibleMandatoryBonuses(['latest']));
  store.dispatch(fetchMandatoryBonuses(['all']));
  const [earlier, latest, forTheSliders] = answers;

  earlier?.([...BONUS]);
  forTheSliders?.([...BONUS]);
  await untilLoaded(store, 'fetchMandatoryBonuses');
  expect(eligibleMandatoryBonusesSelector(store.getState())).toEqual([]);
  expect(isLoadingSelector(store.getState(), 'fetchEligibleBonuses')).toBe(true);

  latest?.(BONUS.slice(0, 1));
  await untilLoaded(store, 'fetchEligibleBonuses');
  expect(eligibleMandatoryBonusesSelector(store.getState())).toEqual([BONUS[0]]);
});

describe('a referral', () => {
  test.each<[string[], UnknownAction[], number]>([
    [['PRICE_PB'], [], 0],
    [['SUBSCRIBER_AS_REFERRER', 'GODFATHER_ERROR'], [setGodfatherValidity(false, NOT_YOURSELF)], 0],
    [['GODFATHER_GODCHILD_NRIC'], [setGodfatherValidity(false, NOT_YOURSELF), setActivationBonusValidity(false)], 0],
    [['NOT_FIRST_SUBSCRIPTION'], [setGodfatherValidity(false, NEWCOMERS_ONLY)], 0],
    [['NOT_FIRST_SUBSCRIPTION', 'OLD_GODFATHER'], [setGodfatherValidity(false)], 1],
  ])('what the refusals %j mean', (codes, verdict, toastCount) => {
    const stored: unknown[] = [];
    const task = runSaga({ dispatch: action => stored.push(action) }, handleGodfatherValidityErrors, codes);
    expect(stored).toEqual(verdict);
    expect(task.result()).toBe(verdict.length === 0);
    expect(toasts).toHaveLength(toastCount);
  });

  test.each([
    ['ben', 'AINAX1001', false, true],
    ['ben', 'BENXX1002', NOT_YOURSELF, true],
    ['ben', 'ENDED1001', "This referral code isn't valid. Check it with your friend.", true],
    ['aina', 'CHENX1003', NEWCOMERS_ONLY, false],
  ])("at %s's checkout, %s and the activation bonus are judged", async (customer, code, error, getsBonus) => {
    const store = await signedInStore(customer);
    store.dispatch(setGodfatherExternalId(code));
    await run(store, verifyBonuses(), 'verifyBonuses');

    const state = store.getState();
    expect(godfatherValidityErrorSelector(state)).toBe(error);
    expect(isActivationBonusValidSelector(state)).toBe(getsBonus);
    expect(dataAmountOf(referralBonusesSelector(state)?.godchild)).toBe('7 GB');
    expect(activationBonusAmountSelector(state)).toBe('5 GB');
    expect((await local.control.orders()).map(({ held }) => held)).toEqual([true, true]);
  });

  test('from a customer with the same identity removes the activation bonus, too', async () => {
    const store = await signedInStore('ben');
    await run(store, verifyBonuses(), 'verifyBonuses');
    expect(isActivationBonusValidSelector(store.getState())).toBe(true);

    await run(store, verifyGodfather('FAMIL1001'), 'verifyGodfather');
    expect(godfatherValidityErrorSelector(store.getState())).toBe(NOT_YOURSELF);
    expect(isActivationBonusValidSelector(store.getState())).toBe(false);
  });

  test.each([
    ['aina', null, 1],
    ['ben', 'CHENX1003', 0],
  ])('is dropped only if the customer has a line already: %s', async (customer, kept, words) => {
    const store = await signedInStore(customer);
    const word = jest.spyOn(Toast, 'showMessage').mockImplementation();
    store.dispatch(setGodfatherExternalId('CHENX1003'));
    await run(store, fetchAll(), 'fetchAllSubscriptions');
    expect(godfatherExternalIdSelector(store.getState())).toBe(kept);
    expect(word).toHaveBeenCalledTimes(words);
  });

  test('whose check gets no answer is not stored', async () => {
    const store = await signedInStore('ben');
    jest.spyOn(velmora, 'validateGodfather').mockResolvedValue({ status: 'VALIDATED' });
    await run(store, verifyGodfather('AINAX1001'), 'verifyGodfather');
    expect(godfatherExternalIdSelector(store.getState())).toBeNull();
    expect(toasts).toHaveLength(1);
  });

  test.each([
    ['android', ['OK'], 'OK', 'AINAX1001', ''],
    ['android', ['OK'], null, null, 'SAVE5'],
    ['ios', ['Cancel', 'OK'], 'OK', 'AINAX1001', ''],
    ['ios', ['Cancel', 'OK'], 'Cancel', null, 'SAVE5'],
  ] as const)(
    'on %s a code asks with %j before it replaces a voucher: %s',
    async (os, buttons, answer, code, voucher) => {
      jest.replaceProperty(platform, 'os', os);
      const store = await signedInStore('ben');
      store.dispatch(voucherApplied('SAVE5'));
      preview.answers['dialog.show'] = answer;
      await check(store, 'AINAX1001', 'orderSim', true);

      expect(callsTo('dialog.show')).toEqual([[expect.objectContaining({ buttons })]]);
      expect(godfatherExternalIdSelector(store.getState())).toBe(code);
      expect(promotionCodeSelector(store.getState())).toBe(voucher);
    },
  );
});

describe('a promotion code', () => {
  type Request = Parameters<typeof verifyPromotionCode>;

  // Emir's identity was refused, so the later checks would also refuse his codes. His cases show that the named check
  // comes first.
  test.each<[reason: string, customer: string, Request, secondsSinceIdentityCheck: number]>([
    ['ORDER_SIM_PROMO_NOT_AVAILABLE', 'emir', ['PLAN10', 'orderSim', true], 0],
    ['default', 'emir', ['', 'activateSim'], 0],
    ['default', 'aina', ['', 'topUp'], 600],
    ['default', 'gita', [''], 600],
    ['PENDING_ID_VERIFICATION', 'emir', ['PLAN10', 'topUp', true], 0],
    ['ID_VERIFICATION_INVALID', 'emir', ['PLAN10', 'topUp', true], 100],
    ['DEPENDENCY_PB', 'aina', ['PLAN10', 'topUp', true], 600],
  ])('is refused with %s, and no order is sent: %s, %j', async (reason, customer, request, seconds) => {
    const store = await signedInStore(customer);
    store.dispatch(setIdentificationTimestamp(Date.now() - seconds * 1000));
    await check(store, ...request);

    expect(toasts).toEqual([new Map(Object.entries(t('promotion.error'))).get(reason)]);
    expect(await local.control.orders()).toEqual([]);
  });

  test('is not tried in the activation of a line that holds a voucher', async () => {
    const store = await loadedStore('aina');
    makeCurrent(store, '50002');
    await check(store, 'HORSE2026', 'activateSim');
    expect(toasts).toEqual(['Promo not available.']);
    expect(await local.control.orders()).toEqual([]);
  });

  test('is checked for an activation that it does not carry out', async () => {
    const store = await loadedStore('gita');
    await check(store, 'UNKNOWN');
    expect((await local.control.orders()).map(({ held }) => held)).toEqual([true]);
    expect(toasts).toHaveLength(1);
  });

  describe('for a top-up', () => {
    async function storeWithBasket() {
      const store = await loadedStore('aina');
      const [pass] = Object.values(await velmora.getRoamingBundle()).flat();
      store.dispatch(addTopUpToSelection(pass));
      return store;
    }

    /** Starts a check whose order waits for its answer. Returns a function that lets the answer through. */
    async function startCheck(store: AppStore, code: string) {
      const send = velmora.topUp.bind(velmora);
      const release = await new Promise<() => Promise<unknown>>(resolve => {
        jest
          .spyOn(velmora, 'topUp')
          .mockImplementationOnce(request => new Promise(answer => resolve(() => send(request).then(answer))));
        store.dispatch(verifyPromotionCode(code, 'topUp'));
      });
      return async () => {
        await release();
        await new Promise(setImmediate);
      };
    }

    test('is applied in upper case, replaces a referral and buys nothing', async () => {
      const store = await storeWithBasket();
      store.dispatch(setGodfatherExternalId('CHENX1003'));
      await check(store, 'horse2026', 'topUp');

      const state = store.getState();
      expect([promotionCodeSelector(state), promotionPriceSelector(state)]).toEqual(['HORSE2026', 800]);
      expect(godfatherExternalIdForOrderSimSelector(state)).toBeNull();
      expect((await local.control.orders()).map(({ held }) => held)).toEqual([true]);

      store.dispatch(setPromotion(null));
      expect(godfatherExternalIdForOrderSimSelector(store.getState())).toBe('CHENX1003');
    });

    const answered = (body: object) => ({ path: 'v1/productOrder', status: 200, body });

    test.each([
      ['the order is cut off', { path: 'v1/productOrder', drop: true }, t('error.default')],
      ['the answer has no list of errors', answered({ status: 'VALIDATED' }), t('error.default')],
      ['the customer cannot be read', { path: '/customer', status: 500 }, t('error.error500')],
      ['the answer holds no voucher', answered({ errorCodeList: [] }), t('promotion.error.default')],
      ['the refusal is unknown', answered({ errorCodeList: ['ODD', 'VOUCHER_EXPIRED'] }), t('promotion.error.default')],
    ])('leaves the code that was applied before, with one toast, when %s', async (_, answer, toast) => {
      const store = await storeWithBasket();
      store.dispatch(voucherApplied('SAVE5'));
      responseCache.invalidate();
      await local.control.answer(answer);
      await check(store, 'HORSE2026', 'topUp');

      expect(toasts).toEqual([toast]);
      expect(promotionCodeSelector(store.getState())).toBe('SAVE5');
    });

    test('is dropped while it is checked, when the basket changes', async () => {
      const store = await storeWithBasket();
      const answer = await startCheck(store, 'HORSE2026');
      store.dispatch(chooseTopUps());
      expect(isLoadingSelector(store.getState(), 'verifyPromotionCode')).toBe(false);

      await answer();
      expect(promotionCodeSelector(store.getState())).toBe('');
    });

    test('is replaced by a newer one', async () => {
      const store = await storeWithBasket();
      const answer = await startCheck(store, 'HORSE2026');
      await check(store, 'BIG100', 'topUp');
      await answer();
      expect(promotionCodeSelector(store.getState())).toBe('BIG100');
    });
  });
});

describe('the active promotions', () => {
  const activeIn = (store: AppStore) => namesOf(activePromotionStateSelector(store.getState()));

  test('belong to their line', async () => {
    const store = await loadedStore('aina');
    makeCurrent(store, '50002');
    await run(store, verifyActivePromotion(), 'verifyActivePromotion');
    expect(activeIn(store)).toEqual(['BZPROMO']);

    makeCurrent(store, '50001');
    expect(activeIn(store)).toEqual([]);
  });

  test('are dropped when they come after a change of line', async () => {
    const store = await loadedStore('aina');
    makeCurrent(store, '50002');
    store.dispatch(verifyActivePromotion());
    makeCurrent(store, '50001');
    await untilLoaded(store, 'verifyActivePromotion');
    expect(activeIn(store)).toEqual([]);
  });

  test('are not asked for without a line', async () => {
    const store = await loadedStore('ben');
    const ask = jest.spyOn(velmora, 'getSubscribedOccurrenceLimitedProducts');
    await run(store, verifyActivePromotion(), 'verifyActivePromotion');
    expect(ask).not.toHaveBeenCalled();
  });
});
