import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { AppConfig } from '@/config';
import { preview } from '@/device/standIns/preview';
import { t } from '@/i18n';
import { toastOutlet } from '@/services/toast';
import { callsTo } from '@test/device';

import { ImportantAnnouncement } from './ImportantAnnouncement';

const NEWS = 'https://news.example/important-news-en/';

afterEach(() => jest.restoreAllMocks());

it('draws the announcement without the asterisks around emphasised words', () => {
  render(<ImportantAnnouncement />);
  expect(screen.getByText(/service will end/)).toBeTruthy();
  expect(screen.getByText(/Move your number to another provider/)).toBeTruthy();
  expect(screen.queryByText(/\*\*|NO TRANSLATION/)).toBeNull();
});

it.each([
  { when: 'it can be opened', address: NEWS, canOpen: true, opened: [[NEWS]] },
  { when: 'nothing can open it', address: NEWS, canOpen: false, opened: [] },
  { when: 'the check fails', address: NEWS, canOpen: new Error('No answer'), opened: [] },
  { when: 'the build lacks its address', address: undefined, canOpen: true, opened: [], toast: t('error.webError') },
])('the button opens the news page or not, when $when', async ({ address, canOpen, opened, toast }) => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.replaceProperty(AppConfig, 'IMPORTANT_NEWS_URL', address);
  Object.assign(preview.answers, { 'links.canOpen': canOpen, 'links.open': true });
  render(<ImportantAnnouncement />);

  await act(async () => fireEvent.press(screen.getByRole('button', { name: t('endGame.readFaqs') })));
  expect(callsTo('links.open')).toEqual(opened);
  expect(toastOutlet.current()?.message).toBe(toast);
});
