import type { PageError } from './loadingStatus';
import type { pageOfWork } from './navigation';
import { Toast } from './toast';

interface End {
  /** The page on which the work began. */
  readonly page: ReturnType<typeof pageOfWork>;
  /** Opens the page that tells how the work has ended. */
  readonly open: () => void;
  /** The message that the work is done. Leave it out if the customer learns that in another way. */
  readonly done?: string;
  /** The failure, or the notice that the end isn't known yet. */
  readonly setback?: PageError | null;
}

function toastPageError({ title, text = title ?? '', isPending }: PageError) {
  const heading = text === title ? undefined : title;
  if (isPending) Toast.showPending(text, heading);
  else Toast.showFailure(text, heading);
}

/**
 * Shows the end of work that goes on after the customer has left its page. If she is still there, the page with the
 * result opens. If she has gone on, she stays where she is and gets a toast.
 */
export function showEnd({ page, open, done, setback }: End) {
  if (!page.isLeft()) open();
  else if (setback) toastPageError(setback);
  else if (done) Toast.showMessage(done);
}
