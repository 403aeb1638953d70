/*
 * Checks how a pass's name, zone and data amount become its title and its question.
 */
import { aBundle } from '@test/records';

import { passQuestion, passTitle } from './passTexts';

/**
 * 5242880 / 1048576 is 5 GB. The passes without characteristics are worded by their zone alone.
 */
const fiveGb = { characteristics: { ROAMING_ZONEB_DATA: { unit: 'VOLUME', value: '5242880' } } };

// The days are the number after an underscore, even with _NEW behind it. TZRLH2 has none and means
// 1 day.
it.each([
  ['OMBREL_ROAMING_ZONEB_7', fiveGb, '7-Day Pass - 5 GB Zone B', '**5 GB Zone B**, valid for **7 days**'],
  ['TZRLH2', fiveGb, '1-Day Pass - 5 GB Zone B', '**5 GB Zone B**, valid for **1 day**'],
  ['TZRLH2_15', {}, '15-Day Pass - Zone B', '**Zone B**, valid for **15 days**'],
  ['TZRLH2_3_NEW', {}, '3-Day Pass - Zone B', '**Zone B**, valid for **3 days**'],
])('words the pass %s', (name, fields, title, question) => {
  const pass = aBundle(name, fields);
  expect([passTitle(pass, 'B').replace('\u00a0', ' '), passQuestion(pass, 'B')]).toEqual([
    title,
    `You have selected ${question}.`,
  ]);
});
