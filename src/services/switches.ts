import { AppConfig } from '@/config';
import { platform } from '@/config/platform';

/** The web build's welcome screen doesn't offer the activation. */
export const canActivateWhenSignedOut = () => platform.isPhone && Boolean(AppConfig.canActivateSIM);

/** If the app offers neither an order nor an activation, the sign-in page replaces the welcome screen. */
export const offersSims = () => Boolean(AppConfig.canOrderSIM) || canActivateWhenSignedOut();

export const hasDeveloperTools = () => Boolean(AppConfig.canAccessStyleGuide || AppConfig.areCheatCodesEnabled);
