/** Runs `work` after the next frame is drawn, so that this frame isn't delayed. Returns a function that cancels it. */
export function afterPaint(work: () => void) {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(work);
  });
  return () => cancelAnimationFrame(frame);
}
