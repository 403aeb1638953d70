import { WebView } from 'react-native-webview';

import { isWebAddress } from '../webAddress';
import type { WebPageProps } from './WebPage';

/** Pages make empty frames of their own to write into. */
const isEmptyFrame = (url: string) => /^about:(blank|srcdoc)$/.test(url);

/** Without `onMessage` the page gets no bridge into the app. */
export function WebPage({ url, title, mayLeadTo = () => true, onLeave, onLoad, onError }: WebPageProps) {
  function stays(address: string) {
    if (mayLeadTo(address)) return true;
    onLeave?.(address);
    return false;
  }

  return (
    <WebView
      source={{ uri: url }}
      aria-label={title}
      // What this list refuses the library would hand to another app.
      originWhitelist={['*']}
      // Android asks only about the page itself, and doesn't say so.
      onShouldStartLoadWithRequest={request =>
        isEmptyFrame(request.url) || (isWebAddress(request.url) && (request.isTopFrame === false || stays(request.url)))
      }
      allowFileAccess={false}
      allowFileAccessFromFileURLs={false}
      allowUniversalAccessFromFileURLs={false}
      // Android goes on by itself when the app is slow to answer the question above.
      onLoad={({ nativeEvent }) => stays(nativeEvent.url) && onLoad(nativeEvent.url)}
      onError={onError}
    />
  );
}
