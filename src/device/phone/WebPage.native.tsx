import { useRef } from 'react';
import type { WebView } from 'react-native-webview';

import { platform } from '@/config/platform';

import { isWebAddress } from '../webAddress';
import { WebFrame } from './WebFrame.native';
import type { WebPageProps } from './WebPage';

/** Pages make empty frames of their own to write into. */
const isEmptyFrame = (url: string) => /^about:(blank|srcdoc)$/.test(url);

const siteOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0];

/** Without `onMessage` the page gets no bridge into the app. */
export function WebPage({ url, title, isForgotten, mayLeadTo = () => true, onLeave, onLoad, onError }: WebPageProps) {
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
   * Android goes on by itself when the answer is slow to come, and asks nothing about a form that is sent. It also tells
   * when a page changes its own address, and never leaves its site by that.
   */
  function onStart(address: string) {
    const mayStay = address !== refused.current && (siteOf(address) === siteOf(shown.current) || mayOpen(address));
    if (mayStay) shown.current = address;
    else page.current?.goBack();
  }

  /** Android also tells the end of a load that was refused. */
  function onEnd(address: string) {
    if (address === refused.current) refused.current = '';
    else onLoad(address);
  }

  return (
    <WebFrame
      ref={page}
      source={{ uri: url }}
      aria-label={title}
      // Android asks only about the page itself, and doesn't say so.
      onShouldStartLoadWithRequest={request =>
        isEmptyFrame(request.url) ||
        (isWebAddress(request.url) && (request.isTopFrame === false || mayOpen(request.url)))
      }
      incognito={isForgotten && platform.os === 'ios'}
      allowFileAccess={false}
      allowFileAccessFromFileURLs={false}
      allowUniversalAccessFromFileURLs={false}
      onLoadStart={({ nativeEvent }) => onStart(nativeEvent.url)}
      onLoad={({ nativeEvent }) => onEnd(nativeEvent.url)}
      onFail={onError}
    />
  );
}
