import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { iPhoneModals, passTime } from '@test/phone/iPhoneModals';
import { strayStops } from '@test/phone/phone';

import { platform } from '@/config/platform';
import { OverlayHost } from '@/device/overlay';
import { openDialogs } from '@/device/phone/openDialogs';

import { Backdrop } from './Backdrop';
import { ConfirmationDialog } from './ConfirmationDialog';
import { PostRequestModal } from './PostRequestModal';

// Runs twice, as iOS and as Android: see jest.config.js.

const shows = (text: string) => screen.queryByText(text) !== null;
/** In milliseconds: longer than iOS takes for two modals, one after the other. */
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

  test.each([0, 100, 1000])('a page that closes %i ms after its notice has opened closes the notice too', time => {
    render(app(<PostRequestModal isLoading text="Working" />));
    passTime(time);
    screen.rerender(app());
    passTime(SETTLED);
    expect(iPhoneModals.count()).toBe(0);

    screen.rerender(app(question('Next?')));
    expect(shows('Next?')).toBe(true);
  });

  test('a question that opens beside another one is shown in the end', () => {
    render(app(question('First?'), question('Second?')));
    const isAlone = platform.os === 'ios';
    expect([shows('First?'), shows('Second?')]).toEqual([true, !isAlone]);
    screen.rerender(app(null, question('Second?')));
    passTime(SETTLED);
    expect([shows('First?'), shows('Second?')]).toEqual([false, true]);
  });

  test('a notice that ends under a sheet of the system closes after the sheet', async () => {
    render(app(<PostRequestModal isLoading text="Working" />));
    passTime(1000);
    const closeSheet = iPhoneModals.presentForeignPage();
    let answer = () => {};
    const answered = new Promise<void>(resolve => (answer = resolve));
    act(() => void openDialogs.show(() => answered));
    screen.rerender(app());
    passTime(SETTLED);
    // The sheet reports its end while it is still closing.
    closeSheet();
    await act(async () => {
      answer();
      await answered;
    });
    passTime(SETTLED);
    expect(iPhoneModals.count()).toBe(0);
  });
});

test("a screen reader doesn't stop at the backdrop, which only takes touches", () => {
  const onPress = jest.fn();
  render(<Backdrop onPress={onPress} />);
  expect(strayStops()).toBe(0);
  fireEvent.press(screen.getByTestId('backdrop'));
  expect(onPress).toHaveBeenCalled();
});

test('a notice that starts while a page of the system is open shows after that page has closed', () => {
  iPhoneModals.start('is lost');
  const close = iPhoneModals.presentForeignPage();
  render(app(<PostRequestModal isLoading text="Working" />));
  passTime(SETTLED);
  close();
  passTime(SETTLED);
  expect(shows('Working')).toBe(true);
});

test('on a busy phone, a notice that takes seconds to appear shows, and then goes without a trace', () => {
  iPhoneModals.start('is lost', 3000);
  render(app(<PostRequestModal isLoading text="Working" />));
  passTime(SETTLED);
  expect(shows('Working')).toBe(true);
  screen.rerender(app());
  passTime(SETTLED);
  expect(iPhoneModals.count()).toBe(0);
});
