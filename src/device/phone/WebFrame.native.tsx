import type { Ref } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';

interface WebFrameProps extends Omit<WebViewProps, 'onError'> {
  ref?: Ref<WebView>;
  /** The page couldn't be loaded, or is gone. */
  onFail: (failure: unknown) => void;
}

/** The library's view. While another app is in front the system may end the page's process, and leaves a blank view. */
export const WebFrame = ({ onFail, ...props }: WebFrameProps) => (
  <WebView
    // What this list refuses the library would hand to another app.
    originWhitelist={['*']}
    {...props}
    onError={onFail}
    // The first is an iPhone's, the second Android's.
    onContentProcessDidTerminate={onFail}
    onRenderProcessGone={onFail}
  />
);
