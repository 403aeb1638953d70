import { orElse } from '../outcomes';
import { recordCall } from '../standIns/preview';

export interface Clipboard {
  /** Whether the text was copied. Never fails. */
  copy: (text: string) => Promise<boolean>;
}

export const clipboard: Clipboard = {
  copy: text =>
    orElse(false, () =>
      recordCall('clipboard.copy', [text], () => navigator.clipboard.writeText(text).then(() => true)),
    ),
};
