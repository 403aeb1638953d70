import { newResource } from './customer/lines';
import type { Resource } from './records';

function nthNumber(index: number) {
  // Every tenth number has eleven digits.
  const head = index % 10 === 9 ? 115_000 : 12_888;
  return newResource(String(61001 + index), 'STANDARD_MSISDN', `0${head * 10_000 + 1000 + index * 7}`);
}

function nthEsim(index: number): Resource {
  const serial = `8960${String(9001 + index).padStart(14, '0')}`;
  const characteristics = { ICCID: serial, MatchingId: `SAMPLE-${index + 1}` };
  return { ...newResource(String(62001 + index), 'eSIM', serial), characteristics };
}

/** The free numbers, or the free eSIMs. When `take` leaves fewer than the minimum, the pool makes new ones. */
class Pool {
  free: Resource[];
  private made: number;

  constructor(
    private readonly make: (index: number) => Resource,
    private readonly size: { first: number; minimum: number },
  ) {
    this.free = Array.from({ length: size.first }, (_, index) => make(index));
    this.made = size.first;
  }

  take(resource: Resource) {
    this.free = this.free.filter(other => other !== resource);
    while (this.free.length < this.size.minimum) this.free.push(this.make(this.made++));
    return resource;
  }
}

export const numberPool = () => new Pool(nthNumber, { first: 40, minimum: 30 });
export const esimPool = () => new Pool(nthEsim, { first: 2, minimum: 2 });
