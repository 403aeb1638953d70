// The texts of the label files: those of the running campaign, and those that no table inside the app has.

export const languages = ['en', 'ms'] as const;
export type Language = (typeof languages)[number];

const addOnBoosters = {
  TZYOUTUBE5GB: 'YouTube {{value}}',
  TZTIKTOK5GB: 'TikTok {{value}}',
  TZFACEBOOK10GB: 'Facebook {{value}}',
  TZYOUTUBE10GB: 'YouTube {{value}}',
};

const en = {
  promo: {
    boosterCard: { title: 'Daily boosters', subTitle: 'Extra data for a day' },
    modal: {
      title: 'Something new',
      subTitle: 'Boosters for the apps you love',
      notNow: 'Not now',
      showOffers: 'Show offers',
      dontShowAgain: "Don't show again",
      card: { title: 'Daily boosters', subTitle: 'Extra data for **your favourite apps**' },
      content: {
        title1: '5 GB from RM3',
        subTitle1: 'Your plan data stays untouched',
        title2: 'For a whole day',
        subTitle2: 'Starts as soon as you buy it',
      },
    },
  },
  bonus: {
    bonus7: { title: 'Extra data', subtitle: 'On your first line' },
    BZEXTRA5GB: { title: 'Extra 5GB', confirm: '5GB more every month' },
    limitedTimeOffer: '',
  },
  dailyBooster: 'Daily Booster',
  timeline: { BONUS_WALLET_PORTA_IN_OK: 'Welcome credit' },
  events: {
    harvest: {
      title: 'Harvest Week',
      subTitle: 'More data for the festive days',
      promo: { title: 'Harvest boosters', subTitle: 'This week only', tabs: { promo: 'Harvest' } },
    },
  },
};

const ms: typeof en = {
  promo: {
    boosterCard: { title: 'Booster harian', subTitle: 'Data tambahan untuk sehari' },
    modal: {
      title: 'Ada yang baharu',
      subTitle: 'Booster untuk aplikasi kegemaran anda',
      notNow: 'Bukan sekarang',
      showOffers: 'Tunjukkan tawaran',
      dontShowAgain: 'Jangan tunjuk lagi',
      card: { title: 'Booster harian', subTitle: 'Data tambahan untuk **aplikasi pilihan anda**' },
      content: {
        title1: '5 GB dari RM3',
        subTitle1: 'Data pelan anda tidak terusik',
        title2: 'Untuk sehari penuh',
        subTitle2: 'Bermula sebaik sahaja dibeli',
      },
    },
  },
  bonus: {
    bonus7: { title: 'Data tambahan', subtitle: 'Untuk talian pertama anda' },
    BZEXTRA5GB: { title: 'Tambahan 5GB', confirm: '5GB lagi setiap bulan' },
    limitedTimeOffer: '',
  },
  dailyBooster: 'Booster Harian',
  timeline: { BONUS_WALLET_PORTA_IN_OK: 'Kredit selamat datang' },
  events: {
    harvest: {
      title: 'Minggu Menuai',
      subTitle: 'Lebih banyak data untuk hari perayaan',
      promo: { title: 'Booster menuai', subTitle: 'Minggu ini sahaja', tabs: { promo: 'Menuai' } },
    },
  },
};

export const labelsIn = (language: Language, origin: string) => ({
  ...{ en, ms }[language],
  catalog: addOnBoosters,
  // Seconds that an activation waits after an identity check: the app's own 90 would stall a demonstration.
  idVerificationProcessTime: '3',
  webviewLink: { tnc: `${origin}/pages/terms` },
  LoyaltyPoints: { loyaltyLink: `${origin}/pages/loyalty` },
  RoamingOffer: {
    RoamLikeHome: { moreRoamingFaqLink: `${origin}/pages/roaming-faq` },
    RoamingPackage: { webviewLink: `${origin}/pages/roaming-countries` },
  },
});
