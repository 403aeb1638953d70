import { useRef } from 'react';
import { WebView } from 'react-native-webview';

import { isWebAddress } from '../webAddress';
import type { WebPageProps } from './WebPage';

/** Pages make empty frames of their own to write into. */
const isEmptyFrame = (url: string) => /^about:(blank|srcdoc)$/.test(url);

/** Without `onMessage` the page gets no bridge into the app. */
export function WebPage({ url, title, mayLeadTo = () => true, onLeave, onLoad, onError }: WebPageProps) {
  const refused = useRef('');

  function mayOpen(address: string) {
    if (mayLeadTo(address)) return true;
    refused.current = address;
    onLeave?.(address);
    return false;
  }

  /** Android also tells the end of a load that was refused, and goes on by itself when the answer is slow to come. */
  function onEnd(address: string) {
    if (address === refused.current) refused.current = '';
    else if (mayOpen(address)) onLoad(address);
  }

  return (
    <WebView
      source={{ uri: url }}
      aria-label={title}
      // What this list refuses the library would hand to another app.
      originWhitelist={['*']}
      // Android asks only about the page itself, and doesn't say so.
      onShouldStartLoadWithRequest={request =>
        isEmptyFrame(request.url) ||
        (isWebAddress(request.url) && (request.isTopFrame === false || mayOpen(request.url)))
      }
      allowFileAccess={false}
      allowFileAccessFromFileURLs={false}
      allowUniversalAccessFromFileURLs={false}
      onLoad={({ nativeEvent }) => onEnd(nativeEvent.url)}
      onError={onError}
    />
  );
}
