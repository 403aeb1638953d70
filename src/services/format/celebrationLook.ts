import type { ImageRequireSource, ImageURISource } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme, type Theme } from '@/config/themes';
import { has, t } from '@/i18n';

import { findActiveCelebration } from './activeCelebration';

type Picture = ImageRequireSource | ImageURISource;

type SplashPictures = Partial<
  Record<'boosterPromo' | 'splashScreenBg' | 'splashScreenTop' | 'splashScreenBottom', Picture>
>;

/** A theme may have festive pictures of its own. */
const theme: Theme & { splash?: Record<string, SplashPictures>; promoModalLogoEvent?: Picture } = currentTheme;

/** Returns the platform's picture for the active celebration, if there is one. */
function eventImage(file: string): Picture | undefined {
  const celebration = findActiveCelebration();
  if (!celebration || celebration.isLegacy || !AppConfig.STATIC_URL) return undefined;
  return { uri: `${AppConfig.STATIC_URL}/img/events/${celebration.themeKey}/${file}`, width: 0, height: 0 };
}

function splashEntry() {
  const celebration = findActiveCelebration();
  return celebration ? theme.splash?.[celebration.themeKey] : undefined;
}

export const splashscreenLogo = () => eventImage('splashscreen-logo.png') ?? theme.splashScreenLogo;
export const welcomeBackground = () => eventImage('bg-welcome.png') ?? theme.logoBackground;
export const boosterPromoBackground = () => eventImage('booster-promo.png') ?? splashEntry()?.boosterPromo ?? null;
export const promoModalLogo = () => eventImage('logo.png') ?? theme.promoModalLogoEvent ?? theme.promoModal.horse;
export const dashboardBackground = (isDark = false) =>
  eventImage('bg-dash.png') ?? (isDark ? theme.backgroundDashboardDark : theme.backgroundDashboard);

export const splashscreenBg = () => splashEntry()?.splashScreenBg ?? theme.splashScreenTop;
export const splashscreenTop = () => splashEntry()?.splashScreenTop ?? theme.splashScreenTop;
export const welcomeScreenTop = () => splashEntry()?.splashScreenTop ?? theme.welcomeScreenTop;
export const splashscreenBottom = () => splashEntry()?.splashScreenBottom ?? theme.splashScreenBottom;

export const showSplashscreenTop = () => false;
export const showSplashscreenBottom = () => false;

export const formatCelebrationIcon = () => findActiveCelebration()?.themeKey || 'zorbik';

/** Returns a text for the active celebration, or null if the caller must use its own. */
function celebrationText(name: string) {
  const celebration = findActiveCelebration();
  const key = celebration && `events.${celebration.themeKey}.${name}`;
  return key && has(key) ? t(key) : null;
}

export const celebrationPromoTitle = () => celebrationText('title');
export const celebrationPromoSubTitle = () => celebrationText('subTitle');
export const celebrationPromoTabPromo = () => celebrationText('promo.tabs.promo');
export const celebrationPromoCardTitle = () => celebrationText('promo.title');
export const celebrationPromoCardSubTitle = () => celebrationText('promo.subTitle');
