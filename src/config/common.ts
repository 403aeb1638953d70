import { standardCountries } from './countries';
import { platform } from './platform';
import { productDisplayConfig } from './productDisplay';
import { editionTheme } from './themes/pelvar';

const flags = {
  canOrderSIM: false,
  canActivateSIM: true,
  canActivateWithAnAccountWithoutSubscriptions: true,
  canCreateAccountDuringActivate: true,
  canKeepMyNumber: true,
  canEnterReferralOrPromoCode: true,
  arePromotionCodeAndActivationBonusIncompatible: true,
  canChangePlanNow: true,
  canTurnBackOn: true,
  canAddLines: true,
  canUseOnlineBanking: true,
  canUseDataRecommendationTool: true,
  canBuyRoamingPackage: true,
  canBuyRoamLikeHome: false,
  enableOutOfZoneRoaming: false,
  hidePendingOrderPanelOnDashboard: true,
  skipYourUsagePage: true,
  canEditNRIC: false,
  canEditPassport: false,
  canEditNationality: false,
  showAppRatingPrompt: false,
  areCheatCodesEnabled: false,
  canBypassIDCheck: false,
  communityUseCustomerEmail: false,
};

/** Part of the edition's configuration, though no screen reads them at present. */
const unreadFlags = {
  hideUnavailableRoaming: true,
  hideCreditWalletPayment: true,
  canEnterPromotionCode: true,
  canManageLines: true,
  canAddMoneyToWallet: true,
  canUnsuspend: true,
  canSwapSim: true,
  showDeliveryTimelineInPendingDeliveryPanel: true,
  isBatchInboxEnabled: true,
  hasLivenessDetection: true,
  hideInviteFriend: false,
  arePromotionCodeAndReferralPromotionIncompatible: true,
  showToastFullError: true,
  showSplashscreenTop: true,
  showSplashscreenBottom: true,
};

/** Flags that only some environments define. Absent means false. */
interface OptionalFlags {
  canAccessStyleGuide?: boolean;
  bypassCaptcha?: boolean;
  hideWallet?: boolean;
  APPSFLYER_IS_DEBUG?: boolean;
}

export const commonKeys = {
  ...productDisplayConfig,
  ...flags,
  ...unreadFlags,

  themes: platform.isPhone ? [editionTheme] : [],
  iddCountries: standardCountries,

  // In ringgit, not in sen.
  minCreditWalletAmount: 5,
  maxCreditWalletAmount: 200,
  minCashTopupAmount: 10,
  maxWalletAmount: 500,

  /** How many months the payment history goes back. */
  paymentTimelinePeriod: 3,
  terminationDays: 60,
  /** The length of a plan's cycle, in days. */
  planCycle: 30,
  /** How many times faster than the calendar a validity runs out. Test platforms speed it up. */
  periodityDay: 1,
  /** In negative milliseconds: how long ago the identity check for a SIM swap may have been. */
  simSwapIdvDelay: -300_000,

  PHONE_NUMBER_REGEX: /01[15]\d{8}|01[02-46-9]\d{7}/,
  MALAYSIAN_ID_REGEX: /^\d{6}-\d{2}-\d{4}$/,
  /** The flag "g" makes it remember its last match, so test with a new copy each time. */
  EXTERNAL_ID_REGEX: /^[a-z]{5}\d{4}$/gim,

  /** The first language is the fallback. */
  locales: ['en', 'ms'],
  brand: 'Ombrel',
  country: 'MYS',
  currency: 'RM',
  /** How many hours the operator's clocks are ahead of UTC, in summer and winter alike. */
  utcOffset: 8,
  autocompleteCountry: 'my',
  defaultLocation: { latitude: 3.1586561, latitudeDelta: 0.003, longitude: 101.7107177, longitudeDelta: 0.003 },
  phoneNumberExample: '01X-XXX-XXX',
  DEEPLINKING_SCHEME: 'pelvar',
};

export type CommonKeys = typeof commonKeys & OptionalFlags;
