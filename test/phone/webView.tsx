// The web view as its native halves have it, for `jest.mock('react-native-webview', …)`.
import { act } from '@testing-library/react-native';
import { createElement, useImperativeHandle, type Ref } from 'react';
import { Platform } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

/** What the app tells the view to do. */
export const webViewCommands = { postMessage: jest.fn(), goBack: jest.fn() };

export function WebView({ ref, ...props }: { ref?: Ref<typeof webViewCommands> }) {
  useImperativeHandle(ref, () => webViewCommands);
  return createElement('WebView', props);
}

/** As a system short of memory does while another app is in front. It tells that by one event, and no other follows. */
export const endPageProcess = ({ props }: ReactTestInstance) =>
  act(async () =>
    Platform.OS === 'ios'
      ? props.onContentProcessDidTerminate?.({ nativeEvent: { url: '' } })
      : props.onRenderProcessGone?.({ nativeEvent: { url: '', didCrash: false } }),
  );
