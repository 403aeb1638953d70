// A vendor's call may throw at once or reject later; these treat both alike.

export async function orElse<Answer>(fallback: Answer, call: () => Answer | Promise<Answer>): Promise<Answer> {
  try {
    return await call();
  } catch {
    return fallback;
  }
}

export const ignoringFailure = (call: () => unknown): void => void orElse(undefined, call);

export function readOrNull(read: () => string | null | undefined): string | null {
  try {
    return read() || null;
  } catch {
    return null;
  }
}

/** What the work gives, or null once that many milliseconds have passed. The work itself goes on. */
export function within<Result>(patience: number, work: Promise<Result>) {
  return new Promise<Result | null>((resolve, reject) => {
    const timer = setTimeout(() => resolve(null), patience);
    void work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
