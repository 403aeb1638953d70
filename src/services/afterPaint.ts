/** Runs what the next picture can do without, once that is on the screen. The result calls it off. */
export function afterPaint(work: () => void) {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(work);
  });
  return () => cancelAnimationFrame(frame);
}
