import { platformEvents } from '@/platform';
import { pageErrorSelector } from '@/services/loadingStatus';
import { appStore, signedInStore, untilLoaded } from '@test/appStore';
import { credentialsOf } from '@test/customers';
import { withLocalPlatform } from '@test/localPlatform';

import { changePassword, resetPasswordRequest } from '..';

const local = withLocalPlatform();

const aina = credentialsOf('aina');
const newPassword = 'kelapa-window-orbit-73';

const mayHaveChanged = { title: 'Your password may have changed', isPending: true };
const didNotChange = { title: "We couldn't change your password" };

it.each([
  ['a refusal', { status: 400 }, didNotChange],
  ['a refusal like that of an expired token', { status: 401 }, didNotChange],
  ['an answer that a gateway gave up on', { status: 504, delivered: true }, mayHaveChanged],
  ['a lost answer', { drop: true, delivered: true }, mayHaveChanged],
  ['no connection', { drop: true }, mayHaveChanged],
])('a change of password that ends with %s shows %j, even if no later read succeeds', async (_, answer, told) => {
  const store = await signedInStore('aina');
  await local.control.answer({ method: 'GET', path: '/private/', drop: true, times: 0 });
  await local.control.answer({ method: 'PATCH', path: '/login', ...answer });
  store.dispatch(changePassword({ oldPassword: aina.password, newPassword }));
  await untilLoaded(store, 'changePassword');
  const error = pageErrorSelector(store.getState(), 'changePassword');
  expect(error).toMatchObject(told);
  expect(Boolean(error?.isPending)).toBe('isPending' in told);
});

it.each([
  ['the second copy of a request', true, undefined],
  ['the only one', false, didNotChange.title],
])('a change of password of which the platform refuses %s (carried out: %s) shows %j', async (_, delivered, title) => {
  const store = await signedInStore('aina');
  await local.control.answer({ method: 'PATCH', path: '/login', status: 400, delivered });
  store.dispatch(changePassword({ oldPassword: aina.password, newPassword }));
  await untilLoaded(store, 'changePassword');
  expect(pageErrorSelector(store.getState(), 'changePassword')?.title).toBe(title);
});

it('a change of password after the end of the session tells the app that the session is over', async () => {
  const store = await signedInStore('aina');
  const onRefusal = jest.fn();
  const unsubscribe = platformEvents.on('UNAUTHORIZED_REQUEST', onRefusal);
  await local.control.revokeTokens();
  store.dispatch(changePassword({ oldPassword: aina.password, newPassword }));
  await untilLoaded(store, 'changePassword');
  unsubscribe();
  expect(onRefusal).toHaveBeenCalled();
});

it.each([
  ['is refused', {}, "We couldn't reset your password"],
  ['gets no answer', { drop: true, delivered: true }, 'Your password may have changed'],
])('a mailed link that %s shows "%s"', async (_, answer, title) => {
  const store = await appStore();
  if ('drop' in answer) await local.control.answer({ method: 'PUT', path: '/login/reset/password', ...answer });
  store.dispatch(resetPasswordRequest({ password: newPassword }, 'a token'));
  await untilLoaded(store, 'resetPasswordConfirmation');
  expect(pageErrorSelector(store.getState(), 'resetPasswordConfirmation')?.title).toBe(title);
});
