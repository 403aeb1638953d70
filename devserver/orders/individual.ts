import type { Customer, Identification } from '../records';
import { isInForce } from '../time';
import type { World } from '../world';
import { Refusal, type Item } from './order';
import type { Rules } from './rules';

/** Reads a date in epoch milliseconds, or in the form "MM/DD/YYYY" of a document. */
const timeOf = (date: string) => (date.includes('/') ? Date.parse(`${date} UTC`) : Number(date));

function writePerson({ individual }: Customer, { characteristics: sent }: Item) {
  for (const field of ['givenName', 'familyName', 'fullName', 'gender', 'nationality', 'status'] as const) {
    const value = sent[field];
    if (value) individual[field] = value;
  }
  if (sent.birthdate) individual.birthdate = timeOf(sent.birthdate);
}

function writeAddress(world: World, { individual }: Customer, { characteristics: sent }: Item) {
  const fields = Object.entries(sent).filter(([name]) => name.startsWith('medium.'));
  const medium = Object.fromEntries(fields.map(([name, value]) => [name.slice('medium.'.length), value]));
  const current = individual.contactMediums.find(contact => contact.type === sent.type && isInForce(contact));
  if (current) current.medium = medium;
  else if (sent.type)
    individual.contactMediums.push({
      ouid: world.nextId(),
      type: sent.type,
      prefered: true,
      startDateTime: Date.now(),
      medium,
    });
}

function writeExemption({ customerConnected }: Customer, { characteristics: sent }: Item) {
  const {
    TAXEXEMPT_JURISDICTION: issuingJurisdiction,
    TAXEXEMPT_CERTIFICATE: certificateNumber,
    TAXEXEMPT_REASON: reason,
  } = sent;
  if (!issuingJurisdiction) return;
  const current = customerConnected.taxExemption.find(
    entry => entry.issuingJurisdiction === issuingJurisdiction && isInForce(entry),
  );
  const terms = { certificateNumber, reason, endDateTime: Number(sent.TAXEXEMPT_ENDDATE) || undefined };
  if (current) Object.assign(current, terms);
  else
    customerConnected.taxExemption.push({
      issuingJurisdiction,
      ...terms,
      startDateTime: Number(sent.TAXEXEMPT_STARTDATE) || Date.now(),
    });
}

/**
 * Stores a document. The app sends the known ones along with every change of the profile, but only an identity check
 * renews one.
 */
function writeDocument(
  world: World,
  { individual }: Customer,
  item: Item,
  checked?: Identification['characteristics'],
) {
  const { identificationType, identificationId } = item.characteristics;
  if (!identificationType || !identificationId) return;
  const others = individual.identifications.filter(
    known => known.identificationType !== identificationType || known.identificationId !== identificationId,
  );
  if (!checked && others.length < individual.identifications.length) return;
  const document = { ouid: world.nextId(), identificationType, identificationId, dateTimeCreate: Date.now() };
  individual.identifications = [...others, { ...document, characteristics: checked ?? { status: 'VALID' } }];
}

export function checkIndividual(items: Item[]) {
  const person = items.find(({ name }) => name === 'INDIVIDUAL');
  if (!person) throw new Refusal('ORDER_ITEM_MISSING');
  if (Number.isNaN(timeOf(person.characteristics.birthdate ?? '0'))) throw new Refusal('BAD_BIRTHDATE');
}

export function writeIndividual(
  world: World,
  customer: Customer,
  items: Item[],
  checked?: Identification['characteristics'],
) {
  for (const item of items) {
    if (item.name === 'INDIVIDUAL') writePerson(customer, item);
    if (item.name === 'CONTACT_ADDRESS') writeAddress(world, customer, item);
    if (item.name === 'TAX_EXEMPTION') writeExemption(customer, item);
    if (item.name === 'IDENTIFICATION') writeDocument(world, customer, item, checked);
  }
  customer.individual.dateTimeLastModif = Date.now();
}

export const changeIndividual: Rules = ({ world, customer, order }) => {
  checkIndividual(order.items);
  return {
    course: 'atOnce',
    complete() {
      writeIndividual(world, customer, order.items);
      return { activity: 'CHANGE_PERSONNAL_INFO' };
    },
  };
};
