/*
 * Checks what a subscription card writes for given options and allowances, and when the question
 * which line to activate keeps or drops a choice. Small builders make the records, `card` adds
 * defaults that a case can override, and `shownText` flattens the screen into one string, so a
 * surplus text fails a case as surely as a missing one. The second group also rerenders a mounted
 * modal with changed props, because a choice is state that must survive some changes and not
 * others.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { lineOf } from '@test/lines';
import { aProduct } from '@test/records';

import { ModalSelectSubscriptionActivate } from './ModalSelectSubscriptionActivate';
import { SubscriptionSummary, type SubscriptionSummaryProps } from './SubscriptionSummary';

/**
 * Amounts of data count in kilobytes: 20 * GB is 20,971,520, which the card shows as "20 GB".
 */
const GB = 1024 * 1024;

const amount = (value: number | string, unit: string | null = null) => ({ unit, value: String(value) });
const option = (name: string, type: string, value: number | string = 1) => ({
  name,
  type,
  characteristic: amount(value),
});

const data = option('OZDATA20GB', 'DATA', 20 * GB);
/**
 * Has the type DATA like the option above, yet the card must show it as a speed and not as an
 * amount.
 */
const speed = option('OZUPDATA3MBPS', 'DATA', 3);
const hotspot = option('HOTSPOT_DATA_CREDIT', 'HOTSPOTDATA', 5 * GB);
/**
 * Carries its amount in a list under `characteristics`, where `option` sets a single
 * `characteristic`, so the cases cover both shapes.
 */
const freePass = {
  name: 'OZ5GPASS',
  type: 'PASS_5G_DATA',
  characteristics: [{ name: 'DATA_CREDIT', ...amount(25 * GB, 'VOLUME') }],
};
/**
 * With the 20 GB option, the plan's own 1 GB must give way, and the zero for VOICE must not appear
 * unless `showZeroValue` is set.
 */
const ownAllowances = { SMS: amount(10), DATA: amount(GB), VOICE: amount(0) };

const card = (props: Partial<SubscriptionSummaryProps>) => (
  <SubscriptionSummary hidePrice options={[data]} planCharacteristics={{}} {...props} />
);
/**
 * Joins the texts in the order of the tree. Labels of pictures aren't texts, so add-ons drawn as
 * pictures are missing here and have a test of their own.
 */
const shownText = () =>
  screen
    .queryAllByText(/\S/)
    .map(({ children }) => children.join(''))
    .join(' / ');

describe('a subscription card', () => {
  test.each<[string, Partial<SubscriptionSummaryProps>, string]>([
    [
      "an option in place of the plan's own allowance of that type",
      { planCharacteristics: ownAllowances },
      'High-Speed Plan / Data / 20 GB / SMS / 10 SMS',
    ],
    [
      'zeros on request',
      { options: [], planCharacteristics: { VOICE: amount(0) }, showZeroValue: true },
      'High-Speed Plan / Voice / 0 min',
    ],
    [
      'a speed as sold, with its extras',
      { options: [hotspot, speed], name: '' },
      'Unlimited Plan / Speed / 15 Mbps / Hotspot / 5 GB',
    ],
    ['free 5G data in the sum', { options: [data, freePass, hotspot] }, 'High-Speed 5G Plan / Data / 45 GB'],
    [
      'ready texts',
      { options: [option('D', 'DATA', '7 GB')], disableFormatValue: true, name: 'Mine' },
      'Mine / Data / 7 GB',
    ],
    [
      'no add-on for a nameless item or a payment ahead',
      { options: [option('UPFRONT_PAYMENT', 'DEFAULT')], planCharacteristics: { SOCIAL: amount(1) } },
      'High-Speed Plan',
    ],
    [
      'a missing price',
      { hidePrice: false, validity: 3, validityPeriod: 'weeks' },
      'High-Speed Plan / RM- / Data / 20 GB',
    ],
    [
      'a booster without the plan',
      { isBooster: true, options: [hotspot], planCharacteristics: ownAllowances, name: 'Booster' },
      'Booster / Hotspot',
    ],
    [
      'international calls and texts in one row',
      {
        isRoamingIDD: true,
        name: 'IDD',
        options: [
          { name: 'IDDSMSA', type: 'IDDSMSA_CREDIT', characteristics: amount(20, 'NUMBER') },
          { name: 'IDDVOICEA', type: 'IDDVOICEA_CREDIT', characteristics: amount(600, 'DURATION') },
        ],
      },
      'IDD / IDD Calls Zone A / 10 mins | 20 SMS',
    ],
    [
      'only the line while it loads',
      {
        planCharacteristics: null,
        hideLoading: true,
        showLineAlias: true,
        index: 1,
        line: { alias: '', number: '0123456789' },
      },
      'Line 2 / +60 12 345 6789',
    ],
  ])('shows %s', (_, props, text) => {
    render(card(props));
    expect(shownText()).toBe(text);
  });

  test('names the pictures of its add-ons, even of one without a name in the texts', () => {
    // The type of the last option has no wording of its own, so its picture must fall back to the
    // general label "Add-Ons".
    render(card({ options: [data, option('OZYOUTUBE10GB', 'YOUTUBE_DATA'), option('OZNEW', 'NEW_DATA')] }));
    expect(screen.getByLabelText('10GB for YouTube')).toBeOnTheScreen();
    expect(screen.getByLabelText('Add-Ons')).toBeOnTheScreen();
  });

  test('keeps nothing of the plan that it showed before', () => {
    render(card({ options: [speed, hotspot] }));
    // `rerender` keeps the card mounted, so a speed or a hotspot row remembered from the first
    // plan would turn up in the text.
    screen.rerender(card({ options: [data, hotspot] }));
    expect(shownText()).toBe('High-Speed Plan / Data / 20 GB');
  });
});

describe('the question which line to activate', () => {
  // The two numbers differ only in the last digit, so `choose` can find a line by its last four
  // digits.
  const numbered = (number: string) => lineOf(number, { line: { alias: '', number, rank: 0 } });
  const [first, second] = [numbered('0123456701'), numbered('0123456702')];
  const onConfirm = jest.fn();
  const picker = (subscriptions = [first, second], visible = true) => (
    <ModalSelectSubscriptionActivate {...{ visible, subscriptions, onConfirm }} onDismiss={jest.fn()} />
  );
  const choose = (name: RegExp) => fireEvent.press(screen.getByRole('radio', { name }));
  const button = (name: string) => screen.getByRole('button', { name });

  // All tests of this group share the mock, so calls left by one would count in the next.
  beforeEach(() => onConfirm.mockClear());

  test('stays with the chosen line when a refresh moves it, and confirms once', () => {
    render(picker());
    choose(/New Line/);
    choose(/6702/);
    // The order is swapped but the records are the same objects. A choice remembered by position
    // would now mean `first`.
    screen.rerender(picker([second, first]));
    fireEvent.press(button('Activate'));
    fireEvent.press(button('Activate'));
    // One entry for two presses: the second press must not confirm again. The `false` says that no
    // new line is wanted, although that was chosen first.
    expect(onConfirm.mock.calls).toEqual([[second, false]]);

    // Closing and reopening the modal must make it ready to confirm once more.
    screen.rerender(picker([second, first], false));
    screen.rerender(picker([second, first]));
    choose(/New Line/);
    fireEvent.press(button('Activate'));
    expect(onConfirm).toHaveBeenLastCalledWith(null, true);
  });

  test.each([
    ['the chosen line has gone', /6702/, () => screen.rerender(picker([first]))],
    ['the choice of a new line was cancelled', /New Line/, () => fireEvent.press(button('Cancel'))],
  ])('activates nothing when %s', (_, choice, change) => {
    render(picker());
    choose(choice);
    // Proves that the choice counted. Without this, the last check would also pass if the button
    // had never been enabled.
    expect(button('Activate')).toBeEnabled();
    change();
    expect(button('Activate')).toBeDisabled();
  });

  test('prefers the stated days paid ahead to those of the discount', () => {
    // The discount comes first with 90 days, so taking the first duration found would give the
    // wrong label.
    const products = [
      aProduct('UPFRONT_DISCOUNT_3', { characteristics: { DURATION: '90' } }),
      aProduct('UPFRONT_PAYMENT', { characteristics: { UPFRONT_DURATION: '180' } }),
    ];
    const options = [
      {
        ...data,
        ouid: 'data',
        characteristics: [],
        periodicity: {},
        price: first.price,
        taxes: null,
        relationships: [],
        validity: 0,
      },
    ];
    render(picker([{ ...first, products, options }]));
    expect(screen.getByText('180 Days Validity')).toBeOnTheScreen();
  });
});
