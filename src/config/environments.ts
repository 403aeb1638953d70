import type { CommonKeys } from './common';
import { roamLikeHomeCountries } from './countries';
import type { EnvironmentName } from './environmentNames';

/** The keys that differ from the common ones in each environment, apart from the addresses. */
export const overrides: Record<EnvironmentName, Partial<CommonKeys>> = {
  dev: { canAccessStyleGuide: true, bypassCaptcha: true, periodityDay: 15, APPSFLYER_IS_DEBUG: true },
  devWeb: {},
  staging: {
    canAccessStyleGuide: true,
    bypassCaptcha: true,
    canEditNRIC: true,
    canEditPassport: true,
    canEditNationality: true,
    minCreditWalletAmount: 2,
    minCashTopupAmount: 2,
    periodityDay: 15,
    APPSFLYER_IS_DEBUG: true,
  },
  'staging-rlh': { canAccessStyleGuide: true, iddCountries: roamLikeHomeCountries, APPSFLYER_IS_DEBUG: true },
  prod: {
    showAppRatingPrompt: true,
    showToastFullError: false,
    communityUseCustomerEmail: true,
    simSwapIdvDelay: -900_000,
    DEEPLINKING_SCHEME: 'zorbik',
    APPSFLYER_IS_DEBUG: false,
  },
};
