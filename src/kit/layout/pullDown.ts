interface PullListener {
  onMove: (distance: number) => void;
  onRelease: (distance: number) => void;
}

/** How far the pointer may move during a press, in pixels. A longer move is a drag. */
const SLACK = 8;

function isScrolledToTop(target: EventTarget | null, area: HTMLElement) {
  for (let box = target instanceof Element ? target : null; box && box !== area; box = box.parentElement) {
    if (box.scrollTop > 0 || box.matches('input, textarea, [role="slider"]')) return false;
  }
  return true;
}

/** Watches for a drag down, by finger or mouse, that begins while the list in `area` is at its top. */
export function watchPullDown(area: HTMLElement, { onMove, onRelease }: PullListener) {
  const watching = new AbortController();
  const options = { signal: watching.signal, passive: false, capture: true };
  let start: { x: number; y: number } | undefined;
  let distance: number | undefined;
  let swallowsClick = false;

  function begin(event: Event, pointer?: { clientX: number; clientY: number }) {
    swallowsClick = false;
    start = pointer && isScrolledToTop(event.target, area) ? { x: pointer.clientX, y: pointer.clientY } : undefined;
  }

  function move(event: Event, pointer?: { clientX: number; clientY: number }) {
    if (!start || !pointer) return;
    const down = pointer.clientY - start.y;
    const aside = Math.abs(pointer.clientX - start.x);
    if (distance === undefined) {
      if (Math.max(Math.abs(down), aside) < SLACK) return;
      if (down <= aside) return void (start = undefined);
    }
    if (event.cancelable) event.preventDefault();
    getSelection()?.removeAllRanges();
    distance = Math.max(0, down);
    onMove(distance);
  }

  function end(event: Event) {
    if (distance !== undefined) {
      swallowsClick = event.type === 'mouseup';
      onRelease(event.type === 'touchcancel' ? 0 : distance);
    }
    start = distance = undefined;
  }

  area.addEventListener('touchstart', event => begin(event, event.touches[0]), { ...options, passive: true });
  area.addEventListener('touchmove', event => move(event, event.touches[0]), options);
  area.addEventListener('touchend', end, options);
  area.addEventListener('touchcancel', end, options);
  area.addEventListener('mousedown', event => event.button === 0 && begin(event, event), options);
  area.addEventListener('dragstart', event => start && event.preventDefault(), options);
  document.addEventListener('mousemove', event => move(event, event), options);
  document.addEventListener('mouseup', end, options);
  // A pull that ends over a row must not press the row. A click with a `detail` of 0 comes from the keyboard.
  area.addEventListener('click', event => swallowsClick && event.detail > 0 && event.stopPropagation(), options);

  return () => watching.abort();
}
