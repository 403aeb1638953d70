// Names begin with OZ for options of the plan, TZ for top-ups, KO for rewards and B for bonuses. The app relies on
// these names.
import {
  calls,
  characteristic,
  data,
  days,
  fields,
  hours,
  NUMBERS,
  SIMS,
  texts,
  type Declared,
  type Entry,
} from './offering';

const MONTHLY = ['MONTH', 1] as const;
const WEEKLY = ['DAY', 7] as const;

const entry = (category: string, name: string, ...characteristics: Declared[]): Entry => ({
  category,
  name,
  characteristics,
});

const ofThePlan =
  (category: string, period?: Entry['period']) =>
  (name: string, service: string | undefined, price: number, ...characteristics: Declared[]): Entry => ({
    category,
    name,
    period,
    needs: ['PPELVAR'],
    service,
    price,
    characteristics,
  });
const option = ofThePlan('OPTION', MONTHLY);
const topUp = ofThePlan('TOPUP');

const withExtra5GB = (data: Entry): Entry => ({ ...data, needs: ['PPELVAR', 'BZEXTRA5GB'] });
const unlimited = (mbps: number) => [
  characteristic('TECH_BANDWIDTH', mbps, 'SPEED'),
  characteristic('UNL_DATA_CREDIT', 'infinity', 'VOLUME'),
];

// The app offers only the codes with "DATA_". The others are defaults, and successors of retired options.
const dataOptions = [
  option('OZDATA_5GB', 'DATA', 900, data(5)),
  option('OZDATA_10GB', 'DATA', 1500, data(10)),
  option('OZDATA_20GB', 'DATA', 2000, data(20)),
  withExtra5GB(option('OZDATA_60GB', 'DATA', 3800, data(60))),
  withExtra5GB(option('OZDATA_100GB', 'DATA', 5000, data(100))),
  option('OZDATA20GB', 'DATA', 2000, data(20)),
  option('OZDATA30GB', 'DATA', 2500, data(30)),
  withExtra5GB(option('OZDATA40GB', 'DATA', 3000, data(40))),
  withExtra5GB(option('OZDATA100GB', 'DATA', 5000, data(100))),
  option('OZUPDATA3MBPS', 'DATA', 3500, ...unlimited(3)),
  option('OZUPDATA6MBPS', 'DATA', 4500, ...unlimited(6)),
];

const needsData = (extra: Entry): Entry => ({ ...extra, needsOneOf: dataOptions.map(({ name }) => name) });

// Options that begin with OZUP go with unlimited data.
const callsAndTexts = [
  ...['OZ', 'OZUP'].flatMap(head => [
    option(`${head}VOICE_2_100`, 'VOICE', 500, calls(100)),
    option(`${head}VOICE_2_200`, 'VOICE', 800, calls(200)),
    option(`${head}VOICE400`, 'VOICE', 1200, calls(400)),
    option(`${head}VOICE4000`, 'VOICE', 2000, calls(4000)),
  ]),
  needsData(option('OZSMS10', 'SMS', 100, texts(10))),
  needsData(option('OZUPSMS10', 'SMS', 100, texts(10))),
  needsData(option('OZSMS_100', 'SMS', 600, texts(100))),
  option('OZUPHOTSPOTDATA6GB', 'HOTSPOTDATA', 0, data(6, 'HOTSPOT_DATA_CREDIT')),
  option('OZUPROAMDATA2GB', 'ROAMING', 0, data(2, 'ROAMING_DATA_CREDIT')),
  option('OZ5GT3', 'PASS_5G_DATA', 0, texts(0, 'PASS_5G_CREDIT'), data(25)),
];

const addOn = (app: string, price: number) =>
  needsData(option(`OZ${app}10GB`, `ADD_ON_${app}_DATA`, price, data(10, `${app}_DATA_CREDIT`)));

const addOns = [
  {
    ...needsData(option('OZML20GB', 'ADD_ON_ML_OT_DATA', 500, data(20, 'OT_ML_DATA_CREDIT'), days(7))),
    period: undefined,
  },
  addOn('FACEBOOK', 500),
  addOn('YOUTUBE', 500),
  { ...addOn('INSTAGRAM', 200), period: WEEKLY },
  addOn('WHATSAPP', 0),
  option('UPFRONT_PAYMENT', undefined, 0, characteristic('UPFRONT', 1)),
  { ...option('OZDATA_2_30GB', 'DATA', 2500, data(30)), retired: true },
];

const boosters = [
  topUp('TZDATA_5GB', 'DATA', 1200, data(5)),
  topUp('TZDATA_10GB', 'DATA', 2000, data(10)),
  topUp('TZVOICE_100', 'VOICE', 900, calls(100)),
  topUp('TZSMS_100', 'SMS', 500, texts(100)),
  topUp('TZUPHOTSPOTDATA1GB', 'HOTSPOTDATA', 200, data(1, 'HOTSPOT_DATA_CREDIT')),
  topUp('TZUPHOTSPOTDATA3GB', 'HOTSPOTDATA', 500, data(3, 'HOTSPOT_DATA_CREDIT')),
  topUp('TZUPHOTSPOTDATA10GB', 'HOTSPOTDATA', 1500, data(10, 'HOTSPOT_DATA_CREDIT')),
  topUp('TZDATASP1H100GB', 'SACHET_DATA', 300, data(100, 'SACHET_DATA_CREDIT'), hours(1)),
  topUp('TZDATASP2H200GB', 'SACHET_DATA', 500, data(200, 'SACHET_DATA_CREDIT'), hours(2)),
  topUp('TZDATASP3H100GB', 'SACHET_DATA', 600, data(100, 'SACHET_DATA_CREDIT'), hours(3)),
  topUp('TZDATASP12H100GB', 'SACHET_DATA', 900, data(100, 'SACHET_DATA_CREDIT'), hours(12)),
  topUp('TZVOICESP1H60', 'SACHET_VOICE', 200, calls(60, 'SACHET_VOICE_CREDIT'), hours(1)),
  topUp('TZDATASP24H1GBCOVID19', 'BONUS_DATA', 0, data(1, 'BONUS_DATA_CREDIT'), days(1)),
];

/** Zone B costs twice as much as zone A, and so on. */
const forEachZone = (entries: (zone: string, factor: number) => Entry[]) =>
  ['A', 'B', 'C', 'D'].flatMap((zone, index) => entries(zone, index + 1));

const international = forEachZone((zone, factor) => [
  topUp(`TZIDDVOICE_60${zone}`, `IDDVOICE${zone}`, 1000 * factor, calls(60, `IDDVOICE${zone}_CREDIT`)),
  topUp(`TZIDDSMS_50${zone}`, `IDDSMS${zone}`, 500 * factor, texts(50, `IDDSMS${zone}_CREDIT`)),
]);

const dailyBooster = (app: string, badge: string) =>
  topUp(
    `TZ${app}5GB`,
    `ADD_ON_${app}_OT_DATA`,
    300,
    data(5, `OT_${app}_DATA_CREDIT`),
    days(1),
    characteristic(badge, 'true'),
  );

const addOnBoosters = [
  dailyBooster('YOUTUBE', 'BEST_SELLER'),
  dailyBooster('TIKTOK', 'TRENDING'),
  topUp('TZFACEBOOK10GB', 'ADD_ON_FACEBOOK_DATA', 800, data(10, 'FACEBOOK_DATA_CREDIT')),
  topUp('TZYOUTUBE10GB', 'ADD_ON_YOUTUBE_DATA', 800, data(10, 'YOUTUBE_DATA_CREDIT')),
];

const tenStamps = (kind: string) => characteristic(`${kind}_STAMPS_LOYALTY`, -10);

const addOnRewards = Object.entries({ FACEBOOK: 10, INSTAGRAM: 10, YOUTUBE: 10, WHATSAPP: 10, ML: 20, COD: 20 }).map(
  ([app, gb]) => topUp(`KO${app}${gb}GB`, `ADD_ON_${app}_DATA`, 0, data(gb, `${app}_DATA_CREDIT`), tenStamps('ADDON')),
);

/** The free day pass that a customer gets for the stamps of each roaming zone. */
export const roamingRewards = { A: 'RLH', B: 'RLH2', C: 'RLH3' };

const roamingData = (zone: string, gb: number) => data(gb, `ROAMING_ZONE${zone}_DATA_CREDIT`);

const roaming = [
  ...forEachZone((zone, factor) => [
    topUp(`OMBREL_ROAMING_ZONE${zone}_1`, `ROAMING_ZONE${zone}`, 1000 * factor, roamingData(zone, 1), days(1)),
    topUp(`OMBREL_ROAMING_ZONE${zone}_7`, `ROAMING_ZONE${zone}`, 3500 * factor, roamingData(zone, 5), days(7)),
  ]),
  ...Object.entries(roamingRewards).map(([zone, pass]) =>
    topUp(`KO${pass}`, pass, 0, roamingData(zone, 1), days(1), tenStamps(pass)),
  ),
];

const bonus = (name: string, ...characteristics: Declared[]) => entry('BONUS', name, ...characteristics);
const cycles = (max: number, current: number) => [
  characteristic('MAX_OCCURRENCE_NUMBER', max),
  characteristic('CURRENT_OCCURRENCE_NUMBER', current),
];
const limited = characteristic('LIFE_CYCLE', 'OCCURRENCE_LIMITED');
const validity = (length: number, percentOff: number) =>
  bonus(`UPFRONT_DISCOUNT_${length}DAYS`, characteristic('DURATION', length), characteristic('DISCOUNT', percentOff));

const bonuses = [
  { ...bonus('BZACTIVATION', data(5)), service: 'DATA' },
  bonus('BZACTIVATIONREQUEST'),
  bonus('BMGM'),
  { ...bonus('BGODCHILD', data(7)), service: 'DATA' },
  { ...bonus('BGODFATHER', data(7)), service: 'DATA' },
  bonus('BZPROMO', characteristic('DYN_PROMO_CODE', ''), ...cycles(3, 0), limited, days(30)),
  { ...bonus('BZREWARD2GB', data(2, 'REWARD_DATA_CREDIT'), days(7)), service: 'REWARD_DATA' },
  validity(90, 10),
  validity(180, 15),
  validity(360, 20),
  bonus('UPFRONT_ADJUST_RENEW', ...cycles(1, 1), characteristic('DISCOUNT', 0), limited),
  entry(
    'VOUCHER',
    'PVOUCHER',
    characteristic('VOUCHER_EXTERNAL_ID', ''),
    characteristic('LABEL', ''),
    ...fields('MAX_OCCURRENCE_NUMBER'),
  ),
];

// Keep RZESIM after RZSIM: the app takes the price of an eSIM from the last SIM in the list.
const resources = [
  { ...entry('RESOURCE', 'RZMSISDN', ...fields('RESOURCE_SERIAL_NUMBER')), resource: NUMBERS },
  { ...entry('RESOURCE', 'RZSIM'), resource: SIMS },
  { ...entry('RESOURCE', 'RZESIM'), resource: SIMS, price: 500 },
  entry('PORTABILITY', 'ZPORTAIN', ...fields('MSISDN')),
  entry('GOOD', 'SIM'),
  entry('GOOD', 'ESIM'),
];

const words = (list: string) => list.split(' ');
const form = (category: string, name: string, ...lists: string[]) =>
  entry(category, name, ...fields(...lists.flatMap(words)));

const deliveryFields = [
  'HOUSE_NUMBER STREET1 STREET2 POSTCODE CITY REGION NAME CONTACT_NUMBER',
  'INSTRUCTION PARTNER LATITUDE LONGITUDE DROPSHIP_LOCATION',
].flatMap(words);

const acts = [
  entry(
    'ACT',
    'AZSIMDELIVERY',
    ...fields(...deliveryFields.map(name => `DELIVERY_${name}`)),
    characteristic('DELIVERY_TYPE', 'S'),
    characteristic('DELIVERY_TYPE_CODE', 'STD'),
  ),
  form('ACT', 'AZSIMSWAP'),
  form('ACT', 'AZREACTIVATION'),
  form('ACT', 'ACTSUSPENSION', 'SUSPENSION_REASON'),
  form('ACT', 'ACTTERMINATION'),
  entry('ACT', 'ACT_WALLET', characteristic('sendNotification', 'true')),
  form('ACT', 'ACTNOTIFICATION', 'notificationType historyStartDate historyEndDate'),
  form(
    'ACT',
    'DIRECT_BANKING',
    'amount appCode securityKey orderId messageType statusCode transactionDate',
    'transactionId channel errorDesc errorCode',
  ),
];

const aboutTheCustomer = [
  form(
    'PARTY',
    'INDIVIDUAL',
    'givenName familyName fullName gender birthdate nationality status',
    'characteristics.NRIC_EDITED',
  ),
  form(
    'PARTY',
    'CONTACT_ADDRESS',
    'ouid type prefered startDateTime medium.type medium.street1 medium.street2',
    'medium.postCode medium.city medium.stateOrProvince medium.country',
  ),
  form(
    'PARTY',
    'IDENTIFICATION',
    'identificationId identificationType issuingAuthority issuingDate',
    'contentMediaType contentBase64 contentName',
  ),
  form('LOGIN', 'LOGIN', 'email password'),
  form(
    'CUSTOMER',
    'TAX_EXEMPTION',
    'TAXEXEMPT_JURISDICTION TAXEXEMPT_CERTIFICATE TAXEXEMPT_REASON',
    'TAXEXEMPT_STARTDATE TAXEXEMPT_ENDDATE',
  ),
  entry(
    'PAYMENT_MEAN',
    'BRAINTREEPAYMENTMEAN',
    characteristic('PAYMENT_MEAN_TYPE', 'BRAINTREE'),
    characteristic('authorizedTransactionType', 'DEBIT_CREDIT'),
    ...fields('braintreeNonce', 'OLD_PAYMENT_MEAN_OUID'),
  ),
  form('PAYMENT_MEAN', 'LINKPAYMENTMEAN', 'BILLING_ACCOUNT_OUIDS PAYMENT_MEAN_OUID'),
  form('PAYMENT_MEAN', 'UPDATE_PAYMENT_MEAN', 'ouid'),
];

/** The ouids of a group count up from its key. The plan itself is free: the customer pays for its options. */
export const priceList: Record<number, Entry[]> = {
  100: [
    {
      ...entry('SUBSCRIPTION', 'SPELVAR', characteristic('MODE', 'ON'), ...fields('SUSPENSION_REASON')),
      period: MONTHLY,
    },
  ],
  110: [
    {
      ...entry('PLAN', 'PPELVAR', data(0), calls(0), texts(0), characteristic('UPFRONT_DURATION', '')),
      period: MONTHLY,
    },
  ],
  115: [{ ...bonus('BZEXTRA5GB', data(5)), service: 'BONUS_DATA', period: MONTHLY }],
  120: dataOptions,
  140: callsAndTexts,
  160: addOns,
  200: boosters,
  220: international,
  230: addOnBoosters,
  240: addOnRewards,
  250: roaming,
  300: bonuses,
  400: resources,
  500: acts,
  600: aboutTheCustomer,
};
