import { platform } from '@/config/platform';

/** Screen readers and the browser's own translation go by it. */
export function tellPageLanguage(language: string) {
  if (platform.isBrowser) document.documentElement.lang = language;
}
