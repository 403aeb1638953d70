/*
 * Drives the developers' page as a user would, by texts, labels and roles, and checks `AppConfig`,
 * the store and the recorded device calls. All tests share one store and one `AppConfig`. `open`
 * puts the configuration back before it renders, but the store's state carries over from test to
 * test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';

import { AppConfig } from '@/config';
import { setLocale, t, translator } from '@/i18n';
import { readableOn } from '@/kit';
import { clearToken } from '@/platform';
import { navigate } from '@/services/navigation';
import { toastOutlet } from '@/services/toast';
import { callsTo } from '@test/device';

import { createAppStore } from '../store';
import { StyleGuide } from './StyleGuide';

// Only `clearToken` is replaced, so that a test can count its calls or make it fail.
jest.mock('@/platform', () => ({ ...jest.requireActual('@/platform'), clearToken: jest.fn() }));
jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));
// An empty gallery keeps its own checked radios off the page. With them, `getByRole('radio', {
// checked: true })` would find several matches and throw.
jest.mock('./gallery/Gallery', () => ({ Gallery: () => null }));

const { store } = createAppStore();
/**
 * This has to be a copy, because the tests and the page write to the `AppConfig` object itself.
 */
const builtConfig = { ...AppConfig };

/**
 * The asynchronous `act` lets promises that the press started settle before the test goes on.
 */
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByText(name)));

/**
 * Writes into the shared object, since the page imports that same one. Later arguments win, so
 * `config` overrides the built values.
 */
function open(config: Partial<typeof AppConfig> = {}) {
  Object.assign(AppConfig, builtConfig, config);
  render(
    <Provider store={store}>
      <StyleGuide />
    </Provider>,
  );
}

// Also drops a rejection that an earlier test queued but didn't use up.
beforeEach(() => {
  jest.mocked(clearToken).mockReset().mockResolvedValue();
});

// Both addresses start on `one.example`. The first row changes only the path and expects no
// clearing; the other two move to `two.example` and expect one each.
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

// The queued rejection serves the first press only, which must leave 'dev' in place. The second
// press meets the resolving mock again.
test('the environment changes only once the token is cleared', async () => {
  open();
  jest.mocked(clearToken).mockRejectedValueOnce(new Error('Locked'));
  await press('staging');
  expect(AppConfig.env).toBe('dev');
  await press('staging');
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('staging');
});

// Two presses go from 'en' to 'ms' and round to 'en' again. The caption carries the current
// language, so finding the second button proves that the first press worked. The locale is set
// beforehand because the store is shared.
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

// Counting after each gesture tells them apart: 0 crashes after the press, 1 after the long press.
test('the cheat codes report an error in its own words, and crash only on a long press', async () => {
  open({ areCheatCodesEnabled: true });
  await press('Report an error in Firebase');
  expect(toastOutlet.current()).toMatchObject({ error: true, message: 'Error from cheat code :)' });

  await press('Crash (long press)');
  expect(callsTo('crashReports.crash')).toHaveLength(0);
  fireEvent(screen.getByText('Crash (long press)'), 'longPress');
  expect(callsTo('crashReports.crash')).toHaveLength(1);
});

// The colour check passes only if `readableOn` hands the label's own colour back unchanged.
test('the theme switcher can be read on the black panel, keeps the only theme, and leads to the style guide', async () => {
  open({ areCheatCodesEnabled: true });
  const label = screen.getByText(t('switchTheme'));
  const { color } = StyleSheet.flatten(label.props.style);
  expect(readableOn('black', color)).toBe(color);

  const { theme } = store.getState();
  await press(t('switchTheme'));
  expect(store.getState().theme).toBe(theme);
  fireEvent(label, 'longPress');
  expect(navigate).toHaveBeenCalledWith('styleGuide');
});
