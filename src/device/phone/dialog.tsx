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
  /** Answers the button that was pressed, or null when the dialog was dismissed. */
  show: (request: DialogRequest) => Promise<string | null>;
}

export const dialog: Dialog = {
  show: request =>
    openDialogs.until(() =>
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
