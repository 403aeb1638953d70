export interface UiEvent {
  name: string;
  title?: string;
  startDateTime: number;
  endDateTime: number;
}

/** Brings about what a customer can't, through the local platform's routes under `/__control`. */
export function controlClient(origin: string) {
  async function ask<Answer = void>(method: string, path: string, body?: object): Promise<Answer> {
    const response = await fetch(`${origin}/__control${path}`, {
      method,
      ...(body && { headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) }),
    });
    if (!response.ok) throw new Error(`${method} /__control${path}: ${response.status} ${await response.text()}`);
    return response.json();
  }

  return {
    reset: () => ask('POST', '/reset'),
    setMinimumVersion: (minimum: string) => ask('PUT', '/version', { minimum }),
    setConfig: (config: { events?: UiEvent[]; appsFlyerActivated?: boolean }) => ask('PUT', '/config', config),
  };
}

export type Control = ReturnType<typeof controlClient>;
