// The life of a signed-in customer's order: judged, accepted, left to run, judged again, carried out and paid.
import { aboutLine, aboutOfferings, aboutPayment, addActivity } from '../customer/history';
import { linesOf } from '../customer/lines';
import { offeringNamed, retiredOfferings } from '../data/catalogue';
import { outcomes } from '../data/outcomes';
import type { Customer, Line, ProductOrder } from '../records';
import { act } from './acts';
import { changePlan } from './changePlan';
import { changeIndividual } from './individual';
import { takePrepared, type Answer, type PreparedOrder } from './journal';
import { resume, suspend, switchMode, terminate } from './lineStatus';
import { addedItems, echoOf, existing, itemNamed, Refusal, type Order } from './order';
import { hold, pay, sourceFor, type Source } from './paying';
import { changePaymentMean, ownMean } from './paymentMeans';
import { checkPrices } from './prices';
import type { Case, Plan, Rules } from './rules';
import { signUp } from './signUp';
import { swapSim } from './sims';
import { topUp } from './topUp';
import { redeemVoucher } from './vouchers';

const rulesByCategory = new Map<string, Rules>(
  Object.entries({
    TOPUP: topUp,
    CHANGEPLAN: changePlan,
    SWITCH_MODE: switchMode,
    ACT: act,
    PAYMENT_MEAN: changePaymentMean,
    SUSPENSION: suspend,
    REACTIVATION: resume,
    TERMINATION: terminate,
    CHANGE_RESOURCE: swapSim,
    SIGNUP: signUp,
    INDIVIDUAL: changeIndividual,
    VOUCHER: redeemVoucher,
  }),
);

const SLOW_ORDER_DELAY = 15_000;

/** In an order that creates its line, the items name the subscription's offering as their parent. */
const NEW_LINE = offeringNamed('SPELVAR').ouid;

type Ending = 'COMPLETED' | 'FAILED';

/** By uuid: the function that ends a running order. */
export const runningOrders = () => new Map<string, (ending: Ending) => void>();

/** The uuids of the orders whose state the platform fails to return. */
export const unreadableOrders = () => new Set<string>();

type Submission = Omit<Case, 'line'>;

/**
 * Returns the line that an order names. Only the token decides whose records an order may change, so a line, a billing
 * account or a payment means of another customer is refused.
 */
function ownLine(customer: Customer, order: Order): Line | undefined {
  const named = new Set(order.items.map(({ lineOuid }) => lineOuid).filter(ouid => ouid && ouid !== NEW_LINE));
  const line = linesOf(customer).find(({ ouid }) => named.has(ouid));
  if (named.size > (line ? 1 : 0)) throw new Refusal('SUBSCRIPTION_NOT_FOUND');

  const link = itemNamed(order, 'LINKPAYMENTMEAN')?.characteristics;
  const accounts = [
    ...order.items.map(item => item.billingAccountOuid),
    ...(link?.BILLING_ACCOUNT_OUIDS?.match(/\d+/g) ?? []),
  ];
  if (accounts.some(account => existing(account) && !customer.billingAccount.some(({ ouid }) => ouid === account))) {
    throw new Refusal('BILLING_ACCOUNT_NOT_FOUND');
  }
  const linkedMean = existing(link?.PAYMENT_MEAN_OUID);
  if (linkedMean) ownMean(customer, linkedMean);
  return line;
}

function judge(submission: Submission) {
  const { customer, order } = submission;
  const rules = rulesByCategory.get(order.category);
  if (!rules) throw new Refusal('CATEGORY_NOT_SUPPORTED');
  if (order.unknownItems.length > 0) throw new Refusal('OFFERING_NOT_FOUND');
  if (order.items.length === 0) throw new Refusal('NO_ORDER_ITEMS');
  if (addedItems(order).some(({ offering }) => retiredOfferings.includes(offering))) throw new Refusal('EXPIRED_OFFER');
  const given = { ...submission, line: ownLine(customer, order) };
  return { given, plan: rules(given) };
}

/**
 * Judges an order and carries it out. Throws a `Refusal` only before it has changed anything. Returns the line that the
 * order was about.
 */
export function carryOut(submission: Submission, decided?: Source): Line | undefined {
  const { given, plan } = judge(submission);
  const { customer, order } = given;
  const due = plan.bill && { bill: plan.bill, source: sourceFor(given, plan.bill, decided) };

  const { line = given.line, activity, parameters } = plan.complete();
  const payment = due && pay(given, { ...due, line });
  if (activity) {
    const ordered = aboutOfferings(addedItems(order).map(({ name }) => name));
    addActivity(customer, activity, {
      ...aboutPayment(payment),
      ...aboutLine(customer, line),
      ...ordered,
      ...parameters,
    });
  }
  return line;
}

interface Accepted {
  stored: ProductOrder;
  plan: Plan;
  source?: Source;
  giveBack: () => void;
}

function finish(submission: Submission, { stored, plan, source, giveBack }: Accepted, ending: Ending) {
  giveBack();
  try {
    if (ending === 'FAILED') throw new Refusal();
    const line = carryOut(submission, source);
    // The app reads here which line a sign-up has created.
    for (const { echo, lineOuid } of submission.order.items) {
      if (line && (lineOuid || submission.order.category === 'SIGNUP')) {
        echo.product.productRelationships = [{ type: 'PARENT', targetProductOuid: line.ouid }];
      }
    }
    stored.state = 'COMPLETED';
  } catch (error) {
    if (!(error instanceof Refusal)) console.error(`Order ${stored.uuid} broke down: ${String(error)}`);
    stored.state = 'FAILED';
    plan.fail?.();
  }
}

/** How and when an accepted order ends: as a test has asked, as its line's fixed outcome says, or as usual. */
function courseOf({ world, line }: Case, plan: Plan, prepared: PreparedOrder | undefined) {
  const outcome = outcomes.line.get(line?.ouid);
  const isDoomed = outcome === 'FAILED' || plan.course === 'failing';
  const usualEnd = plan.course === 'pending' ? 'IN_PROGRESS' : isDoomed ? 'FAILED' : 'COMPLETED';
  const usualDelay = outcome === 'SLOW' ? SLOW_ORDER_DELAY : world.orderDelay;
  return {
    state: prepared?.state ?? usualEnd,
    after: prepared?.after ?? (plan.course === 'atOnce' ? undefined : usualDelay),
  };
}

export function submit(submission: Submission): Partial<Answer> {
  const { world, customer, order, uuid } = submission;
  const prepared = takePrepared(world, order, { runs: !order.held });
  const { given, plan } = judge(submission);
  checkPrices(given);
  const outcome = outcomes.line.get(given.line?.ouid);
  if (outcome === 'REFUSED') throw new Refusal('NO_ACTIVE_NETWORK_ENTITY');
  // A held order only tries out a code, before the customer chooses how to pay.
  if (order.held) return { productOrder: echoOf(order) };
  const source = plan.bill && sourceFor(given, plan.bill);

  const stored: ProductOrder = {
    ...echoOf(order),
    uuid,
    customerOuid: customer.customerConnected.ouid,
    state: 'IN_PROGRESS',
  };
  customer.productOrder.push(stored);
  const accepted = { stored, plan, source, giveBack: hold(given, plan, source) };
  plan.accept?.();
  if (outcome === 'UNREADABLE') world.own(unreadableOrders).add(uuid);

  const running = world.own(runningOrders);
  const end = (ending: Ending) => running.delete(uuid) && finish(submission, accepted, ending);
  running.set(uuid, end);
  const { state, after } = courseOf(given, plan, prepared);
  if (state !== 'IN_PROGRESS') {
    if (after === undefined) end(state);
    else void world.wait(after).then(isStillThere => isStillThere && end(state));
  }
  return { ...plan.details, productOrder: stored };
}
