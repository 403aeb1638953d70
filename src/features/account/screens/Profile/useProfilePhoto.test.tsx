import { configureStore } from '@reduxjs/toolkit';
import { callsTo } from '@test/device';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { preview } from '@/device/standIns/preview';
import { t } from '@/i18n';
import { Toast, toastOutlet } from '@/services/toast';

import { useProfilePhoto } from './useProfilePhoto';

const STORED = 'https://files.example.com/aina.png';

async function open(externalId?: string) {
  const store = configureStore({ reducer: () => ({}) });
  const dispatch = jest.spyOn(store, 'dispatch');
  const hook = renderHook((id: string | undefined) => useProfilePhoto(id), {
    initialProps: externalId,
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await act(async () => {});
  return { ...hook, dispatch };
}

beforeEach(() => {
  Toast.hide();
  preview.answers['cloudFiles.address'] = STORED;
  preview.answers['photo.pick'] = { path: 'file:///new.jpg', mime: 'image/jpeg' };
});

test('without an id no file is requested, and the photo is read as soon as there is one', async () => {
  const { result, rerender } = await open();
  await act(() => result.current.replace('pick'));
  await act(() => result.current.remove());
  expect(preview.calls.filter(({ name }) => name.startsWith('cloudFiles'))).toEqual([]);

  await act(async () => rerender('abcde1234'));
  expect(callsTo('cloudFiles.address')).toEqual([['profileImage/abcde1234.png']]);
  expect(result.current.uri).toBe(STORED);

  rerender(undefined);
  expect(result.current.uri).toBeNull();
});

test('a failed upload or deletion says so and keeps the photo', async () => {
  preview.answers['cloudFiles.put'] = new Error('offline');
  preview.answers['cloudFiles.delete'] = new Error('offline');
  const { result } = await open('abcde1234');

  await act(() => result.current.replace('pick'));
  expect(toastOutlet.current()).toMatchObject({ message: t('account.uploadFailed'), error: true });
  await act(() => result.current.remove());
  expect(toastOutlet.current()).toMatchObject({ message: t('account.deleteFailed'), error: true });
  expect(result.current.uri).toBe(STORED);
});

test('an upload that ends after the sign-out announces nothing to the next customer', async () => {
  let finish = () => {};
  preview.answers['cloudFiles.put'] = new Promise<void>(resolve => (finish = resolve));
  const { result, unmount, dispatch } = await open('abcde1234');
  const upload = result.current.replace('pick');
  unmount();
  finish();
  await upload;
  expect(dispatch).not.toHaveBeenCalled();
});

test('an upload that fails after the sign-out shows no message', async () => {
  preview.answers['cloudFiles.put'] = new Error('offline');
  const { result, unmount } = await open('abcde1234');
  const upload = result.current.replace('pick');
  unmount();
  await upload;
  expect(toastOutlet.current()).toBeNull();
});

test('a cancelled choice uploads nothing and says nothing', async () => {
  preview.answers['photo.pick'] = null;
  const { result } = await open('abcde1234');
  await act(() => result.current.replace('pick'));
  expect(callsTo('cloudFiles.put')).toEqual([]);
  expect(toastOutlet.current()).toBeNull();
});
