/*
 * Renders the kit's dialogs, sheets, snackbars and toasts, presses what a customer would press,
 * and checks what is shown and which callbacks run. Much of it is about order: what may appear or
 * run while another modal is still open or leaving, which differs between iOS and Android. Time is
 * faked, so a test moves it by hand, and `tell` plays the phone that reports a modal as shown or
 * gone. Calls to `navigate` are only recorded, and `callsTo` lists the calls made to the device.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Modal as SystemModal } from 'react-native';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { OverlayHost } from '@/device/overlay';
import { openDialogs } from '@/device/phone/openDialogs';
import { isPageCovered } from '@/device/phone/openModals';
import { preview } from '@/device/standIns/preview';
import { t } from '@/i18n';
import { navigate } from '@/services/navigation';
import { callsTo } from '@test/device';

import { FullButton } from '../buttons/FullButton';
import { ActionSheet } from './ActionSheet';
import { ConfirmationDialog } from './ConfirmationDialog';
import { ConfirmationModal } from './ConfirmationModal';
import { HelpModal } from './HelpModal';
import { ModalEndGameAnnouncement } from './ModalEndGameAnnouncement';
import { ModalInputHyperlink } from './ModalInputHyperlink';
import { PostRequestModal } from './PostRequestModal';
import { SnackbarModal } from './SnackbarModal';
import { ToastView } from './ToastView';

// Keeps the rest of the module real and replaces only `navigate`, so a test can read the route it
// was given.
jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

/**
 * `getByRole` throws unless exactly one button has this name, so a press also proves that the
 * button is there.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const shows = (text: string) => screen.queryByText(text) !== null;

/** Sends a phone's event for a modal. Android has no `onDismiss`. */
const tell = (event: 'onShow' | 'onDismiss') =>
  act(() => void screen.UNSAFE_getAllByType(SystemModal).at(-1)?.props[event]?.());

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // Runs the timers a test has left behind, inside `act` because they may set state. Timers
  // started by these are not run, so a repeating one cannot loop forever.
  act(() => jest.runOnlyPendingTimers());
  // Also puts back `platform.os`, which several tests replace. Without it an iOS case would change
  // the tests after it.
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

describe('a confirmation', () => {
  // An empty `confirmContent` counts as none, so the second row still reads the default question.
  // `okayText` may be a translation key, such as 'tryAgain', or plain words, which are shown as
  // they are.
  test.each([
    [{}, t('validateToBuy'), t('confirm')],
    [{ confirmContent: '', okayText: 'tryAgain' }, t('validateToBuy'), t('tryAgain')],
    [{ confirmContent: 'Sure?', okayText: 'Yes, please' }, 'Sure?', 'Yes, please'],
  ])('with %j reads %j and %j', (inputs, content, label) => {
    render(<ConfirmationModal openModalText="Buy" {...inputs} />);
    press('Buy');
    expect(screen.getByText(content)).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: label })).toBeOnTheScreen();
  });

  test('keeps only the text of its button, and lets a child close the dialog, but not before it can be read', () => {
    const ownPress = jest.fn();
    // The given button is disabled and has its own handler, yet pressing "Buy" opens the dialog:
    // only its text is used.
    render(
      <ConfirmationModal ButtonComponent={<FullButton text="Buy" disabled onPress={ownPress} />}>
        {({ setOpen }) => <FullButton text="Later" onPress={() => setOpen(false)} />}
      </ConfirmationModal>,
    );
    press('Buy');
    // This press comes at once after opening and must do nothing. The same press 500 ms later
    // closes the dialog.
    press('Later');
    expect(shows('Later')).toBe(true);
    act(() => jest.advanceTimersByTime(500));
    press('Later');
    expect(ownPress).not.toHaveBeenCalled();
    expect(shows('Later')).toBe(false);
  });

  // Either loading flag takes the card away, unless `hideModalLoading` is set. A disabled dialog
  // keeps its card.
  test.each([
    [{ loading: true }, false],
    [{ isLoading: true }, false],
    [{ isLoading: true, hideModalLoading: true }, true],
    [{ disabled: true }, true],
  ])('with %j cannot be confirmed; its card shows: %j', (inputs, showsCard) => {
    render(<ConfirmationDialog opened title="Buy?" {...inputs} />);
    expect(shows('Buy?')).toBe(showsCard);
    // Finds nothing both when the button is missing and when it is there but disabled, so one
    // check fits all four rows.
    expect(screen.queryByRole('button', { name: t('confirm'), disabled: false })).toBeNull();
  });
});

describe('the blocking notice', () => {
  const purchase = (step: { asks: boolean; runs: boolean }) => (
    <>
      <PostRequestModal isLoading={step.runs} text="Working" />
      <ConfirmationDialog opened={step.asks} title="Buy?" />
      <OverlayHost />
    </>
  );

  test('waits for a dialog that is still open', () => {
    render(purchase({ asks: true, runs: false }));
    // The request starts while the dialog is still open, so both want the screen. The notice may
    // come only after the next render closes the dialog.
    screen.rerender(purchase({ asks: true, runs: true }));
    expect(shows('Working')).toBe(false);
    screen.rerender(purchase({ asks: false, runs: true }));
    expect(shows('Working')).toBe(true);
  });

  // The exit may end with the phone's event or, if that never comes, after a wait. 2000 ms is
  // enough for the second way, so a lost event cannot hold the notice back for good.
  test.each([
    ['is reported', () => tell('onDismiss')],
    ['is never reported', () => act(() => jest.advanceTimersByTime(2000))],
  ])("on iOS waits for the dialog's exit, which %s", (_, finishExit) => {
    jest.replaceProperty(platform, 'os', 'ios');
    render(purchase({ asks: true, runs: false }));
    tell('onShow');
    screen.rerender(purchase({ asks: false, runs: true }));
    expect(shows('Working')).toBe(false);
    finishExit();
    expect(shows('Working')).toBe(true);
  });

  test("waits for the system's dialog", async () => {
    // Holds the promise's `resolve`, so the system's dialog counts as open until the test calls
    // it. `show` must have run its callback by then, or this empty function would be called and
    // the promise would never settle.
    let answer = () => {};
    const answered = openDialogs.show(() => new Promise<void>(resolve => (answer = resolve)));
    render(purchase({ asks: false, runs: true }));
    expect(shows('Working')).toBe(false);
    answer();
    // Waits inside `act`, so that the render caused by the dialog's end is done before the check.
    await act(() => answered);
    expect(shows('Working')).toBe(true);
  });

  test('no longer covers the page if that closes while the notice waits', () => {
    render(purchase({ asks: true, runs: false }));
    screen.rerender(purchase({ asks: true, runs: true }));
    expect(isPageCovered()).toBe(true);
    // Unmounts while the notice is still waiting, so it has never been shown. Its claim on the
    // page must go all the same, or the page would count as covered from then on.
    screen.unmount();
    expect(isPageCovered()).toBe(false);
  });
});

// `early` is the number of calls before the sheet has gone. On Android the action runs with the
// press, so it is 1; on iOS it is held until the exit, so it is 0. Both end at 1, which also rules
// out a second run.
test.each([
  ['android', 1],
  ['ios', 0],
] as const)('on %s an action has run %i times while its sheet closes, and once after', (os, early) => {
  jest.replaceProperty(platform, 'os', os);
  const onPress = jest.fn();
  const sheet = (visible: boolean) => (
    <>
      <ActionSheet visible={visible} title="Photo" actions={[{ label: 'Camera', onPress }]} onClose={jest.fn()} />
      <OverlayHost />
    </>
  );
  render(sheet(true));
  tell('onShow');
  press('Camera');
  screen.rerender(sheet(false));
  // `visible` is already false here, but the sheet is still drawn while it fades out.
  expect(shows('Camera')).toBe(true);
  expect(onPress).toHaveBeenCalledTimes(early);

  // Matches the 200 ms for which `useIsPresent` keeps a leaving view.
  act(() => jest.advanceTimersByTime(200));
  tell('onDismiss');
  expect(shows('Camera')).toBe(false);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test("a second snackbar keeps the first one's timer", () => {
  const onClose = jest.fn();
  render(<SnackbarModal visibility content="Copied" duration={1500} onClose={onClose} />);
  act(() => jest.advanceTimersByTime(1000));
  // The first timer began at 0 ms and ends at 1500. The text changes at 1000, so 500 ms later
  // `onClose` must run, and not at 4000, as the new duration would have it.
  screen.rerender(<SnackbarModal visibility content="Saved" duration={3000} onClose={onClose} />);
  expect(shows('Saved')).toBe(true);
  act(() => jest.advanceTimersByTime(500));
  expect(onClose).toHaveBeenCalledTimes(1);
  // Goes on to 6500 ms, well past 4000, to show that the second snackbar has not started a timer
  // of its own as well.
  act(() => jest.advanceTimersByTime(5000));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a snackbar that a tap has closed does not shorten the next one', () => {
  const onClose = jest.fn();
  const snackbar = (content: string | null) => (
    <SnackbarModal visibility={content !== null} content={content} onClose={onClose} />
  );
  render(snackbar('Copied'));
  act(() => jest.advanceTimersByTime(2000));
  // The snackbar listens for a different event in a browser than on a phone.
  fireEvent(screen.getByText('Copied'), platform.isBrowser ? 'click' : 'press');
  expect(onClose).toHaveBeenCalledTimes(1);

  screen.rerender(snackbar(null));
  screen.rerender(snackbar('Saved'));
  // The first snackbar was tapped away after 2000 ms. If its timer lived on, it would end during
  // these 2900 ms and close the new one too early.
  act(() => jest.advanceTimersByTime(2900));
  expect(onClose).toHaveBeenCalledTimes(1);
});

// A title of null asks for the default one, "Error" or "Info", while a title left out gives none
// at all.
test.each([
  [{ error: true, title: null }, 'Error Hello'],
  [{ title: null }, 'Info Hello'],
  [{ title: 'Note' }, 'Note Hello'],
  [{}, 'Hello'],
])('a toast with %j reads %j', (inputs, text) => {
  render(<ToastView message="Hello" {...inputs} />);
  expect(shows(text)).toBe(true);
});

// Only http or https at the very start counts as a scheme, in capitals too. One inside the query
// does not, and ftp gets the prefix like any other text. An undefined address means that the input
// is refused.
test.each([
  ['ab.cd', 'http://ab.cd'],
  ['https://ab.cd', 'https://ab.cd'],
  ['HTTPS://example.com', 'HTTPS://example.com'],
  ['example.com/?u=http://a.bc', 'http://example.com/?u=http://a.bc'],
  ['ftp://ab.cd', 'http://ftp://ab.cd'],
  ['a.b.c', undefined],
  ['', undefined],
])('the typed address %j is passed on as %j', (typed, address) => {
  const onConfirm = jest.fn();
  render(<ModalInputHyperlink visible onConfirm={onConfirm} onDismiss={jest.fn()} />);
  fireEvent.changeText(screen.getByPlaceholderText('https://'), typed);
  press(t('ok'));
  // A refused address must not reach `onConfirm` at all, so the expected list of calls is then
  // empty.
  expect(onConfirm.mock.calls).toEqual(address ? [[address]] : []);
  expect(shows('Invalid URL')).toBe(!address);
});

// On Android the button goes to a screen of the app and closes the dialog. On the web it opens a
// page outside and leaves the dialog open.
test.each([
  { os: 'android', routes: [['reportIssue']], pages: [], closes: 1 },
  { os: 'web', routes: [], pages: [[AppConfig.FAQ_URLS?.SUBMIT_TICKET.en]], closes: 0 },
] as const)("the help dialog's ticket button on $os", async ({ os, routes, pages, closes }) => {
  jest.replaceProperty(platform, 'os', os);
  jest.spyOn(console, 'info').mockImplementation();
  const close = jest.fn();
  render(<HelpModal visible press={close} />);
  press(t('getHelpModal.submitTicket'));
  expect(jest.mocked(navigate).mock.calls).toEqual(routes);
  // The link is opened asynchronously, so the call may not be recorded right after the press.
  await waitFor(() => expect(callsTo('links.open')).toEqual(pages));
  expect(close).toHaveBeenCalledTimes(closes);
});

test.each([
  ['android', 1],
  ['ios', 0],
] as const)(
  'on %s the chat has opened %i times while the help dialog is closing, and once afterwards',
  async (os, early) => {
    jest.replaceProperty(platform, 'os', os);
    // Fixes the clock, time zone included, so that the result does not depend on when or where the
    // test runs.
    jest.setSystemTime(new Date('2026-03-02T10:00:00+08:00'));
    preview.answers['chat.show'] = null;
    const help = (visible: boolean) => (
      <>
        <HelpModal visible={visible} />
        <OverlayHost />
      </>
    );
    render(help(true));
    tell('onShow');
    press(t('getHelpModal.liveChat'));
    // The async form also lets promises settle between timers, which the steps before the chat
    // need.
    await act(() => jest.advanceTimersByTimeAsync(100));
    expect(callsTo('chat.show')).toHaveLength(early);

    screen.rerender(help(false));
    tell('onDismiss');
    await act(() => jest.advanceTimersByTimeAsync(100));
    expect(callsTo('chat.show')).toHaveLength(1);
  },
);

test("an announcement's link closes the modal and opens its page", () => {
  const onClose = jest.fn();
  render(<ModalEndGameAnnouncement visible onClose={onClose} />);
  fireEvent.press(screen.getByRole('link'));
  expect(onClose).toHaveBeenCalled();
  // Checks only how the address ends, so its host may vary with the configuration.
  expect(navigate).toHaveBeenCalledWith('inAppWebView', { url: expect.stringMatching(/\/news$/), title: 'FAQ' });
});
