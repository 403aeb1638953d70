import type { OrderDraft, OrderOuid, ProductOffering } from '../../records';
import { NO_OWNER } from '../core/drafts';
import { DEFAULT_GROUP } from './catalog';
import type { BonusChoice, SimChoice, VoucherChoice } from './lineItems';
import { isSubscription, type OfferOrderRequest, type OfferRequest } from './offerOrders';
import type { ChosenOption, NumberChoice, ProductOwner, ProductPlace } from './orderTypes';
import { Purchases } from './purchases';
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

/** The two roads to a line: a SIM is ordered, and a SIM or an eSIM is activated. */
export class NewLines extends Purchases {
  static getSubscriptionOffering(catalog: FormattedCatalog): ProductOffering {
    return this.requireOffering(this.getSubscriptionProductName(), catalog.allSubscriptions);
  }

  /** Without a catalogue the order holds only the given offerings. An eSIM needs no delivery. */
  static buildNewSimOrder(request: SimOrderRequest): OrderDraft {
    const { formattedCatalog: catalog, customerOuid, billingAccountOuid, taxExemptions, bonuses, voucher } = request;
    if (!catalog) return this.createProductOrder({ ...request, category: 'SIGNUP' });

    const subscription = this.getSubscriptionOffering(catalog);
    const delivery = request.isEsim ? [] : [this.requireOffering(this.getSimDeliveryProductName(), catalog.allActs)];
    const offerings = [...(request.offerings ?? []), subscription, ...delivery];
    const order = this.createProductOrder({ ...request, category: 'SIGNUP', offerings });

    const targetProductOuid = (offerings.find(isSubscription) ?? subscription).ouid;
    const place = { customerOuid, billingAccountOuid, targetProductOuid };
    const { msisdnResourceOuid: resourceOuid = null, portIn } = request;
    if (resourceOuid || portIn) {
      this.addMsisdnToProductOrder(order, catalog, place, { resourceOuid, portIn, taxExemptions });
    }
    if (portIn) this.addPortabilityInToOrder(order, catalog, place, portIn);
    this.addBonusesToProductOrder(order, catalog, { ...place, ...NO_OWNER }, { bonuses });
    this.addVoucherToProductOrder(order, catalog, place, { voucher });
    return order;
  }

  /** With the subscription ouid 0 the order creates the line; otherwise it activates an ordered one. */
  static buildActivateSimOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    activation: Activation & Readonly<{ subscriptionOuid: OrderOuid }>,
  ): OrderDraft {
    const { customerOuid, billingAccountOuid, subscriptionOuid, options, taxExemptions } = activation;
    if (subscriptionOuid === 0) return this.buildCreateSubscriptionAndActivateOrder(order, catalog, activation);

    const place = { customerOuid, billingAccountOuid, targetProductOuid: subscriptionOuid };
    this.addActivationItems(order, catalog, place, activation);
    this.buildChangePlanOrder(order, catalog, place, { options, taxExemptions });
    this.addVoucherToProductOrder(order, catalog, place, activation);
    return order;
  }

  static buildCreateSubscriptionAndActivateOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    activation: Activation,
  ): OrderDraft {
    const { customerOuid, billingAccountOuid, taxExemptions, agreementSpecifications } = activation;
    const subscription = this.getSubscriptionOffering(catalog);
    const options = activation.options.map(({ name, type = DEFAULT_GROUP }) =>
      this.requireOffering(name, catalog.allOptions[type]),
    );
    const plan = this.requireOffering(this.getPlanProductName(), catalog.allPlans);

    const ofNewAccount = { customerOuid, billingAccountOuid: 0, taxExemptions } as const;
    const offerings = [subscription, ...options];
    this.addOfferToProductOrder(order, { ...ofNewAccount, offerings, agreementSpecifications });
    this.addOfferingToOrder(order, { ...ofNewAccount, offering: plan, targetProductOuid: subscription.ouid });

    const place = { customerOuid, billingAccountOuid, targetProductOuid: subscription.ouid };
    this.addActivationItems(order, catalog, place, activation);
    this.addVoucherToProductOrder(order, catalog, place, activation);
    return order;
  }

  /** The SIM, the number with its porting, and the bonuses. */
  static addActivationItems(
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace & Readonly<{ targetProductOuid: OrderOuid }>,
    activation: Activation,
  ): void {
    const { msisdnResourceOuid, portIn, taxExemptions } = activation;
    this.addSimAndMsisdnOrders(order, catalog, place, activation);
    if (portIn && !msisdnResourceOuid) this.addMsisdnToProductOrder(order, catalog, place, { portIn, taxExemptions });
    if (portIn) this.addPortabilityInToOrder(order, catalog, place, portIn);
    this.addBonusesToProductOrder(order, catalog, place, activation);
  }
}
