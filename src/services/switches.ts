import { AppConfig } from '@/config';

/** With neither ordering nor activation the welcome screen has nothing to offer, and the sign-in takes its place. */
export const offersSims = () => Boolean(AppConfig.canOrderSIM || AppConfig.canActivateSIM);

export const hasDeveloperTools = () => Boolean(AppConfig.canAccessStyleGuide || AppConfig.areCheatCodesEnabled);
