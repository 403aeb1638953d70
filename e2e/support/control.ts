import type { Ticket } from '../../devserver/data/tickets';
import type { PreparedAnswer, ReceivedRequest } from '../../devserver/http/traffic';
import type { GatewayPayment, gatewayResult } from '../../devserver/orders/gateway';
import type { IdentityOutcome } from '../../devserver/orders/identity';
import type { journalWithStates, PreparedOrder } from '../../devserver/orders/journal';
import type { Customer } from '../../devserver/records';
import type { Mail } from '../../devserver/world';

export interface UiEvent {
  name: string;
  title?: string;
  startDateTime: number;
  endDateTime: number;
}

/** Controls the local platform through its routes under `/__control`, for what a customer can't bring about. */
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
    /** Newest first. */
    mails: (to = '') => ask<Mail[]>('GET', `/mails?to=${encodeURIComponent(to)}`),
    /**
     * Prepares the answer to the next requests whose path contains `path`: an error, a late answer, or none at all. If
     * the answer is replaced or lost, the platform carries the request out only with `delivered`. A browser sends a
     * request whose connection is cut again by itself, so a page loses its answer only with `loseNext`.
     */
    answer: (answer: Partial<PreparedAnswer> & { path: string }) => ask('POST', '/answers', answer),
    /** Oldest first. */
    requests: (path = '') => ask<ReceivedRequest[]>('GET', `/requests?path=${encodeURIComponent(path)}`),
    /**
     * Refuses the next order with `codes`, or lets it fail, stay in progress, or end `after` this many milliseconds.
     */
    nextOrder: (outcome: Partial<PreparedOrder>) => ask('POST', '/orders', outcome),
    endOrder: (uuid: string, state: 'COMPLETED' | 'FAILED') => ask('POST', `/orders/${uuid}`, { state }),
    /** Newest first. */
    orders: () => ask<ReturnType<typeof journalWithStates>>('GET', '/orders'),
    nextIdentityCheck: (outcome: IdentityOutcome) => ask('POST', '/identity', outcome),
    gatewayResult: (payment: GatewayPayment) => ask<ReturnType<typeof gatewayResult>>('POST', '/gateway', payment),
    /** Oldest first, with the sample tickets. */
    tickets: () => ask<Ticket[]>('GET', '/tickets'),
    moveDelivery: (deliveryId: string, status: string) => ask('POST', `/deliveries/${deliveryId}`, { status }),
    revokeTokens: (email?: string) => ask('POST', '/tokens/revoke', { email }),
    customer: (email: string) => ask<Omit<Customer, 'password'>>('GET', `/customers/${email}`),
    changeCustomer: (email: string, changes: Partial<Customer>) => ask('PATCH', `/customers/${email}`, changes),
    setMinimumVersion: (minimum: string) => ask('PUT', '/version', { minimum }),
    setConfig: (config: { events?: UiEvent[]; appsFlyerActivated?: boolean }) => ask('PUT', '/config', config),
  };
}

export type Control = ReturnType<typeof controlClient>;
