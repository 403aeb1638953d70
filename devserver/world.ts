import { randomBytes } from 'node:crypto';
import { setMaxListeners } from 'node:events';
import { setTimeout as sleep } from 'node:timers/promises';

import { sampleCustomers } from './data/customers';
import { esimPool, numberPool } from './pool';
import type { Customer } from './records';

export interface Mail {
  to: string;
  kind: 'code' | 'reset' | 'statement' | 'eSim';
  code?: string;
  link?: string;
  at: number;
}

export const randomText = () => randomBytes(24).toString('base64url');

export const sameAddress = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** All that one server knows. No module holds state of its own, so two servers in one process never meet. */
export class World {
  /** The server's own address, with which every address inside the data begins. */
  origin = '';
  customers: Customer[] = [];
  private parts = new Map<() => unknown, unknown>();
  private life = new AbortController();

  constructor(readonly orderDelay: number) {}

  /** Everything as at the start, with the dates worked out anew. */
  reset(origin = this.origin) {
    this.end();
    this.life = new AbortController();
    setMaxListeners(0, this.life.signal);
    this.origin = origin;
    this.customers = sampleCustomers(origin);
    this.parts = new Map();
  }

  end() {
    this.life.abort();
  }

  /** The state that `make` makes: made at its first use, and again after a reset. A service keeps its own so. */
  own<State>(make: () => State): State {
    if (!this.parts.has(make)) this.parts.set(make, make());
    // Only the line above writes under this key.
    return this.parts.get(make) as State;
  }

  /** Resolves with false, and early, when the world is reset or ends meanwhile. */
  wait(milliseconds: number): Promise<boolean> {
    return sleep(milliseconds, true, { signal: this.life.signal }).catch(() => false);
  }

  get numbers() {
    return this.own(numberPool);
  }

  get esims() {
    return this.own(esimPool);
  }

  /** Newest first. */
  get mails() {
    return this.own(noMails);
  }

  sendMail(mail: Omit<Mail, 'at'>) {
    this.mails.unshift({ ...mail, at: Date.now() });
  }

  /** A number that this world hasn't given before, beyond those of the sample records. */
  nextId() {
    return String(this.own(firstIds).next++);
  }

  customerByEmail(email: string) {
    return this.customers.find(customer => sameAddress(customer.email, email));
  }
}

const noMails = (): Mail[] => [];
const firstIds = () => ({ next: 5_100_001 });
