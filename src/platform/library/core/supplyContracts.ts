// Changes a contract for the supply of electricity.

import type {
  AgreementSpecification,
  Characteristics,
  OrderDraft,
  OrderOuid,
  Ouid,
  Product,
  ProductDraft,
  ProductOffering,
} from '../../records';
import { daysToMillis } from '../dates';
import { NO_OWNER } from '../names';
import { required } from '../required';
import { setProductCharacteristicsByName } from './characteristics';
import { instanciateAgreements } from './contracts';
import { addOfferingToOrder } from './drafts';
import { formatOffersProductOffering } from './offers';
import { addProductToOrder, copyProduct, initProductOrder, instanciateProduct, requireOffering } from './orders';
import type { OfferGroup } from './types';

type OfferRequest = Readonly<{
  offerings: readonly ProductOffering[];
  customerOuid: OrderOuid;
  billingAccountOuid: OrderOuid;
  resourceOuid?: Ouid | null;
  parentProductOuid?: OrderOuid | null;
  agreementSpecifications?: readonly AgreementSpecification[] | null;
}>;

type ContractChange = Omit<OfferRequest, 'resourceOuid' | 'agreementSpecifications'> &
  Readonly<{
    currentProducts: readonly Product[];
    /** The characteristics of the present supply. */
    contract: Characteristics;
    offer?: OfferGroup | null;
    /** The characteristics to set, by the name of the offering. */
    selectedOptions: Readonly<Record<string, Characteristics>>;
    startDateTime: number;
    express: boolean;
    removeUnselectedOptions?: boolean;
  }>;

type Named = Readonly<{ name: string }>;

/**
 * These are fragments that may stand anywhere in a product name. They decide which products belong
 * together when a contract changes.
 */
const PLAN = 'ELECTRICITE_PLAN_';
const DISCOUNT = 'ELECTRICITE_DISCOUNT_';
const OPTION = 'ELECTRICITE_OPTION_';
const FIXED_PART = '_PART_FIXE_';
const VARIABLE_PART = '_PART_VARIABLE_';

/** Returns each product once for each pattern that its name contains. */
const matching = <Item extends Named>(products: readonly Item[], patterns: readonly string[]) =>
  products.flatMap(product => patterns.filter(pattern => product.name.includes(pattern)).map(() => product));

/**
 * Compares by name, because a new draft and a current product of the same option share only that.
 * The order builder uses it in both directions: for options to add and for options to end.
 */
const optionsOnlyIn = <Item extends Named>(products: readonly Item[], others: readonly Named[]) =>
  matching(products, [OPTION]).filter(({ name }) => !others.some(other => other.name === name));

/** Returns the patterns in the names of the products that are replaced. */
function replacedPatterns(current: readonly Named[], wanted: readonly Named[]): string[] {
  // The customer must already hold a product for the pattern. If the selection contains none,
  // nothing changes for it.
  const changes = (pattern: string) => {
    const held = required(matching(current, [pattern])[0], `Current ${pattern} product`);
    const [next] = matching(wanted, [pattern]);
    return next !== undefined && next.name !== held.name;
  };
  // Both patterns are checked before either result is used, so a current plan and a current fixed
  // part are needed in every case.
  const [planChanges, fixedPartChanges] = [PLAN, FIXED_PART].map(changes);
  // A new plan replaces its parts and discounts as well. A new fixed part alone also replaces the
  // variable part, but keeps the plan and the discounts. If neither changes, the empty list makes
  // both replacement loops of the order builder do nothing.
  if (planChanges) return [FIXED_PART, VARIABLE_PART, PLAN, DISCOUNT];
  return fixedPartChanges ? [FIXED_PART, VARIABLE_PART] : [];
}

function networkSettingsOf({ express, selectedOptions }: ContractChange): Characteristics {
  // Merges the values of the selected fixed parts into one record. If two of them set the same
  // key, the later one wins.
  return Object.entries(selectedOptions)
    .filter(([name]) => name.includes(FIXED_PART))
    .reduce<Characteristics>((settings, [, values]) => ({ ...settings, ...values }), {
      demandeExpress: String(express),
    });
}

/**
 * A setting that is missing or empty never counts as a change, and `demandeExpress` alone doesn't
 * either. The power is compared as a whole number, so '9' and '9.0' are equal, while '9' against
 * '6' is a change. If the contract has no readable power, any wanted number is a change, because
 * nothing equals NaN.
 */
function changesNetwork(settings: Characteristics, contract: Characteristics): boolean {
  const { puissanceMaximumSouscrite: power, formuleTarifaireAcheminementCode: tariff, calendrierFrnCode } = settings;
  return (
    (!!power && parseInt(power, 10) !== parseInt(contract['puissanceSouscrite.BASE'] ?? '', 10)) ||
    (!!tariff && tariff !== contract.optionTarifaireTurpe) ||
    (!!calendrierFrnCode && calendrierFrnCode !== contract.calendrierFournisseur)
  );
}

function deferredDates({ characteristics }: ProductDraft, start: number) {
  const { DEFERRED_PERIOD_NUMBER: daysToStart, DEFERRED_END_PERIOD_NUMBER: lastDay } = characteristics;
  // Both offsets count from `start`, and the last day is included. With 2 and 5, the product
  // starts two days after `start` and ends one millisecond before six days after it. Without an
  // end number it stays open.
  return {
    startDateTime: start + daysToMillis(Number(daysToStart || 0)),
    endDateTime: lastDay ? start + daysToMillis(Number(lastDay) + 1) - 1 : undefined,
  };
}

export function instantiateFUTOfferWithProductOfferings(request: OfferRequest): ProductDraft[] {
  const { offerings, customerOuid, billingAccountOuid, resourceOuid, parentProductOuid } = request;
  return offerings.map(offering => {
    // The product of the parent offering itself gets no parent here, otherwise it would point to
    // itself.
    const targetProductOuid = offering.ouid === parentProductOuid ? null : parentProductOuid;
    const place = { customerOuid, billingAccountOuid, resourceOuid, targetProductOuid };
    const product = instanciateProduct({ ...place, offering });
    // Only a product in the SUBSCRIPTION category receives the agreements.
    if (offering.category.name === 'SUBSCRIPTION' && request.agreementSpecifications) {
      product.agreements = instanciateAgreements(request.agreementSpecifications, offerings);
    }
    return product;
  });
}

export function instantiateFUTOffer(
  request: OfferRequest & Readonly<{ offer: OfferGroup; selectedOptionNames: readonly string[] }>,
): ProductDraft[] {
  const { offerings, offer, selectedOptionNames } = request;
  const isOption = (offering: ProductOffering) => offering.category.name === 'OPTION';
  // Everything in the offer that isn't an option is kept. An option stays only if its name was
  // selected.
  const taken = offer.productOfferings.filter(entry => !isOption(entry) || selectedOptionNames.includes(entry.name));
  // A selected option may need offerings that the offer doesn't list, so those related to it by
  // DEPENDENCY or PARENT are added.
  const needed = taken
    .filter(isOption)
    .flatMap(({ name }) => formatOffersProductOffering(offerings, name, ['DEPENDENCY', 'PARENT']))
    .flatMap(group => group.productOfferings);
  // An offering can be both taken and needed, or needed by two options. The map keeps one entry
  // for each ouid, at the place where it first appeared.
  const byOuid = new Map([...taken, ...needed].map(offering => [offering.ouid, offering]));
  return instantiateFUTOfferWithProductOfferings({ ...request, offerings: [...byOuid.values()] });
}

/** Returns the products of the offer and of the selected options, with the selected characteristics. */
function instantiateFUTSelection({ offerings, offer, selectedOptions, parentProductOuid }: ContractChange) {
  const selectedOptionNames = Object.keys(selectedOptions);
  const products = offer
    ? instantiateFUTOffer({ ...NO_OWNER, offerings, parentProductOuid, offer, selectedOptionNames })
    : [];
  for (const [name, values] of Object.entries(selectedOptions)) {
    // An option that the offer didn't yield, or any option when there is no offer, is made
    // straight from the catalogue by its name. It joins the list before its characteristics are
    // set, so the result contains it.
    let product = products.find(candidate => candidate.name === name);
    if (!product) {
      const offering = requireOffering(name, offerings);
      product = instanciateProduct({ ...NO_OWNER, offering, targetProductOuid: parentProductOuid });
      products.push(product);
    }
    setProductCharacteristicsByName(product, values);
  }
  return products;
}

/**
 * Builds the new products first, because comparing their names with the current ones decides what
 * is replaced. Then it ends the old products, adds the new ones, handles the options and asks for
 * a network update if needed. A new product enters the order only if it matches a replaced pattern
 * or is an option that the customer doesn't have yet.
 */
export function buildFUTContractualChangeProductOrder(change: ContractChange): OrderDraft {
  const { customerOuid, billingAccountOuid, currentProducts, startDateTime: start } = change;
  const order = initProductOrder({ customerOuid, notificationContact: 'notUsed', category: 'CHANGEPLAN' });
  // Works on a copy, so the end date and the status go into the order and not onto the current
  // product.
  const end = (product: Product, endDateTime: number, status: string) =>
    addProductToOrder({ ...copyProduct(product), endDateTime, status }, order, 'DELETE');

  const newProducts = instantiateFUTSelection(change);
  const settings = networkSettingsOf(change);
  const waitsForNetwork = changesNetwork(settings, change.contract);
  const replaced = replacedPatterns(currentProducts, newProducts);

  for (const product of matching(currentProducts, replaced)) {
    // Keeps a product from ending before it starts. With a `start` of 1000, a product begun at 400
    // ends at 999, but one that begins at 1500 ends at 1500. Without a start date, `start - 1`
    // always wins.
    const endDateTime = Math.max(start - 1, product.startDateTime ?? -Infinity);
    end(product, endDateTime, waitsForNetwork ? 'PENDING_TERMINATED' : 'TERMINATED');
  }
  for (const product of matching(newProducts, replaced)) {
    // The old and the new products stay pending together while the network has to change, so
    // neither side switches alone.
    const status = waitsForNetwork ? 'PENDING_ACTIVE' : 'ACTIVE';
    addProductToOrder({ ...product, ...deferredDates(product, start), status }, order);
  }
  // Added options are active from `start`, without a deferred date and even when the network
  // change is pending.
  for (const option of optionsOnlyIn(newProducts, currentProducts)) {
    addProductToOrder({ ...option, startDateTime: start, status: 'ACTIVE' }, order);
  }
  // Without this flag, current options that aren't selected stay as they are.
  if (change.removeUnselectedOptions) {
    for (const option of optionsOnlyIn(currentProducts, newProducts)) end(option, start - 1, 'TERMINATED');
  }
  // The update carries the same merged settings that were compared with the contract, including
  // whether the change is express.
  if (waitsForNetwork) {
    addOfferingToOrder(order, {
      offering: requireOffering('ACTNETWORKUPDATE', change.offerings),
      customerOuid,
      billingAccountOuid,
      targetProductOuid: change.parentProductOuid,
      characteristics: settings,
    });
  }
  // The calls above fill `order` itself, so this copy with the date has to come last.
  return { ...order, requestedCompletionDate: start };
}
