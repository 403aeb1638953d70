import { platform } from '@/config/platform';
import { isWebAddress } from '@/device/webAddress';

export type LinkParams = Readonly<Record<string, string>>;

function parse(url: string) {
  try {
    return new URL(url);
  } catch {
    return undefined;
  }
}

export const urlPathName = (path: string) => path.replace(/\?.*/s, '');

/** Returns a link's path in the app: the part after "#", or on iOS the host and path of the app's own schemes. */
export function urlToPath(url: string) {
  const parts = parse(url);
  if (!parts) return url;
  if (platform.os === 'ios' && !isWebAddress(url)) return parts.hostname + parts.pathname;
  // Mail tools and social networks add parameters before the "#". If a name occurs twice, the link's own value wins.
  const fragment = parts.hash.slice(1);
  const page = urlPathName(fragment);
  const query = [parts.search.slice(1), fragment.slice(page.length + 1)].filter(Boolean).join('&');
  // Old invitations name the page under "signUp", where it was at that time.
  return (page + (query && `?${query}`)).replace('signUp/friendInvitation', 'friendInvitation');
}

export const urlParams = (path: string): LinkParams =>
  Object.fromEntries(new URLSearchParams(path.slice(urlPathName(path).length)));
