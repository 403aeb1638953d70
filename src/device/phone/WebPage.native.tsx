import { WebView } from 'react-native-webview';

import { isWebAddress } from '../webAddress';
import type { WebPageProps } from './WebPage';

/** Pages make empty frames of their own to write into. */
const mayLoad = ({ url }: { url: string }) => isWebAddress(url) || /^about:(blank|srcdoc)$/.test(url);

/** Without `onMessage` the page gets no bridge into the app. */
export function WebPage({ url, title, onLoad, onError }: WebPageProps) {
  return (
    <WebView
      source={{ uri: url }}
      aria-label={title}
      // What this list refuses the library would hand to another app.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={mayLoad}
      allowFileAccess={false}
      allowFileAccessFromFileURLs={false}
      allowUniversalAccessFromFileURLs={false}
      onLoad={({ nativeEvent }) => onLoad(nativeEvent.url)}
      onError={onError}
    />
  );
}
