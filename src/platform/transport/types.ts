export interface RequestContext {
  /** With this, a 401 or 403 only rejects the call. Without it, the app also signs the customer out. */
  readonly bypassUnauthorizedRequestCheck?: boolean;
  /**
   * For a read that is sent before a page needs it. The cache keeps its answer for the first page that does, even if
   * such answers usually expire sooner.
   */
  readonly isAhead?: boolean;
}

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface RequestOptions {
  readonly method?: Method;
  readonly body?: unknown;
  readonly headers?: Readonly<Record<string, string>>;
  readonly context?: RequestContext;
  /** Treats a read like a write: it skips the cache and empties it. */
  readonly noCache?: boolean;
  /** Marks a login, whose token begins a new session. */
  readonly startsSession?: boolean;
}

/**
 * Resolves with the parsed body, or null if the body isn't JSON. Rejects with the response if it reports an error, and
 * with the HTTP client's own error if no response came.
 */
export type Fetch = (url: string, options?: RequestOptions) => Promise<unknown>;
