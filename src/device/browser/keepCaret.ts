import { platform } from '@/config/platform';

/**
 * Call this before the app rewrites what the customer is typing. A browser then puts the caret at the end of the field,
 * and this puts it back to where she types. `rewrite` does to the text before the caret what the app does to the whole.
 */
export function keepCaret(rewrite: (text: string) => string) {
  if (!platform.isBrowser) return;
  const field = document.activeElement;
  // A field for an e-mail address doesn't tell where its caret is.
  if (!(field instanceof HTMLInputElement) || field.selectionEnd === null) return;
  const { value: typed, selectionEnd } = field;
  if (selectionEnd === typed.length) return;
  const place = rewrite(typed.slice(0, selectionEnd)).length;
  // By then React has drawn the field again.
  queueMicrotask(() => field.value !== typed && field.setSelectionRange(place, place));
}
