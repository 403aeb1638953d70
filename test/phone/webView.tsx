// A fake of the web view that behaves like the native one, for `jest.mock('react-native-webview', …)`.
import { act } from '@testing-library/react-native';
import { createElement, useImperativeHandle, type Ref } from 'react';
import { Platform } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

/** The commands that the app sends to the web view. */
export const webViewCommands = { postMessage: jest.fn(), goBack: jest.fn() };

export function WebView({ ref, ...props }: { ref?: Ref<typeof webViewCommands> }) {
  useImperativeHandle(ref, () => webViewCommands);
  return createElement('WebView', props);
}

/**
 * Ends the web page's process, as the system may do when it is short of memory and another app is in front. The view
 * reports this with one event, and no other event follows.
 */
export const endPageProcess = ({ props }: ReactTestInstance) =>
  act(async () =>
    Platform.OS === 'ios'
      ? props.onContentProcessDidTerminate?.({ nativeEvent: { url: '' } })
      : props.onRenderProcessGone?.({ nativeEvent: { url: '', didCrash: false } }),
  );
