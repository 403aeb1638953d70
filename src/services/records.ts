/** Whether an unknown value is a record, so that its fields can be read. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const textOrNone = (value: unknown) => (typeof value === 'string' ? value : undefined);

export const numberOrNone = (value: unknown) => (typeof value === 'number' ? value : undefined);
