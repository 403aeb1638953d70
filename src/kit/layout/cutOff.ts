import { platform } from '@/config/platform';

/**
 * The style of a box that cuts off controls as they slide in or out. With "hidden", a browser would scroll the box to a
 * control that gets the focus while it slides in, and leave it scrolled. React Native's types don't know "clip".
 */
export const cutOff: object = { overflow: platform.isBrowser ? 'clip' : 'hidden' };
