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

/** The whole state of one server. Keep no state in a module: two servers in one process would share it. */
export class World {
  /** The server's own address. Every address in the data begins with it. */
  origin = '';
  customers: Customer[] = [];
  private parts = new Map<() => unknown, unknown>();
  private life = new AbortController();

  constructor(readonly orderDelay: number) {}

  /** Restores the state of the start, with dates counted from now. */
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

  /**
   * Returns the state that `make` creates. It is created at the first call, and anew after a reset. Each service keeps
   * its state this way.
   */
  own<State>(make: () => State): State {
    if (!this.parts.has(make)) this.parts.set(make, make());
    // Safe, because only the line above writes under this key.
    return this.parts.get(make) as State;
  }

  /** Resolves with true after this time, or with false as soon as the world is reset or ends. */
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

  /** Returns an identifier that no record has yet. */
  nextId() {
    return String(this.own(firstIds).next++);
  }

  customerByEmail(email: string) {
    return this.customers.find(customer => sameAddress(customer.email, email));
  }
}

const noMails = (): Mail[] => [];
const firstIds = () => ({ next: 5_100_001 });
