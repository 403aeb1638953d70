import { platform } from '@/config/platform';

/** Tells the browser the page's language, for screen readers and for the browser's translation. */
export function tellPageLanguage(language: string) {
  if (platform.isBrowser) document.documentElement.lang = language;
}
