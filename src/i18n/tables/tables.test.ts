import { languageNames } from '.';
import { ar } from './ar';
import { en } from './en';
import { es } from './es';
import { ms } from './ms';

type Entries = Map<string, unknown>;

/** Lists every value of a table by its dotted path. In a list, the positions are the keys. */
function flatten(entry: unknown, path = '', entries: Entries = new Map()): Entries {
  if (typeof entry !== 'object' || entry === null) return entries.set(path, entry);
  for (const [name, member] of Object.entries(entry)) flatten(member, path ? `${path}.${name}` : name, entries);
  return entries;
}

const english = flatten(en);

const placeholders = (text: unknown) => [...new Set(String(text).match(/\{\{\w+\}\}/g))].sort().join(' ');
const emphasisMarks = (text: unknown) => String(text).split('**').length - 1;

const keysOnlyIn = (table: Entries, other: Entries) => [...table.keys()].filter(key => !other.has(key)).sort();

/** Returns what `trait` finds in each entry of `table`, where it differs from the English entry. */
function differences(table: Entries, trait: (entry: unknown) => unknown) {
  const differing = [...table].filter(([key, entry]) => english.has(key) && trait(entry) !== trait(english.get(key)));
  return Object.fromEntries(differing.map(([key, entry]) => [key, trait(entry)]));
}

const zones = ['A', 'B', 'C', 'D'];

describe('the Malay table', () => {
  const malay = flatten(ms);

  it('leaves only the known keys to the English fallback', () => {
    expect(keysOnlyIn(english, malay)).toEqual(
      [
        ...zones.map(zone => `catalog.catalogName.KO_ZONE${zone}_DATA`),
        ...zones.flatMap(zone => [1, 7].map(days => `catalog.validity.OMBREL_ROAMING_ZONE${zone}_${days}`)),
        ...Object.keys(en.endGame.importantAnnouncement).map(name => `endGame.importantAnnouncement.${name}`),
        'endGame.readFaqs',
        'countries.MAF',
        'Dashboard.Payments.prihatinPass',
        'eSim.compatibility.content.Other Brand',
        'eSim.installThisDevice',
        'planSlider.defaultBooster',
        'renewsExpires',
        'Sachet.prihatinPass',
        'Sachet.yourPrihatinPass',
        'SignUp.ConfirmPlan.promotionCode.DISCOUNT_PLAN',
        'SignUp.DeliveryContact.selfPickUp',
      ].sort(),
    );
  });

  it('has only the known keys of its own', () => {
    expect(keysOnlyIn(malay, english)).toEqual([
      'Community.newPost.edit',
      'Dashboard.Orders.requested',
      'PlanSelection.description.bestSeller',
      'RoamingOffer.ExtendedRoamLikeHome.yourPlan',
      'RoamingOffer.RoamLikeHome.yourPlan',
      'catalog.PRIHATIN_DATA_CREDIT',
      'catalog.PRIHATIN_REDEMPTION_REQUEST_PAYMENT_DETAIL',
      'catalog.catalogName.PRIHATIN_DATA_CREDIT',
      'eSim.compatibility.content.Others Brands',
    ]);
  });

  it('takes the same values as English, but for four texts', () => {
    expect(differences(malay, placeholders)).toEqual({
      'Dashboard.MyWallet.title': '{{brand}}',
      'RoamingOffer.RoamLikeHome.dashboardDomesticPlanOutOf': '',
      'SignUp.ChooseNumber.infoPanel.title': '',
      'WelcomeScreen.title': '',
    });
  });

  it.each<[string, (entry: unknown) => unknown]>([
    ['kinds of value', entry => typeof entry],
    ['emphasis marks', emphasisMarks],
    ['line breaks', entry => String(entry).split('\n').length],
    ['empty texts', entry => entry === ''],
    ['blanks before a value that a screen appends', entry => String(entry).endsWith(' ')],
  ])('has the same %s as English', (_, trait) => {
    expect(differences(malay, trait)).toEqual({});
  });
});

describe.each([
  ['es', es],
  ['ar', ar],
] as const)('the partial table "%s"', (code, table) => {
  const entries = flatten(table);

  it('is listed under its own name', () => {
    expect(languageNames[code]).toBe(table.locale);
  });

  it('has the keys of English, but for six texts that stand in place of a record', () => {
    expect(keysOnlyIn(entries, english)).toEqual([
      'SignUp.DeliveryMethod.error',
      'booster',
      'forgotPassword',
      'periodicity.DAY',
      'periodicity.MONTH',
      'timeline',
    ]);
  });

  it('takes the same values as English, but for twelve texts', () => {
    expect(differences(entries, placeholders)).toEqual({
      signIn: '',
      emailSent: '',
      topUpExplanation: '{{date}} {{days}}',
      changePlanNowConfirmContent: '',
      delayedChangePlanConfirmContent: '{{date}}',
      'Dashboard.LineTermination.terminationSuccessTitle': '{{customerEmail}}',
      'SignUp.ChooseNumber.infoPanel.title': '',
      'SignUp.DeliveryMap.deliveryInfo': '{{country}}',
      'SignUp.ConfirmPlan.termsConditions': '{{brand}}',
      'SignUp.WellDone.welcome': '',
      'SignUp.Congrats.swapYourSim': '',
      'SignUp.RequiredToSignUp.youWill': '',
    });
  });
});

describe.each([
  ['English', en],
  ['Malay', ms],
])('the marks that screens read in %s', (_, table) => {
  it('closes every emphasis and placeholder', () => {
    const isBroken = (text: string) => emphasisMarks(text) % 2 === 1 || /[{}]/.test(text.replace(/\{\{\w+\}\}/g, ''));
    expect([...flatten(table)].filter(([, entry]) => isBroken(String(entry)))).toEqual([]);
  });

  it('marks exactly one link where a screen makes one', () => {
    const texts = [
      table['t&c'],
      table.termsandcondition,
      table.Dashboard.Orders.noPendingOrderText,
      table.HelpCenter.coverage,
      table.RoamingOffer.RoamLikeHome.moreRoamingFaq,
      table.SignUp.CustomiseValidity.note3,
      table.points.description1,
      ...table.endGame.announcements.filter(({ link }) => link).map(({ desc }) => desc),
    ];
    expect(texts.filter(text => emphasisMarks(text) !== 2)).toEqual([]);
  });

  it('ends greetings so that a name can follow', () => {
    const { morning, afternoon, evening, birthday } = table.greetings;
    expect([morning, afternoon, evening, birthday].map(text => text.at(-1))).toEqual(['!', '!', '!', ',']);
  });
});
