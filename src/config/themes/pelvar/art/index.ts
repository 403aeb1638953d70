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

/** Here and in `pictures`, files are named from the root of the project. */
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
  // The page draws it before any script, so it needs an address that no build changes.
  { ...splash, file: 'public/splash.png' },
];
