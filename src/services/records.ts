/** Whether a value from outside is a record, whose fields can be asked for. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const textOrNone = (value: unknown) => (typeof value === 'string' ? value : undefined);

export const numberOrNone = (value: unknown) => (typeof value === 'number' ? value : undefined);
