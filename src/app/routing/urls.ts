import { platform } from '@/device/platform';
import { isWebAddress } from '@/device/webAddress';

export type LinkParams = Readonly<Record<string, string>>;

function parse(url: string) {
  try {
    return new URL(url);
  } catch {
    return undefined;
  }
}

/** The in-app path of a link: the fragment of a web address. On iOS the app's own schemes have it as host and path. */
export function urlToPath(url: string) {
  const parts = parse(url);
  if (!parts) return url;
  if (platform.os === 'ios' && !isWebAddress(url)) return parts.hostname + parts.pathname;
  // Invitations that were sent out long ago name the page where it stood then.
  return (parts.hash.slice(1) + parts.search).replace('signUp/friendInvitation', 'friendInvitation');
}

export const urlPathName = (path: string) => path.replace(/\?.*/s, '');

export const urlParams = (path: string): LinkParams =>
  Object.fromEntries(new URLSearchParams(path.slice(urlPathName(path).length)));
