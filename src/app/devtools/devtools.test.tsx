import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { AppConfig } from '@/config';
import { setLocale, translator } from '@/i18n';
import { clearToken } from '@/platform';
import { callsTo } from '@test/device';

import { createAppStore } from '../store';
import { StyleGuide } from './StyleGuide';

jest.mock('@/platform', () => ({ ...jest.requireActual('@/platform'), clearToken: jest.fn() }));
jest.mock('./gallery/Gallery', () => ({ Gallery: () => null }));

const { store } = createAppStore();
const builtConfig = { ...AppConfig };

const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByText(name)));

function open(config: Partial<typeof AppConfig> = {}) {
  Object.assign(AppConfig, builtConfig, config);
  render(
    <Provider store={store}>
      <StyleGuide />
    </Provider>,
  );
}

beforeEach(() => {
  jest.mocked(clearToken).mockReset().mockResolvedValue();
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
});

test.each([
  ['API root', 'API_URL', 'https://one.example/api/v2', 0],
  ['API root', 'API_URL', 'https://two.example/api', 1],
  ['Adaptor root', 'ADAPTOR_URL', 'https://two.example/adaptor', 1],
] as const)('the %s writes %s; %s clears the token %i times', (label, key, url, times) => {
  open({ API_URL: 'https://one.example/api', ADAPTOR_URL: 'https://one.example/adaptor' });
  fireEvent.changeText(screen.getByLabelText(label), url);
  expect(AppConfig[key]).toBe(url);
  expect(screen.getByLabelText(label)).toHaveDisplayValue(url);
  expect(clearToken).toHaveBeenCalledTimes(times);
});

test('the environment changes only once the token is cleared', async () => {
  open();
  jest.mocked(clearToken).mockRejectedValueOnce(new Error('Locked'));
  await press('staging');
  expect(AppConfig.env).toBe('dev');
  await press('staging');
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('staging');
});

test('the cheat codes step through the languages, forget the first opening and switch themselves off', async () => {
  store.dispatch(setLocale('en'));
  open({ areCheatCodesEnabled: true, locales: ['en', 'ms'] });
  await press('Switch language (en)');
  await press('Switch language (ms)');
  expect(translator.locale).toBe('en');
  expect(callsTo('layoutDirection.forceRightToLeft')).toEqual([]);

  await press('Mark as first open');
  expect(callsTo('storage.remove')).toContainEqual(['HAS_ALREADY_OPENED_APP']);

  await press('Disable cheatcodes');
  expect(screen.queryByText('Mark as first open')).toBeNull();
});
