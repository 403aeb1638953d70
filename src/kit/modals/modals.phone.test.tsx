import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { iPhoneModals, passTime } from '@test/phone/iPhoneModals';

import { platform } from '@/config/platform';
import { OverlayHost } from '@/device/overlay';
import { openDialogs } from '@/device/phone/openDialogs';

import { ConfirmationDialog } from './ConfirmationDialog';
import { PostRequestModal } from './PostRequestModal';

// Runs twice, as iOS and as Android: see jest.config.js.

const shows = (text: string) => screen.queryByText(text) !== null;
/** Longer than an iPhone takes for two modals, one after the other. */
const SETTLED = 5000;

const app = (...dialogs: ReactNode[]) => (
  <>
    {dialogs[0]}
    {dialogs[1]}
    <OverlayHost />
  </>
);

const question = (title: string) => <ConfirmationDialog opened title={title} />;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe.each(['waits', 'is lost'] as const)('where a dismissal during another transition %s', answer => {
  beforeEach(() => iPhoneModals.start(answer));

  test.each([0, 100, 1000])('a page that goes %i ms after its notice has opened takes that along', time => {
    render(app(<PostRequestModal isLoading text="Working" />));
    passTime(time);
    screen.rerender(app());
    passTime(SETTLED);
    expect(iPhoneModals.count()).toBe(0);

    screen.rerender(app(question('Next?')));
    expect(shows('Next?')).toBe(true);
  });

  test('a question that opens by itself beside another one has its turn', () => {
    render(app(question('First?'), question('Second?')));
    const isAlone = platform.os === 'ios';
    expect([shows('First?'), shows('Second?')]).toEqual([true, !isAlone]);
    screen.rerender(app(null, question('Second?')));
    passTime(SETTLED);
    expect([shows('First?'), shows('Second?')]).toEqual([false, true]);
  });

  test('a notice that ends under a sheet of the system leaves after that', async () => {
    render(app(<PostRequestModal isLoading text="Working" />));
    passTime(1000);
    const closeSheet = iPhoneModals.presentForeignPage();
    let answer = () => {};
    const answered = new Promise<void>(resolve => (answer = resolve));
    act(() => void openDialogs.until(() => answered));
    screen.rerender(app());
    passTime(SETTLED);
    // The sheet tells of its end while it is on its way out.
    closeSheet();
    await act(async () => {
      answer();
      await answered;
    });
    passTime(SETTLED);
    expect(iPhoneModals.count()).toBe(0);
  });
});

test('a notice that comes while a page of the system is open shows once that has gone', () => {
  iPhoneModals.start('is lost');
  const close = iPhoneModals.presentForeignPage();
  render(app(<PostRequestModal isLoading text="Working" />));
  passTime(SETTLED);
  close();
  passTime(SETTLED);
  expect(shows('Working')).toBe(true);
});
