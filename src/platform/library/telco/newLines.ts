// The two ways to a new line: ordering a SIM, and activating a SIM or eSIM.

import type { OrderDraft, OrderOuid, ProductOffering } from '../../records';
import { addOfferingToOrder } from '../core/drafts';
import { requireOffering } from '../core/orders';
import { DEFAULT_GROUP, NO_OWNER } from '../names';
import {
  addBonusesToProductOrder,
  addMsisdnToProductOrder,
  addPortabilityInToOrder,
  addSimAndMsisdnOrders,
  type BonusChoice,
  type SimChoice,
} from './lineItems';
import {
  addOfferToProductOrder,
  createProductOrder,
  isSubscription,
  type OfferOrderRequest,
  type OfferRequest,
} from './offerOrders';
import type { ChosenOption, NumberChoice, ProductOwner, ProductPlace, VoucherChoice } from './orderTypes';
import { getSubscriptionProductName } from './productNames';
import { buildChangePlanOrder } from './purchases';
import type { ProductNames, VoucherItems } from './replaceable';
import type { FormattedCatalog } from './types';

type SimOrderRequest = Omit<OfferOrderRequest, 'category' | 'characteristics'> &
  NumberChoice &
  VoucherChoice &
  Pick<BonusChoice, 'bonuses'> &
  Readonly<{ formattedCatalog?: FormattedCatalog | null; isEsim?: boolean }>;

type Activation = ProductOwner &
  Pick<OfferRequest, 'agreementSpecifications'> &
  SimChoice &
  NumberChoice &
  BonusChoice &
  VoucherChoice &
  Readonly<{ options: readonly ChosenOption[] }>;

export function getSubscriptionOffering(catalog: FormattedCatalog): ProductOffering {
  return requireOffering(getSubscriptionProductName(), catalog.allSubscriptions);
}

/** Without a catalogue, the order has only the given offerings. An eSIM needs no delivery. */
export function buildNewSimOrder(this: ProductNames & VoucherItems, request: SimOrderRequest): OrderDraft {
  const { formattedCatalog: catalog, customerOuid, billingAccountOuid, taxExemptions, bonuses, voucher } = request;
  if (!catalog) return createProductOrder({ ...request, category: 'SIGNUP' });

  const subscription = getSubscriptionOffering(catalog);
  const delivery = request.isEsim ? [] : [requireOffering(this.getSimDeliveryProductName(), catalog.allActs)];
  const offerings = [...(request.offerings ?? []), subscription, ...delivery];
  const order = createProductOrder({ ...request, category: 'SIGNUP', offerings });

  const targetProductOuid = (offerings.find(isSubscription) ?? subscription).ouid;
  const place = { customerOuid, billingAccountOuid, targetProductOuid };
  const { msisdnResourceOuid: resourceOuid = null, portIn } = request;
  if (resourceOuid || portIn) {
    addMsisdnToProductOrder(order, catalog, place, { resourceOuid, portIn, taxExemptions });
  }
  if (portIn) addPortabilityInToOrder(order, catalog, place, portIn);
  addBonusesToProductOrder(order, catalog, { ...place, ...NO_OWNER }, { bonuses });
  this.addVoucherToProductOrder(order, catalog, place, { voucher });
  return order;
}

/**
 * If `subscriptionOuid` is 0, the order creates the line. Otherwise it activates that line, which was ordered before.
 */
export function buildActivateSimOrder(
  this: ProductNames & VoucherItems,
  order: OrderDraft,
  catalog: FormattedCatalog,
  activation: Activation & Readonly<{ subscriptionOuid: OrderOuid }>,
): OrderDraft {
  const { customerOuid, billingAccountOuid, subscriptionOuid, options, taxExemptions } = activation;
  if (subscriptionOuid === 0) return buildCreateSubscriptionAndActivateOrder.call(this, order, catalog, activation);

  const place = { customerOuid, billingAccountOuid, targetProductOuid: subscriptionOuid };
  addActivationItems.call(this, order, catalog, place, activation);
  buildChangePlanOrder.call(this, order, catalog, place, { options, taxExemptions });
  this.addVoucherToProductOrder(order, catalog, place, activation);
  return order;
}

export function buildCreateSubscriptionAndActivateOrder(
  this: ProductNames & VoucherItems,
  order: OrderDraft,
  catalog: FormattedCatalog,
  activation: Activation,
): OrderDraft {
  const { customerOuid, billingAccountOuid, taxExemptions, agreementSpecifications } = activation;
  const subscription = getSubscriptionOffering(catalog);
  const options = activation.options.map(({ name, type = DEFAULT_GROUP }) =>
    requireOffering(name, catalog.allOptions[type]),
  );
  const plan = requireOffering(this.getPlanProductName(), catalog.allPlans);

  const ofNewAccount = { customerOuid, billingAccountOuid: 0, taxExemptions } as const;
  const offerings = [subscription, ...options];
  addOfferToProductOrder(order, { ...ofNewAccount, offerings, agreementSpecifications });
  addOfferingToOrder(order, { ...ofNewAccount, offering: plan, targetProductOuid: subscription.ouid });

  const place = { customerOuid, billingAccountOuid, targetProductOuid: subscription.ouid };
  addActivationItems.call(this, order, catalog, place, activation);
  this.addVoucherToProductOrder(order, catalog, place, activation);
  return order;
}

/** Adds the SIM, the number with its porting, and the bonuses. */
function addActivationItems(
  this: ProductNames,
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace & Readonly<{ targetProductOuid: OrderOuid }>,
  activation: Activation,
): void {
  const { msisdnResourceOuid, portIn, taxExemptions } = activation;
  addSimAndMsisdnOrders.call(this, order, catalog, place, activation);
  if (portIn && !msisdnResourceOuid) addMsisdnToProductOrder(order, catalog, place, { portIn, taxExemptions });
  if (portIn) addPortabilityInToOrder(order, catalog, place, portIn);
  addBonusesToProductOrder(order, catalog, place, activation);
}
