import { Fragment, useSyncExternalStore, type ReactNode } from 'react';

import { createListeners } from './listeners';
import { ModalHost } from './phone/SystemModal';

interface Overlay {
  id: number;
  content: ReactNode;
}

let overlays: readonly Overlay[] = [];
let lastId = 0;
const listeners = createListeners<[]>();

function update(next: readonly Overlay[]) {
  overlays = next;
  listeners.tellAll();
}

/** Shows what `draw` returns over the whole app until it calls `close`. Resolves with the result that `close` gets. */
export function showOverlay<Result>(draw: (close: (result: Result) => void) => ReactNode) {
  return new Promise<Result>(resolve => {
    const id = ++lastId;
    const content = draw(result => {
      update(overlays.filter(overlay => overlay.id !== id));
      resolve(result);
    });
    update([...overlays, { id, content }]);
  });
}

/** Draws the overlays. The root component has it once, above everything else. */
export function OverlayHost() {
  const shown = useSyncExternalStore(listeners.add, () => overlays);
  return (
    <>
      {shown.map(({ id, content }) => (
        <Fragment key={id}>{content}</Fragment>
      ))}
      <ModalHost />
    </>
  );
}
