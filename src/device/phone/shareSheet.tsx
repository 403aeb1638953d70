import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import { showOverlay } from '../overlay';
import { Panel } from '../standIns/Panel';
import { recordCall } from '../standIns/preview';
import { clipboard } from './clipboard';
import { openDialogs } from './openDialogs';

interface ShareRequest {
  title: string;
  message: string;
  /** A phone's sheet brings its own. */
  buttons: { share: string; cancel: string };
}

export interface ShareSheet {
  /** Whether the message was shared. Never fails. */
  share: (request: ShareRequest) => Promise<boolean>;
}

const showPanel = ({ title, message, buttons: { share, cancel } }: ShareRequest) =>
  openDialogs.until(() =>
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

/** A browser without a sheet of its own can only put the message on the clipboard. */
const handOver = ({ title, message }: ShareRequest) =>
  'share' in navigator ? navigator.share({ title, text: message }).then(() => true) : clipboard.copy(message);

export const shareSheet: ShareSheet = {
  share: request =>
    orElse(false, () =>
      // In the preview the panel stands for the phone's sheet.
      recordCall(
        'shareSheet.share',
        [request],
        async () => (await showPanel(request)) && (platform.isPreview || handOver(request)),
      ),
    ),
};
