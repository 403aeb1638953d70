import { platform } from '@/config/platform';

interface KeyEvent {
  key: string;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
}

/** Returns props that handle keys in a browser, by the keys' names. React Native's types don't know `onKeyDown`. */
export function onKeys(actions: Partial<Record<string, () => void>>): object {
  if (!platform.isBrowser) return {};
  return {
    onKeyDown(event: KeyEvent) {
      const action = actions[event.key];
      if (!action || event.target !== event.currentTarget) return;
      event.preventDefault();
      action();
    },
  };
}
