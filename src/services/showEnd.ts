import type { PageError } from './loadingStatus';
import type { pageOfWork } from './navigation';
import { Toast } from './toast';

interface End {
  /** Where the work was begun. */
  readonly page: ReturnType<typeof pageOfWork>;
  /** Opens the page that tells how it has ended. */
  readonly open: () => void;
  /** Says that it is done. None where something else does. */
  readonly done?: string;
  readonly setback?: PageError | null;
}

function toastPageError({ title, text = title ?? '', isPending }: PageError) {
  const heading = text === title ? undefined : title;
  if (isPending) Toast.showPending(text, heading);
  else Toast.showFailure(text, heading);
}

/**
 * The end of work that goes on when its page is left. Whoever still waits there sees the page that tells it; whoever has
 * gone on stays where she is, and gets a toast.
 */
export function showEnd({ page, open, done, setback }: End) {
  if (!page.isLeft()) open();
  else if (setback) toastPageError(setback);
  else if (done) Toast.showMessage(done);
}
