import { platform } from '@/config/platform';

/**
 * The style of a box through which controls slide. With "hidden" a browser would scroll the box to one that gets the
 * focus on its way in, and leave it so. The toolkit's types don't know "clip".
 */
export const cutOff: object = { overflow: platform.isBrowser ? 'clip' : 'hidden' };
