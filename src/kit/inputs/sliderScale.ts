export interface SliderScale {
  minimumValue: number;
  maximumValue: number;
  /** The distance between two values. With 0, every value is allowed. */
  step: number;
}

/** Removes the rounding errors that come from adding steps such as 0.01. */
const tidy = (value: number) => Number(value.toFixed(10));

/** Returns the value on the scale that is nearest to the given one. */
export function snap(value: number, { minimumValue, maximumValue, step }: SliderScale): number {
  const stepped = step ? minimumValue + Math.round((value - minimumValue) / step) * step : value;
  return tidy(Math.min(maximumValue, Math.max(minimumValue, stepped)));
}

/** Returns a value's place on the track, from 0 to 100. */
export const percentOf = (value: number, { minimumValue, maximumValue }: SliderScale) =>
  maximumValue > minimumValue ? ((value - minimumValue) / (maximumValue - minimumValue)) * 100 : 0;

export function marksOf({ minimumValue, maximumValue }: SliderScale, graduation?: number): number[] {
  if (!graduation) return [];
  const count = Math.floor(tidy((maximumValue - minimumValue) / graduation)) + 1;
  return Array.from({ length: count }, (_, position) => tidy(minimumValue + position * graduation));
}
