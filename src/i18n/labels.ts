import { AppConfig } from '@/config';

import { FALLBACK_LANGUAGE } from './Dictionary';
import { isSection } from './merge';
import { currentDictionary, mergeTranslation, rebuildTables } from './state';

/** Only the body counts, never the status. */
async function loadLabels(template: string, language = currentDictionary().language) {
  const response = await fetch(template.replace('{language}', language));
  const labels: unknown = await response.json();
  if (isSection(labels)) mergeTranslation(labels, language);
}

/**
 * Lays the platform's base labels and then the edition's over the tables. What was merged stays after a failure, which it
 * has logged: the app has its texts without them.
 */
export async function refreshTranslation() {
  const { BASE_TRANSLATIONS_URL: base, CUSTOM_TRANSLATIONS_URL: edition } = AppConfig;
  try {
    await loadLabels(base).catch(() => loadLabels(base, FALLBACK_LANGUAGE));
    if (edition) await loadLabels(edition);
  } catch (error) {
    console.info('Cannot refresh translation', error);
    throw error;
  }
}

/** For after a change of theme: rebuilds the tables at once, then fetches the labels again. */
export async function updateCustomTranslations(refresh = true) {
  rebuildTables();
  if (refresh) await refreshTranslation();
}
