import { platform } from '@/config/platform';

import { placesOverHttp } from './placesOverHttp';
import { placesOverScript } from './placesOverScript';

/** The provider's web services don't answer a web page, which must ask through the script library. */
export const places = platform.isPhone ? placesOverHttp : placesOverScript;
