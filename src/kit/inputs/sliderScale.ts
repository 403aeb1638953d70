export interface SliderScale {
  minimumValue: number;
  maximumValue: number;
  /** 0 lets every value through. */
  step: number;
}

/** Sums of steps such as 0.01 leave a remainder in the last digits. */
const tidy = (value: number) => Number(value.toFixed(10));

/** The value of the scale that is nearest to the given one. */
export function snap(value: number, { minimumValue, maximumValue, step }: SliderScale): number {
  const stepped = step ? minimumValue + Math.round((value - minimumValue) / step) * step : value;
  return tidy(Math.min(maximumValue, Math.max(minimumValue, stepped)));
}

/** Where a value lies on the track, from 0 to 100. */
export const percentOf = (value: number, { minimumValue, maximumValue }: SliderScale) =>
  maximumValue > minimumValue ? ((value - minimumValue) / (maximumValue - minimumValue)) * 100 : 0;

export function marksOf({ minimumValue, maximumValue }: SliderScale, graduation?: number): number[] {
  if (!graduation) return [];
  const count = Math.floor(tidy((maximumValue - minimumValue) / graduation)) + 1;
  return Array.from({ length: count }, (_, position) => tidy(minimumValue + position * graduation));
}
