import { useRef } from 'react';
import type { WebView } from 'react-native-webview';

import { platform } from '@/config/platform';

import { isWebAddress } from '../webAddress';
import { WebFrame } from './WebFrame.native';
import type { WebPageProps } from './WebPage';

/** Web pages create empty frames, which they fill by script. */
const isEmptyFrame = (url: string) => /^about:(blank|srcdoc)$/.test(url);

const siteOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0];

/** Shows a web page. It must not pass `onMessage`, which would let the page send messages to the app. */
export function WebPage({
  url,
  title,
  forgetsSession,
  mayLeadTo = () => true,
  onLeave,
  onLoad,
  onError,
}: WebPageProps) {
  const page = useRef<WebView>(null);
  const refused = useRef('');
  const shown = useRef(url);

  function mayOpen(address: string) {
    if (mayLeadTo(address)) return true;
    refused.current = address;
    onLeave?.(address);
    return false;
  }

  /**
   * Android loads some pages without asking the app: when the app's answer takes too long, and when a page sends a
   * form. So check the address here, and go back if it is refused. Android also reports a page that only changes its
   * own address, but that can't lead to another site and needs no check.
   */
  function onStart(address: string) {
    const mayStay = address !== refused.current && (siteOf(address) === siteOf(shown.current) || mayOpen(address));
    if (mayStay) shown.current = address;
    else page.current?.goBack();
  }

  /** Android also reports the end of a load that was refused. Ignore that one. */
  function onEnd(address: string) {
    if (address === refused.current) refused.current = '';
    else onLoad(address);
  }

  return (
    <WebFrame
      ref={page}
      source={{ uri: url }}
      aria-label={title}
      // Android asks only about the top page, and leaves `isTopFrame` out.
      onShouldStartLoadWithRequest={request =>
        isEmptyFrame(request.url) ||
        (isWebAddress(request.url) && (request.isTopFrame === false || mayOpen(request.url)))
      }
      incognito={forgetsSession && platform.os === 'ios'}
      allowFileAccess={false}
      allowFileAccessFromFileURLs={false}
      allowUniversalAccessFromFileURLs={false}
      onLoadStart={({ nativeEvent }) => onStart(nativeEvent.url)}
      onLoad={({ nativeEvent }) => onEnd(nativeEvent.url)}
      onFail={onError}
    />
  );
}
