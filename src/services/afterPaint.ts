/** Runs `work` once the next frame is on screen, so that it doesn't delay it. Returns a function that cancels this. */
export function afterPaint(work: () => void) {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(work);
  });
  return () => cancelAnimationFrame(frame);
}
