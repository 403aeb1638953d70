import { offeringNamed } from '../data/catalogue';
import { defaultsOf, NUMBERS, serviceOf, SIMS } from '../data/offering';
import type { Characteristics, Customer, Line, Product, ProductStatus, Resource } from '../records';

export interface ProductDetails {
  ouid: string;
  status: ProductStatus;
  start: number;
  end?: number;
  renewal?: number;
  serial?: string;
  resource?: string;
  characteristics?: Characteristics;
}

type Owner = Pick<Product, 'customerOuid' | 'billingAccountOuid'> & { ouid?: string };

/** Makes a product as the platform stores it, with the default characteristics and the price of its offering. */
export function newProduct(owner: Owner, name: string, details: ProductDetails): Product {
  const offering = offeringNamed(name);
  const [price] = offering.productsOfferingPrices;
  const given = Object.entries(details.characteristics ?? {}).filter(([, value]) => value !== '');
  return {
    ouid: details.ouid,
    name,
    productOfferingOuid: offering.ouid,
    customerOuid: owner.customerOuid,
    billingAccountOuid: owner.billingAccountOuid,
    status: details.status,
    dateTimeCreate: details.start,
    startDateTime: details.start,
    endDateTime: details.end ?? null,
    nextRenewalDate: details.renewal ?? null,
    productSerialNumber: details.serial ?? null,
    resourceOuid: details.resource ?? null,
    realizingService: serviceOf(offering),
    characteristics: { ...defaultsOf(offering), ...Object.fromEntries(given) },
    agreements: [],
    productRelationships: owner.ouid ? [{ type: 'PARENT', targetProductOuid: owner.ouid }] : [],
    productPrices: [
      {
        name: price.name,
        priceType: price.priceType,
        price: { ...price.price },
        recurringChargePeriod: price.recurringChargePeriod,
        recurringChargePeriodNumber: price.recurringChargePeriodNumber,
        startDateTime: details.start,
      },
    ],
  };
}

/**
 * Makes the ouid of a record that belongs to a line. Line 50001 has the billing account 30001 and the number resource
 * 60001, and 70001 binds its number and its SIM.
 */
const relatedOuid = (first: string, line: { ouid: string }) => first + line.ouid.slice(1);

export function openLine(customer: Customer, details: ProductDetails): Line {
  const owner = { customerOuid: customer.customerConnected.ouid, billingAccountOuid: relatedOuid('3', details) };
  customer.billingAccount.push({
    ouid: owner.billingAccountOuid,
    customerOuid: owner.customerOuid,
    name: 'BILLINGACCOUNT',
    currencyCode: 'MYR',
    state: 'ACTIVE',
  });
  const line = newProduct(owner, 'SPELVAR', { ...details, serial: `SUB${details.ouid}` });
  customer.product.push(line);
  return line;
}

/** Adds a product to a line. It has the line's status and start unless `details` gives others. */
export function addProduct(customer: Customer, line: Line, name: string, details: Partial<ProductDetails> = {}) {
  let count = 10 + customer.product.length;
  while (customer.product.some(({ ouid }) => ouid === `${line.ouid}${count}`)) count++;
  const defaults = { ouid: `${line.ouid}${count}`, status: line.status, start: line.startDateTime };
  const product = newProduct(line, name, { ...defaults, ...details });
  customer.product.push(product);
  return product;
}

export const linesOf = (customer: Customer): Line[] => customer.product.filter(({ name }) => name === 'SPELVAR');

export const productsOf = (customer: Customer, line: Line) =>
  customer.product.filter(product => product.productRelationships.some(link => link.targetProductOuid === line.ouid));

/** Removes products from a line, with the resources that they hold. */
export function removeProducts(customer: Customer, line: Line, fits: (product: Product) => boolean) {
  const gone = productsOf(customer, line).filter(fits);
  customer.product = customer.product.filter(product => !gone.includes(product));
  customer.resource = customer.resource.filter(({ ouid }) => !gone.some(product => product.resourceOuid === ouid));
}

export const numberOf = (customer: Customer, line: Line) => {
  const holder = productsOf(customer, line).find(({ name }) => name === 'RZMSISDN');
  return customer.resource.find(({ ouid }) => ouid === holder?.resourceOuid)?.resourceSerialNumber;
};

export const newResource = (ouid: string, type: Resource['type'], serial: string): Resource => ({
  ouid,
  name: serial,
  resourceSerialNumber: serial,
  resourceSpecificationOuid: type === 'STANDARD_MSISDN' ? NUMBERS : SIMS,
  type,
  status: 'AVAILABLE',
  characteristics: {},
});

function holdResource(customer: Customer, line: Line, resource: Resource) {
  const status = line.status === 'CREATED' ? 'CREATED' : 'ACTIVE';
  customer.resource.push({ ...resource, status, modifierOuid: relatedOuid('7', line) });
}

/** Gives the line a number in place of its former one: a resource from the pool, or the text of a ported number. */
export function setNumber(customer: Customer, line: Line, given: Resource | string) {
  const resource = typeof given === 'string' ? newResource(relatedOuid('6', line), 'STANDARD_MSISDN', given) : given;
  const number = resource.resourceSerialNumber;
  removeProducts(customer, line, ({ name }) => name === 'RZMSISDN');
  holdResource(customer, line, resource);
  addProduct(customer, line, 'RZMSISDN', {
    resource: resource.ouid,
    characteristics: { RESOURCE_SERIAL_NUMBER: number },
  });
  customer.networkBucket[number] ??= [];
}

/** Gives the line a SIM in place of its former one: an eSIM from the pool, or the serial of a SIM card. */
export function setSim(customer: Customer, line: Line, given: Resource | string) {
  const resource = typeof given === 'string' ? newResource(`${relatedOuid('6', line)}1`, 'SIM', given) : given;
  removeProducts(customer, line, ({ name }) => name === 'RZSIM' || name === 'RZESIM');
  holdResource(customer, line, resource);
  addProduct(customer, line, resource.type === 'eSIM' ? 'RZESIM' : 'RZSIM', {
    resource: resource.ouid,
    serial: resource.resourceSerialNumber,
  });
}
