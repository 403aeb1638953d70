import { showOverlay } from '../overlay';
import { Panel } from '../standIns/Panel';
import { recordCall } from '../standIns/preview';
import { openDialogs } from './openDialogs';

export interface DialogRequest {
  title: string;
  text?: string;
  buttons: readonly string[];
  isDismissable: boolean;
}

export interface Dialog {
  /** Returns the button that the customer pressed, or null if she dismissed the dialog. */
  show: (request: DialogRequest) => Promise<string | null>;
}

export const dialog: Dialog = {
  show: request =>
    openDialogs.show(() =>
      recordCall('dialog.show', [request], () =>
        showOverlay<string | null>(close => (
          <Panel
            {...request}
            isQuestion
            onPress={close}
            onDismiss={request.isDismissable ? () => close(null) : undefined}
          />
        )),
      ),
    ),
};
