import { platform } from '@/config/platform';

import { placesOverHttp } from './placesOverHttp';
import { placesOverScript } from './placesOverScript';

/** The provider's web services don't answer web pages, so the web build uses the provider's script library. */
export const places = platform.isPhone ? placesOverHttp : placesOverScript;
