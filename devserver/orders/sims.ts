/*
 * Decides which SIMs and eSIMs can be used, and puts them on lines. Checking and changing are two
 * steps: `checkSim` refuses at once, but the function it returns changes the records only when the
 * order completes. `swapSim` uses the pair for a line that already runs.
 */
import { setSim } from '../customer/lines';
import type { Customer, Line } from '../records';
import type { World } from '../world';
import { Refusal, requireItem, type Item } from './order';
import { lineIn, type Rules } from './rules';

const PROFILE_SERVER = 'smdp.example.com';

/**
 * Compares serials of any kind of resource, so it serves for phone numbers as well as for SIMs.
 */
export const isOnALine = (world: World, serial: string) =>
  world.customers.some(({ resource }) => resource.some(held => held.resourceSerialNumber === serial));

/** Checks the SIM or eSIM that an item names, and returns the function that puts it on a line. */
export function checkSim(world: World, { name, serial = '' }: Item): (customer: Customer, line: Line) => void {
  const esim = world.esims.free.find(({ resourceSerialNumber }) => resourceSerialNumber === serial);
  if (name === 'RZESIM') {
    if (!esim) throw new Refusal('ESIM_NOT_AVAILABLE');
    // The eSIM is taken and its code mailed only here, so an order that is refused or fails uses
    // up no eSIM.
    return (customer, line) => {
      setSim(customer, line, world.esims.take(esim));
      const code = `LPA:1$${PROFILE_SERVER}$${String(esim.characteristics?.MatchingId)}`;
      world.sendMail({ to: customer.email, kind: 'eSim', code });
    };
  }
  if (!/^8960\d{14}$/.test(serial)) throw new Refusal('SIM_NOT_FOUND');
  // A serial that belongs to a free eSIM can't be passed off as a plain SIM.
  if (esim || isOnALine(world, serial)) throw new Refusal('SIM_NOT_AVAILABLE');
  return (customer, line) => setSim(customer, line, serial);
}

export const simTypeOf = ({ name }: Item) => ({ typeSIM: name === 'RZESIM' ? 'eSIM' : 'SIM' });

/** Swapping a SIM costs nothing, not even for an eSIM. */
export const swapSim: Rules = given => {
  const line = lineIn(given, 'ACTIVE', 'SUSPENDED');
  requireItem(given.order, 'AZSIMSWAP');
  const sim = requireItem(given.order, 'RZSIM', 'RZESIM');
  const putSim = checkSim(given.world, sim);
  return {
    complete() {
      putSim(given.customer, line);
      return { activity: sim.name === 'RZESIM' ? 'ESIM_SWAP_OK' : 'SIM_SWAP_OK', parameters: simTypeOf(sim) };
    },
  };
};
