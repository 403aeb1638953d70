export const PUBLIC_ROOT = '/api/v1';
export const PRIVATE_ROOT = '/api/private/v1';
export const UI_ROOT = '/apiui/v1';
export const CONTROL_ROOT = '/__control';

/** Invitation links point here. The platform answers this path itself, although it lies among the bundle's files. */
export const INVITATION_PAGE = '/assets/index.html';

/** Every route is served under "/velmora" too. */
export const withoutPrefix = (url: string) => url.replace(/^\/velmora(?=\/)/, '');

export const pathOf = (url: string) => url.replace(/\?.*/s, '');

export const firstSegmentOf = (url: string) => pathOf(url).split('/')[1];
