export interface RequestContext {
  /** A 401 or 403 then only rejects the call, and signs nobody out. */
  readonly bypassUnauthorizedRequestCheck?: boolean;
  /** Asked for before it is needed: the answer is kept for its first real reader, however short its life is. */
  readonly isAhead?: boolean;
}

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface RequestOptions {
  readonly method?: Method;
  readonly body?: unknown;
  readonly headers?: Readonly<Record<string, string>>;
  readonly context?: RequestContext;
  /** Treats a read like a write: it passes the cache and empties it. */
  readonly noCache?: boolean;
  /** Marks a login, whose token begins a session of its own. */
  readonly startsSession?: boolean;
}

/** Resolves with the parsed body, or null. Rejects with the response, or with the HTTP client's error without one. */
export type Fetch = (url: string, options?: RequestOptions) => Promise<unknown>;
