import { addActivity } from '../customer/history';
import { registeredMean, registerMean } from '../customer/person';
import { outcomes } from '../data/outcomes';
import type { Customer, PaymentMean } from '../records';
import { isInForce } from '../time';
import { existing, itemNamed, Refusal, requireField, requireItem } from './order';
import type { Case, Rules } from './rules';

const usedNonces = () => new Set<string>();

const kinds = new Map<string, 'card' | 'paypal'>([
  ['sample-card', 'card'],
  ['sample-card-declined', 'card'],
  ['sample-paypal', 'paypal'],
]);

export function ownMean(customer: Customer, ouid: string): PaymentMean {
  const mean = customer.customerConnected.paymentMeans.find(candidate => candidate.ouid === ouid);
  if (!mean) throw new Refusal('PAYMENT_MEAN_NOT_FOUND');
  return mean;
}

// Sets the end a millisecond back, so that a read in this same millisecond finds the payment means ended.
const end = (mean: PaymentMean | undefined) => mean && (mean.endDateTime = Date.now() - 1);

/** The new card or PayPal account that an order brings, if any. It replaces the registered one. */
export function newMeanOf({ world, customer, order }: Case) {
  const item = itemNamed(order, 'BRAINTREEPAYMENTMEAN');
  if (!item) return undefined;
  const replaced = existing(item.characteristics.OLD_PAYMENT_MEAN_OUID);
  if (replaced) ownMean(customer, replaced);

  // A nonce works once, so the card form appends "." and a random text. The part before it decides the outcome.
  const nonce = requireField(item, 'braintreeNonce');
  const [head = ''] = nonce.split('.');
  const kind = kinds.get(head);
  const outcome = outcomes.cardNonce.get(head);
  if (!kind || outcome === 'REFUSED' || world.own(usedNonces).has(nonce)) throw new Refusal('PAYMENT_MEAN_REFUSED');

  return {
    isDeclined: outcome === 'FAILED',
    register() {
      world.own(usedNonces).add(nonce);
      end(registeredMean(customer));
      const mean = registerMean(customer, { ouid: world.nextId(), kind, at: Date.now() });
      addActivity(customer, 'PAYMENT_MEAN_REGISTRATION', {
        paymentMean: { ...mean },
        paymentMeanOrigin: `${mean.type}_${mean.characteristics.type}`,
      });
    },
  };
}

export const changePaymentMean: Rules = given => {
  const brought = newMeanOf(given);
  if (brought) {
    return {
      course: brought.isDeclined ? 'failing' : undefined,
      complete() {
        brought.register();
        return {};
      },
    };
  }

  const item = requireItem(given.order, 'UPDATE_PAYMENT_MEAN');
  const mean = ownMean(given.customer, requireField(item, 'ouid'));
  if (item.action !== 'DELETE' || mean.type !== 'BRAINTREE' || !isInForce(mean))
    throw new Refusal('PAYMENT_MEAN_NOT_REMOVABLE');
  return {
    course: 'atOnce',
    complete() {
      end(mean);
      return {};
    },
  };
};
