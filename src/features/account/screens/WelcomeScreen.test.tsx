import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { AppConfig } from '@/config';
import { t } from '@/i18n';
import { navigate } from '@/services/navigation';
import { appStore } from '@test/appStore';

import { WelcomeScreen } from './WelcomeScreen';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

afterEach(() => jest.restoreAllMocks());

it('offers a SIM order only where that is switched on', async () => {
  const store = await appStore();
  const draw = () =>
    render(
      <Provider store={store}>
        <NavigationContainer>
          <WelcomeScreen />
        </NavigationContainer>
      </Provider>,
    );
  draw();
  expect(screen.queryByRole('button', { name: t('signUp') })).toBeNull();

  jest.replaceProperty(AppConfig, 'canOrderSIM', true);
  draw();
  fireEvent.press(screen.getByRole('button', { name: t('signUp') }));
  expect(navigate).toHaveBeenCalledWith('signUp');
});
