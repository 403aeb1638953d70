/*
 * Stores the pictures of the guided tour in the theme's folder and writes the TypeScript module
 * that imports them. `filesOf` derives the file name and variable of each picture, and both the
 * files and the module's keys are made from its result, so the two agree.
 */
import { mkdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';

import { format, resolveConfig } from 'prettier';

import { inProject } from '../../scripts/lib/project.mjs';
import { tours, type TourName } from '../../src/features/account/screens/AppTour/tours';

export interface TourPictures {
  tour: TourName;
  language: 'en' | 'ms';
  tabBar: Buffer;
  slides: Buffer[];
}

const theme = inProject('src', 'config', 'themes', 'pelvar');
const endings = { en: { file: '', key: '' }, ms: { file: '_bm', key: 'BM' } };

/**
 * Slides are numbered from 1 in the order of the array. The second Malay slide of `help` becomes
 * `tour_help2_bm.png` with the variable `help2BM`; its English twin is `tour_help2.png` with
 * `help2`.
 */
function filesOf({ tour, language, tabBar, slides }: TourPictures) {
  const { file, key } = endings[language];
  return {
    tabBar: { image: tabBar, file: `tour_${tour}_tab${file}.png`, variable: `${tour}Tab${key}` },
    slides: slides.map((image, index) => {
      const name = `${tour}${index + 1}`;
      return { image, file: `tour_${name}${file}.png`, variable: `${name}${key}` };
    }),
  };
}

/**
 * Follows the tours' table, not the order in which pictures were taken. Arrays inside the
 * templates are joined with commas, which gives lists such as `[help1,help2]`.
 */
function themeKeysIn(language: TourPictures['language'], taken: TourPictures[]) {
  const { key } = endings[language];
  const sets = tours.map(tour => {
    const pictures = taken.find(set => set.tour === tour.name && set.language === language);
    return { ...tour, files: pictures && filesOf(pictures) };
  });
  const tabs = sets.map(({ tab, files }) => `${tab}: ${files?.tabBar.variable}`);
  return [
    `apptourTab${key}: { ${tabs.join()} }`,
    ...sets.map(({ screenshots, files }) => `${screenshots}${key}: [${files?.slides.map(s => s.variable) ?? ''}]`),
  ];
}

/** Replaces all pictures of the tour and their list, so that the app contains no picture that it doesn't show. */
export async function writePictures(taken: TourPictures[]) {
  const folder = path.join(theme, 'img', 'apptour');
  const files = taken.map(filesOf).flatMap(({ tabBar, slides }) => [tabBar, ...slides]);
  // `force` accepts that the folder doesn't exist yet. The removal must finish first, because
  // `mkdir` without `recursive` fails on an existing folder.
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder);
  await Promise.all(files.map(({ file, image }) => writeFile(path.join(folder, file), image)));

  const list = path.join(theme, 'tourImages.ts');
  const source = `// Written by \`npm run tour\`.
    ${files.map(({ file, variable }) => `import ${variable} from './img/apptour/${file}';`).join('\n')}

    /** Screenshots of the app for its guided tour. The keys ending in "BM" hold the Malay ones. */
    export const tourImages = { ${[...themeKeysIn('en', taken), ...themeKeysIn('ms', taken)].join()} };`;
  // `filepath` tells Prettier which parser to use, so the source above needn't be neatly laid out.
  await writeFile(list, await format(source, { ...(await resolveConfig(list)), filepath: list }));
  return files.length;
}
