import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { StatusBar, Text, TextInput } from 'react-native';

import { t } from '@/i18n';
import { notifyTextsChanged } from '@/i18n/revision';
import { toastRoom } from '@/kit/modals/BelowToast';
import { navigate, navigationRef } from '@/services/navigation';

import { createNavigator } from './createNavigator';
import type { ScreenLoader } from './routes';

const First = () => <Text>first page</Text>;

async function open(load: ScreenLoader, whiteHeader = false) {
  const Navigator = createNavigator({
    kind: 'stack',
    look: 'signedIn',
    initial: 'welcome',
    routes: {
      welcome: { header: 'none', screen: () => First },
      rewards: { header: 'none', screen: load, whiteHeader },
    },
  });
  render(
    <NavigationContainer ref={navigationRef}>
      <Navigator />
    </NavigationContainer>,
  );
  await screen.findByText('first page');
  await act(async () => navigate('rewards'));
}

it('sets the status bar: dark icons on a light header or a toast, light icons on a dark picture', async () => {
  const barStyles = () => screen.UNSAFE_getAllByType(StatusBar).map(({ props }) => props.barStyle);
  await open(() => () => null, true);
  expect(barStyles()).toEqual(['light-content']);
  act(() => toastRoom.set(68));
  expect(barStyles()).toEqual(['dark-content']);
  act(() => toastRoom.set(0));
  await act(async () => navigate('welcome'));
  expect(barStyles()).toEqual(['dark-content']);
});

it('keeps the app running when a page throws', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await open(() => () => {
    throw new Error('broken page');
  });
  expect(await screen.findByText(t('error.default'))).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: t('back') }));
  expect(screen.getByText('first page')).toBeVisible();
});

it('offers another try when the script of a page could not be loaded', async () => {
  await open(
    jest
      .fn()
      .mockRejectedValueOnce(new Error('lost'))
      .mockResolvedValue(() => <Text>second page</Text>),
  );
  await userEvent.press(await screen.findByRole('button', { name: t('tryAgain') }));
  expect(await screen.findByText('second page')).toBeOnTheScreen();
});

it('draws a page again for new texts and keeps what was typed', async () => {
  let label = 'old';
  function Page() {
    const [value, setValue] = useState('');
    return <TextInput placeholder={label} value={value} onChangeText={setValue} />;
  }
  await open(() => Page);
  await userEvent.type(await screen.findByPlaceholderText('old'), 'typed');
  label = 'new';
  act(notifyTextsChanged);
  expect(screen.getByPlaceholderText('new')).toHaveDisplayValue('typed');
});
