import { isLoggedInSelector, loginDuringSignUp, orderUuidSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { submitErrorsSelector } from '@/services/forms';
import { formOpened } from '@/services/forms/actions';
import { navigationRef } from '@/services/navigation';
import type { AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { appStore, untilLoaded } from '@test/appStore';
import { credentialsOf } from '@test/customers';
import { callsTo } from '@test/device';
import { untilTrue, withIdleClock } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';

import {
  loginSelector,
  resendEmail,
  triggerEmailValidation,
  triggerEmailValidationDuringActivate,
  triggerEmailValidationDuringOrderSIM,
  validateEmail,
  validateEmailDuringActivate,
  validateEmailDuringOrderSIM,
} from '..';
import { setLogin } from '../login/actions';
import { registrationOutcome } from './outcome';

test.each([
  ['create', 'VALIDATED', [], 'accepted'],
  ['create', 'REJECTED', [], 'failed'],
  ['create', 'VALIDATED', undefined, 'failed'],
  ['create', 'REJECTED', ['BAD_EMAIL_VALIDATION_CODE'], 'codeMailed'],
  ['create', 'REJECTED', ['BAD_ORDER_VALIDATION_CODE'], 'codeMailed'],
  ['create', 'REJECTED', ['BAD_EMAIL_VALIDATION_CODE', 'PASSWORD_STRENGTH_TOO_LOW'], 'weakPassword'],
  ['create', 'REJECTED', ['PASSWORD_STRENGTH_TOO_LOW', 'EMAIL_ALREADY_USED'], 'emailUsed'],
  ['create', 'REJECTED', ['LOGIN_ALREADY_EXISTS'], 'emailUsed'],
  ['create', 'REJECTED', ['BAD_EMAIL'], 'failed'],
  ['code', 'VALIDATED', [], 'accepted'],
  ['code', undefined, [], 'failed'],
  ['code', 'REJECTED', ['BAD_EMAIL_VALIDATION_CODE'], 'wrongCode'],
  ['code', 'REJECTED', ['BAD_ORDER_VALIDATION_CODE'], 'tooManyCodes'],
  ['code', 'REJECTED', ['EMAIL_ALREADY_USED'], 'emailUsed'],
  ['resend', 'REJECTED', ['BAD_EMAIL_VALIDATION_CODE'], 'codeMailed'],
  ['resend', 'REJECTED', ['BAD_ORDER_VALIDATION_CODE'], 'failed'],
  ['resend', 'REJECTED', ['LOGIN_ALREADY_EXISTS'], 'emailUsed'],
  ['resend', 'REJECTED', undefined, 'failed'],
] as const)('at the step "%s", the status %s with the codes %j means %s', (step, status, errorCodeList, outcome) => {
  expect(registrationOutcome(step, { status, errorCodeList })).toBe(outcome);
});

describe('the workers', () => {
  const local = withLocalPlatform();
  withIdleClock();
  const login = { email: 'nora@example.com', password: 'mango river lantern' };
  const mailedCodes = async () => (await local.control.mails(login.email)).map(({ code = '' }) => code);
  const uuidIn = (store: AppStore) => orderUuidSelector(store.getState());

  afterEach(() => {
    Toast.hide();
    jest.restoreAllMocks();
  });

  async function register(store: AppStore, credentials = login) {
    store.dispatch(triggerEmailValidation(credentials));
    await untilLoaded(store, 'createAccount');
  }

  async function enter(store: AppStore, code = '', submit = validateEmail) {
    store.dispatch(submit({ code }));
    await untilLoaded(store, 'validateEmail');
  }

  it.each([
    ['DuringOrderSIM', triggerEmailValidationDuringOrderSIM, validateEmailDuringOrderSIM],
    ['DuringActivate', triggerEmailValidationDuringActivate, validateEmailDuringActivate],
  ] as const)('lead from "createAccount%s" through the pages of that flow', async (flow, create, submit) => {
    const store = await appStore();
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'page', name: `validateEmail${flow}` });
    jest.spyOn(navigationRef, 'getRootState').mockImplementation();
    const moves = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {});

    store.dispatch(create(login));
    await untilLoaded(store, `createAccount${flow}`);
    await enter(store, (await mailedCodes())[0], submit);

    expect(moves.mock.calls.flat()).toMatchObject([
      { type: 'NAVIGATE', payload: { name: `validateEmail${flow}` } },
      { type: 'REPLACE', payload: { name: `signUpSuccess${flow}`, params: { replaceRoute: true } } },
      // Removes the pages of the registration from the way back.
      expect.any(Function),
    ]);
    expect(isLoggedInSelector(store.getState())).toBe(true);
    expect(uuidIn(store)).toBeNull();
    await untilTrue(() => callsTo('analytics.logEvent').some(([name]) => name === 'registration_success'));
  });

  it.each([
    [{ ...login, email: 'aina@example.com' }, { error: t('SignUp.CreateAccount.emailAlreadyUsed') }, false],
    [{ ...login, password: 'short' }, { fields: { password: t('zxcvbn.warnings.strength') } }, true],
  ])('show the refusal of %j on the form', async (credentials, errors, keepsOrder) => {
    const store = await appStore();
    store.dispatch(formOpened({ form: 'createAccount', screen: 'test', initialValues: credentials }));
    await register(store, credentials);

    expect(submitErrorsSelector(store.getState(), 'createAccount')).toEqual({ fields: {}, ...errors });
    expect(Boolean(uuidIn(store))).toBe(keepsOrder);
    expect(toastOutlet.current()).toBeNull();
  });

  it('forget the registration when the customer signs in instead, but not when that sign-in is refused', async () => {
    const store = await appStore();
    const ben = credentialsOf('ben');
    await register(store);

    store.dispatch(loginDuringSignUp({ ...ben, password: 'wrong' }));
    await untilLoaded(store, 'loginDuringSignUp');
    expect(loginSelector(store.getState())).toMatchObject(login);
    expect(uuidIn(store)).toBeTruthy();

    store.dispatch(loginDuringSignUp(ben));
    await untilLoaded(store, 'loginDuringSignUp');
    expect(loginSelector(store.getState())).toMatchObject({ email: ben.email, password: '' });
    expect(uuidIn(store)).toBeNull();
  });

  it.each([
    ['another press', (store: AppStore) => store.dispatch(validateEmail({ code: '000000' }))],
    ['a new code', (store: AppStore) => store.dispatch(resendEmail())],
  ])('sign the newcomer in on %s, when only the answer to the right code was lost', async (_, tryAgain) => {
    const store = await appStore();
    await register(store);
    await local.control.answer({ method: 'PUT', path: 'productOrder', drop: true, delivered: true });
    await enter(store, (await mailedCodes())[0]);
    expect(isLoggedInSelector(store.getState())).toBe(false);

    tryAgain(store);
    await untilTrue(() => isLoggedInSelector(store.getState()));
    await untilTrue(() => callsTo('analytics.logEvent').some(([name]) => name === 'registration_success'));
  });

  it('say that the email is already used when the typed password is not that of its account', async () => {
    const store = await appStore();
    store.dispatch(formOpened({ form: 'validateEmail', screen: 'test', initialValues: {} }));
    store.dispatch(setLogin({ ...credentialsOf('aina'), password: 'another one' }));
    await enter(store, '000000');
    expect(submitErrorsSelector(store.getState(), 'validateEmail').error).toBe(
      t('SignUp.CreateAccount.emailAlreadyUsed'),
    );
  });

  it('mail the next new customer a code, although the previous one has used up all tries', async () => {
    const store = await appStore();
    await register(store, { ...login, email: 'omar.new@example.com' });
    for (let tries = 0; tries < 6; tries++) await enter(store, '000000');
    await register(store);
    expect(await mailedCodes()).toHaveLength(1);
  });

  it('mail a new code with a new order, also after a failed check', async () => {
    const store = await appStore();
    await register(store);
    const firstOrder = uuidIn(store);
    await local.control.answer({ path: 'productOrder', status: 503 });
    await enter(store, '000000');
    expect(toastOutlet.current()).toMatchObject({ error: true, message: t('error.error500') });

    store.dispatch(resendEmail());
    await untilTrue(() => toastOutlet.current()?.message === t('SignUp.ValidateEmail.modal.resendSuccess'));
    expect(uuidIn(store)).not.toBe(firstOrder);
    const codes = await mailedCodes();
    expect(codes).toHaveLength(2);

    await enter(store, codes[0]);
    expect(isLoggedInSelector(store.getState())).toBe(true);
  });
});
