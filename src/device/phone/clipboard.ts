import { orElse } from '../outcomes';
import { recordCall } from '../standIns/preview';

export interface Clipboard {
  /** Returns whether the text was copied. Never rejects. */
  copy: (text: string) => Promise<boolean>;
}

export const clipboard: Clipboard = {
  copy: text =>
    orElse(false, () =>
      recordCall('clipboard.copy', [text], () => navigator.clipboard.writeText(text).then(() => true)),
    ),
};
