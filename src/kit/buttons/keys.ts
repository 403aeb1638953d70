import { platform } from '@/config/platform';

interface KeyEvent {
  key: string;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
}

/** Props that make a view answer keys in a browser, by the keys' names. The toolkit's types don't know them. */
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
