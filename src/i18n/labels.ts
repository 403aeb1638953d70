import { AppConfig } from '@/config';

import { FALLBACK_LANGUAGE } from './Dictionary';
import { isSection } from './merge';
import { currentDictionary, mergeTranslation, rebuildTables } from './state';

/** Loads a label file. A body with labels counts even if the status is an error. */
async function loadLabels(template: string, language = currentDictionary().language) {
  const response = await fetch(template.replace('{language}', language));
  const labels: unknown = await response.json();
  if (isSection(labels)) mergeTranslation(labels, language);
}

/**
 * Loads the platform's base labels and then the edition's, and merges them into the tables. If a file fails, the labels
 * merged so far stay, and the app has its built-in texts for the rest. The failure is logged and thrown.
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

/** Call this after a change of theme. It rebuilds the tables at once, then loads the label files again. */
export async function updateCustomTranslations(refresh = true) {
  rebuildTables();
  if (refresh) await refreshTranslation();
}
