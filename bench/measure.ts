function median(values: readonly number[]) {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? NaN;
}

/** Returns the median of each measurement. They take turns, so that a busy machine slows all of them alike. */
export async function inTurns(measurements: readonly (() => number | Promise<number>)[], rounds = 7) {
  const results = measurements.map((): number[] => []);
  for (let round = 0; round < rounds; round++) {
    for (const [index, measure] of measurements.entries()) results[index]?.push(await measure());
  }
  return results.map(median);
}

export async function timeOf(work: () => unknown) {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

/** Prints a figure. If it is over its budget, the run fails. */
export function report(what: string, value: number, { unit, budget }: { unit: string; budget?: number }) {
  const isOver = budget !== undefined && !(value <= budget);
  const verdict = budget === undefined ? '' : `  ${isOver ? 'OVER' : 'within'} the budget of ${budget} ${unit}`;
  console.log(`  ${what}: ${Number(value.toPrecision(3))} ${unit}${verdict}`);
  if (isOver) process.exitCode = 1;
}
