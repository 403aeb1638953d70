import { AppConfig } from '@/config';
import { platform } from '@/config/platform';

/** The welcome screen of the web build leaves the activation out. */
export const canActivateWhenSignedOut = () => platform.isPhone && Boolean(AppConfig.canActivateSIM);

/** With neither ordering nor activation the welcome screen has nothing to offer, and the sign-in takes its place. */
export const offersSims = () => Boolean(AppConfig.canOrderSIM) || canActivateWhenSignedOut();

export const hasDeveloperTools = () => Boolean(AppConfig.canAccessStyleGuide || AppConfig.areCheatCodesEnabled);
