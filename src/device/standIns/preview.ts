import { platform } from '@/config/platform';

interface DeviceCall {
  /** The module and its operation, such as "links.open". */
  name: string;
  args: unknown[];
}

/**
 * Functions with which a test plays the phone, such as a press on the back key. Each device module declares its own,
 * and puts it into `preview.emit` when the module loads.
 */
export interface DeviceEvents {}

/** What tests find in `window.preview`. They may set `answers` there before the app's script runs. */
export interface Preview {
  calls: DeviceCall[];
  /** Prepared answers by the name of the call. An error makes the call fail. */
  answers: Record<string, unknown>;
  emit: Partial<DeviceEvents>;
  dispatch?: (action: { type: string; [field: string]: unknown }) => unknown;
  getState?: () => unknown;
  navigate?: (name: string, params?: Record<string, unknown>) => void;
  routeTable?: unknown;
  /** The page in front. */
  getCurrentRoute?: () => { name: string } | undefined;
}

declare global {
  interface Window {
    preview?: Partial<Preview>;
  }
}

const isShared = platform.isPreview && platform.isBrowser;

export const preview: Preview = { calls: [], answers: {}, emit: {}, ...(isShared ? window.preview : undefined) };

if (isShared) window.preview = preview;

/** Records a device module's call in the preview. Returns the answer that a test prepared, or else `ownAnswer()`. */
export function recordCall<Answer>(name: string, args: unknown[], ownAnswer: () => Answer): Answer {
  if (!platform.isPreview) return ownAnswer();
  preview.calls.push({ name, args });
  if (!Object.hasOwn(preview.answers, name)) return ownAnswer();
  const prepared = preview.answers[name];
  if (prepared instanceof Error) throw prepared;
  // The test that prepares an answer must give it the right type.
  return prepared as Answer;
}

/** Lets browser tests reach the store and the navigation. */
export function shareWithTests(
  handles: Record<'dispatch' | 'getState' | 'navigate' | 'routeTable' | 'getCurrentRoute', unknown>,
) {
  if (isShared) Object.assign(preview, handles);
}
