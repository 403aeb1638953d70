import type { Ref } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';

interface WebFrameProps extends Omit<WebViewProps, 'onError'> {
  ref?: Ref<WebView>;
  /** Called when the page couldn't be loaded, and when the system has ended it. */
  onFail: (failure: unknown) => void;
}

/** The library's web view. While another app is in front, the system may end the page and leave a blank view. */
export const WebFrame = ({ onFail, ...props }: WebFrameProps) => (
  // Without "unknown", the library's types allow no props at all.
  <WebView<unknown>
    // The library passes an address that isn't in this list to another app, so the list allows all.
    originWhitelist={['*']}
    {...props}
    onError={onFail}
    // An iPhone calls the first when it has ended the page, Android the second.
    onContentProcessDidTerminate={onFail}
    onRenderProcessGone={onFail}
  />
);
