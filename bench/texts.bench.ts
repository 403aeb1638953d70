/*
 * Compares the time `t` takes for a text with that of a bare walk through the English table, once
 * for each of two languages. `main` waits until a language has loaded, then times both readers
 * over the same keys in turns, so their ratio depends less on the machine's speed than the
 * nanoseconds do.
 */
import './withoutPictures';

import { applyLanguage, has, loadLanguage, t } from '../src/i18n';
import { isSection } from '../src/i18n/merge';
import { en } from '../src/i18n/tables/en';
import { inTurns, report, timeOf } from './measure';

const PASSES = 100;

const keysOf = (section: object, path = ''): string[] =>
  Object.entries(section).flatMap(([name, entry]) => {
    if (isSection(entry)) return keysOf(entry, `${path}${name}.`);
    return typeof entry === 'string' ? [path + name] : [];
  });

const plainWalk = (key: string) =>
  key.split('.').reduce<unknown>((entry, name) => (isSection(entry) ? entry[name] : undefined), en);

// All texts of the app, so that short and long keys, with and without placeholders, are as frequent as in the app.
const keys = keysOf(en).filter(has);
const values = { value: 5, amount: 'RM 5' };

const readAll = (read: (key: (typeof keys)[number]) => unknown) => () =>
  timeOf(() => {
    // Adding up the lengths uses each result, so the engine can't simply drop the reads.
    let length = 0;
    for (let pass = 0; pass < PASSES; pass++) for (const key of keys) length += String(read(key)).length;
    return length;
  });

async function main() {
  for (const language of ['en', 'ms']) {
    applyLanguage(language);
    await loadLanguage();
    const [walk = NaN, translate = NaN] = await inTurns([readAll(plainWalk), readAll(key => t(key, values))]);
    report(`one text in "${language}"`, (translate * 1e6) / (PASSES * keys.length), { unit: 'ns' });
    report('against a plain walk of its path', translate / walk, { unit: 'times', budget: 2 });
  }
}

void main();
