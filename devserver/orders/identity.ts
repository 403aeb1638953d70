// The identity check: one sandbox in three steps. The pictures are never looked at, and never kept.
import { newestDocument } from '../customer/person';
import { found, optional, record, shape, text, type Fields } from '../input';
import { Prepared } from '../prepared';
import type { Customer } from '../records';
import type { World } from '../world';
import { checkIndividual, writeIndividual } from './individual';
import type { Answer } from './journal';
import { itemNamed, readItems, Refusal, withoutSecrets, type Order } from './order';

export interface IdentityOutcome {
  /** What is read from the document. Null: it is unreadable. */
  document?: Fields | null;
  scores?: Fields;
  verdict?: string;
}

export const preparedIdentities = () => new Prepared<IdentityOutcome & { times?: number }>();

interface Check extends Required<IdentityOutcome> {
  customer: Customer;
  notes: Fields[];
}

const openChecks = () => new Map<string, Check>();

/** The document that the customer has shown before, else an identity card that fits the account. */
function usualReading(customer: Customer): Fields {
  const { individual, customerConnected, login } = customer;
  const known = newestDocument(customer);
  const card = {
    documentType: 'Malaysia - Id Card #1',
    surnamesAndGivenNames: (known ? individual.fullName : `${customerConnected.name} Contoh`).toUpperCase(),
    sex: individual.gender === 'MALE' ? 'M' : 'F',
    idNumber: known?.identificationId.replaceAll('-', '') ?? `90010114${login.externalId.slice(-4)}`,
    address: 'NO 1^JALAN CONTOH^TAMAN CONTOH^50450 KUALA LUMPUR^W. PERSEKUTUAN',
  };
  if (known?.identificationType !== 'PASSPORT') return card;
  const dateOfBirth = new Date(individual.birthdate ?? 0).toLocaleDateString('en-US', {
    timeZone: 'UTC',
    month: '2-digit',
    day: '2-digit',
    year: 'numeric',
  });
  return {
    ...card,
    documentType: known.characteristics.documentType ?? 'Passport',
    nationality: individual.nationality,
    dateOfBirth,
  };
}

const readPicture = shape({ file: shape({ content: shape({ body: text }) }) });

function noteWith(note: Fields, characteristics: Fields | null) {
  readPicture(note, 'note');
  const kept = withoutSecrets(note);
  return { ...kept, file: { ...record(kept.file, 'note.file'), characteristics: characteristics ?? undefined } };
}

export const isIdentityCheck = (order: Order) => order.category === 'INDIVIDUAL' && order.notes.length > 0;

export function readDocument(world: World, customer: Customer, order: Order, uuid: string): Partial<Answer> {
  const prepared = world.own(preparedIdentities).take(() => true);
  const {
    document = usualReading(customer),
    scores = { confidence: 92, probability: 0.97 },
    verdict = 'VALIDATED',
  } = prepared ?? {};
  const notes = order.notes.slice(0, 1).map(note => noteWith(note, document));
  world.own(openChecks).set(uuid, { customer, document, scores, verdict, notes });
  return { productOrder: { ...order.echo, notes } };
}

function checkOf(world: World, customer: Customer, uuid: string) {
  const check = world.own(openChecks).get(uuid);
  return found(check?.customer === customer ? check : undefined, 'sandbox');
}

/** A second selfie takes the place of the first: the app reads the second note. */
export function compareSelfie(world: World, customer: Customer, uuid: string, body: unknown): Partial<Answer> {
  const check = checkOf(world, customer, uuid);
  check.notes[1] = noteWith(record(body, 'body'), check.scores);
  return { productOrder: { category: 'INDIVIDUAL', notes: [...check.notes] } };
}

export function giveVerdict(world: World, customer: Customer, uuid: string, body: unknown): Partial<Answer> {
  const { notes, document, verdict } = checkOf(world, customer, uuid);
  const { items } = readItems(body, 'body');
  checkIndividual(items);
  if (!itemNamed({ items }, 'IDENTIFICATION')) throw new Refusal('NO_INDIVIDUAL_IDENTIFICATION');
  if (notes.length < 2) throw new Refusal('SELFIE_MISSING');
  if (verdict !== 'VALIDATED') return { status: verdict, errorCodeList: ['IDENTITY_NOT_VALIDATED'] };

  world.own(openChecks).delete(uuid);
  const documentType = optional(text)(document?.documentType, 'documentType');
  writeIndividual(world, customer, items, { status: 'VALID', documentType });
  customer.individual.status = 'VALIDATED';
  return { productOrder: { category: 'INDIVIDUAL', orderItems: items.map(({ echo }) => echo) } };
}
