import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import { showOverlay } from '../overlay';
import { Panel } from '../standIns/Panel';
import { recordCall } from '../standIns/preview';
import { openDialogs } from './openDialogs';

interface ShareRequest {
  title: string;
  message: string;
  /** The labels for a browser. A phone's sheet has its own. */
  buttons: { share: string; cancel: string };
  /** Copies the message and tells the customer, for a browser without a share sheet. Returns whether that worked. */
  copy: (message: string) => Promise<boolean>;
}

export interface ShareSheet {
  /** Returns whether the customer shared the message. Never rejects. */
  share: (request: ShareRequest) => Promise<boolean>;
}

const showPanel = ({ title, message, buttons: { share, cancel } }: ShareRequest) =>
  openDialogs.show(() =>
    showOverlay<boolean>(close => (
      <Panel
        title={title}
        text={message}
        buttons={[cancel, share]}
        onPress={button => close(button === share)}
        onDismiss={() => close(false)}
      />
    )),
  );

const handOver = ({ title, message, copy }: ShareRequest) =>
  'share' in navigator ? navigator.share({ title, text: message }).then(() => true) : copy(message);

export const shareSheet: ShareSheet = {
  share: request =>
    orElse(false, () =>
      // In the preview the panel plays the phone's sheet, and nothing is really shared.
      recordCall(
        'shareSheet.share',
        [request],
        async () => (await showPanel(request)) && (platform.isPreview || handOver(request)),
      ),
    ),
};
