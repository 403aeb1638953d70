import { createAppStore } from '@/app/store';
import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { mergeTranslation, rebuildTables } from '@/i18n/state';

import { type CelebrationEvent, fetchEventsConfigSuccess } from '../events/slice';
import { FormatService } from '.';

const now = new Date(2031, 2, 14, 10).getTime();
const running = { startDateTime: now - 1, endDateTime: now };
const harvest = { name: 'harvest', title: 'Happy harvest!', ...running };
const lanterns = { title: 'Lanterns!', icon: 'lanterns', date: ['2031-03-14'], splashTopFitBg: true };

const { store } = createAppStore();

function given({ events = [], table = [] }: { events?: CelebrationEvent[]; table?: object[] }) {
  store.dispatch(fetchEventsConfigSuccess(events, false));
  rebuildTables();
  mergeTranslation({ celebration: table }, 'en');
}

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  {
    name: 'the platform comes before the table',
    events: [{ ...harvest, name: 'over', endDateTime: now - 1 }, harvest],
    table: [lanterns],
    found: { themeKey: 'harvest', isLegacy: false, title: 'Happy harvest!', index: 1, source: 'api' },
  },
  {
    name: 'an event without an end gives way to a listed date',
    events: [{ ...harvest, endDateTime: undefined }],
    table: [lanterns],
    found: { themeKey: 'lanterns', isLegacy: true, title: 'Lanterns!', index: 0, source: 'i18n' },
  },
  {
    name: 'a table entry of the new kind',
    table: [{ ...lanterns, ...running, date: [], isNewMode: true, name: 'moon' }],
    found: { themeKey: 'moon', isLegacy: false, title: 'Lanterns!', index: 0, source: 'api' },
  },
  { name: 'start and end outrank the dates', table: [{ ...lanterns, startDateTime: 1, endDateTime: 2 }], found: null },
  { name: 'none', found: null },
])('the active celebration: $name', ({ found, ...sources }) => {
  given(sources);
  expect(FormatService.findActiveCelebration()).toEqual(found);
});

describe.each([
  ['splashscreenLogo', 'splashscreen-logo.png', currentTheme.splashScreenLogo],
  ['welcomeBackground', 'bg-welcome.png', currentTheme.logoBackground],
  ['boosterPromoBackground', 'booster-promo.png', null],
  ['promoModalLogo', 'logo.png', currentTheme.promoModal.horse],
  ['dashboardBackground', 'bg-dash.png', currentTheme.backgroundDashboard],
] as const)('%s', (operation, file, ofTheme) => {
  test("is the platform's picture during its event, unless there is no address for it", () => {
    given({ events: [harvest] });
    const uri = `http://localhost:3000/static/img/events/harvest/${file}`;
    expect(FormatService[operation]()).toEqual({ uri, width: 0, height: 0 });
    jest.replaceProperty(AppConfig, 'STATIC_URL', undefined);
    expect(FormatService[operation]()).toBe(ofTheme);
  });

  test.each([[[lanterns]], [[]]])("is the theme's for the table %j", table => {
    given({ table });
    expect(FormatService[operation]()).toBe(ofTheme);
  });
});

test("a theme's own festive pictures show only during their celebration", () => {
  const top = { uri: 'top' };
  Object.assign(currentTheme, { splash: { lanterns: { splashScreenTop: top } } });
  const { splashscreenBg, splashscreenTop, welcomeScreenTop, splashscreenBottom } = FormatService;
  const pictures = () => [splashscreenBg(), splashscreenTop(), welcomeScreenTop(), splashscreenBottom()];
  const { splashScreenTop, splashScreenBottom } = currentTheme;

  given({ table: [lanterns] });
  expect(pictures()).toEqual([splashScreenTop, top, top, splashScreenBottom]);
  expect([FormatService.splashscreenTopFitBg(), FormatService.formatCelebrationIcon()]).toEqual([true, 'lanterns']);

  given({ events: [harvest], table: [lanterns] });
  expect(FormatService.splashscreenTopFitBg()).toBe(false);

  given({});
  expect(pictures()).toEqual([splashScreenTop, splashScreenTop, currentTheme.welcomeScreenTop, splashScreenBottom]);
  expect(FormatService.formatCelebrationIcon()).toBe('zorbik');
  expect(FormatService.dashboardBackground(true)).toBe(currentTheme.backgroundDashboardDark);
});

test('a promotion text is null until a label file brings it', () => {
  given({ events: [harvest] });
  mergeTranslation({ events: { harvest: { promo: { title: 'Double data' } } } }, 'en');
  expect(FormatService.celebrationPromoCardTitle()).toBe('Double data');
  expect(FormatService.celebrationPromoTitle()).toBeNull();
});

test.each([
  ['00:30:00', 'Good Morning,'],
  ['11:58:59', 'Good Morning,'],
  ['11:59:00', 'Good Afternoon,'],
  ['16:58:59', 'Good Afternoon,'],
  ['16:59:00', 'Good Evening,'],
])('the greeting at %s', (time, greeting) => {
  given({});
  jest.setSystemTime(new Date(`2031-03-14T${time}`));
  expect(FormatService.formatGreetings(null, true)).toBe(greeting);
});

test('the birth month outranks a celebration, which outranks the plain greeting', () => {
  const [today, sameMonth, otherMonth] = [Date.UTC(1990, 2, 14), Date.UTC(1990, 2, 31), Date.UTC(1990, 3, 14)];
  expect([today, sameMonth, otherMonth, undefined].map(FormatService.isBirthdayDate)).toEqual([
    true,
    false,
    false,
    false,
  ]);

  given({ events: [harvest] });
  expect(FormatService.formatGreetings(sameMonth, true)).toBe(t('greetings.birthday'));
  expect(FormatService.formatGreetings(otherMonth, true)).toBe('Happy harvest!');
  given({ events: [{ ...harvest, title: ' ' }] });
  expect(FormatService.formatGreetings()).toBe(t('greetings.connected'));
});
