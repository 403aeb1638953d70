// The sources of all pictures, for `npm run pictures`. The app imports only the files made from them.
import { accountScenes } from './pictures/accountScenes';
import { backgrounds } from './pictures/backgrounds';
import { banners } from './pictures/banners';
import { brandPictures, splash } from './pictures/brand';
import { lineScenes } from './pictures/lineScenes';
import { marks } from './pictures/marks';
import { onboardingPages } from './pictures/onboarding';
import { resourcePictures } from './pictures/resources';
import { rewardScenes } from './pictures/rewardScenes';
import { selfiePictures } from './pictures/selfie';
import { statePictures } from './pictures/states';
import { tiles } from './pictures/tiles';
import type { Picture } from './svg';

export type { Picture } from './svg';

const inFolder = (folder: string, list: Picture[]): Picture[] =>
  list.map(picture => ({ ...picture, file: `${folder}/${picture.file}` }));

/** File names are relative to the project's root, here and in `pictures`. */
export const themePictures = inFolder('src/config/themes/pelvar/img', [
  ...brandPictures,
  ...backgrounds,
  ...onboardingPages,
  ...accountScenes,
  ...lineScenes,
  ...rewardScenes,
  ...statePictures,
  ...banners,
  ...tiles,
  ...marks,
  ...selfiePictures,
]);

export const pictures = [
  ...themePictures,
  ...inFolder('resources', resourcePictures),
  // The web page shows it before any script runs, so its address must be the same in every build.
  { ...splash, file: 'public/splash.png' },
];
