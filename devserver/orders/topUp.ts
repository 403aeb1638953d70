/*
 * Adds top-ups and rewards to an active line, for money or for stamps. `topUp` first refuses what
 * the line, the items, the birthday or the stamp balance don't allow. Its plan then takes the
 * stamps, adds the products and uses the voucher on completion, while a failure only leaves an
 * entry in the activity list.
 */
import { aboutLine, aboutOfferings, addActivity } from '../customer/history';
import { balanceOf, changeBalance } from '../customer/person';
import { defaultsOf } from '../data/offering';
import type { Customer } from '../records';
import { calendarDayOf, DAY } from '../time';
import { gatewayPaymentOf } from './gateway';
import { addedItems, Refusal, type Item } from './order';
import { billFor } from './prices';
import { putOnLine } from './products';
import { lineIn, type Rules } from './rules';
import { useVoucher } from './vouchers';

const isBirthdayReward = ({ name }: { name: string }) => name.includes('BZREWARD2GB');

const monthOf = (day: number) => new Date(day).getUTCMonth();

function checkBirthday({ individual: { birthdate }, product }: Customer) {
  // Only the month counts, so a customer born on 31 May can claim from the first day of May.
  if (birthdate === undefined || monthOf(birthdate) !== monthOf(calendarDayOf(Date.now())))
    throw new Refusal('NOT_CUSTOMER_BIRTHDAY');
  // 300 days bar a second claim in the same month but not one a year later: from 31 May to the
  // next 1 May there are at least 335 days.
  const wasClaimed = product.some(held => isBirthdayReward(held) && held.startDateTime > Date.now() - 300 * DAY);
  if (wasClaimed) throw new Refusal('REWARD_ALREADY_REDEEMED');
}

/** Counts the stamps that these items cost, by kind of stamp. */
function stampsSpentOn(items: Item[]) {
  const spent = new Map<string, number>();
  for (const [unit, count] of items.flatMap(({ offering }) => Object.entries(defaultsOf(offering)))) {
    // Costs stand as negative defaults, and the subtraction makes them positive: two items with -5
    // each give 0 + 5 + 5 = 10.
    if (unit.endsWith('_STAMPS_LOYALTY')) spent.set(unit, (spent.get(unit) ?? 0) - Number(count));
  }
  return [...spent];
}

export const topUp: Rules = given => {
  const { customer, order } = given;
  const line = lineIn(given, 'ACTIVE');
  if (line.characteristics.MODE === 'OFF') throw new Refusal('NOT_ACTIVE_SUBSCRIPTION');

  // A voucher or DIRECT_BANKING item only accompanies a purchase, so an order with nothing else is
  // refused as empty.
  const items = addedItems(order).filter(({ name }) => name !== 'PVOUCHER' && name !== 'DIRECT_BANKING');
  if (items.length === 0) throw new Refusal('ORDER_ITEM_MISSING');
  if (!items.every(item => item.category === 'TOPUP' || isBirthdayReward(item))) throw new Refusal('NOT_A_TOPUP');
  if (items.some(isBirthdayReward)) checkBirthday(customer);
  const stamps = stampsSpentOn(items);
  if (stamps.some(([unit, count]) => balanceOf(customer, unit) < count)) throw new Refusal('NOT_ENOUGH_STAMPS');
  const isReward = stamps.length > 0 || items.some(isBirthdayReward);
  const brought = gatewayPaymentOf(given);

  return {
    bill: billFor(given, 'paymentTopUpResultMsg'),
    stamps,
    complete() {
      if (brought?.outcome === 'paid') brought.creditWallet();
      // The counts are positive here, so they are negated to lower the balance.
      for (const [unit, count] of stamps) changeBalance(customer, unit, -count);
      for (const { name } of items) putOnLine(customer, line, name);
      useVoucher(given, line);
      return { activity: isReward ? 'REWARD_OK' : 'TOPUP_OK' };
    },
    fail: () =>
      addActivity(customer, 'TOPUP_KO', {
        ...aboutLine(customer, line),
        ...aboutOfferings(items.map(({ name }) => name)),
      }),
  };
};
