// The identity check, in three steps on one sandbox: document, selfie, verdict. The platform looks only at the colours
// of a picture, and keeps no picture.
import { newestDocument } from '../customer/person';
import { found, optional, record, shape, text, type Fields } from '../input';
import { grounds, type DocumentSpecimen, type FaceSpecimen } from '../pictures/identity';
import { recognise } from '../pictures/recognise';
import { Prepared } from '../prepared';
import type { Customer } from '../records';
import type { World } from '../world';
import { checkIndividual, writeIndividual } from './individual';
import type { Answer } from './journal';
import { itemNamed, readItems, Refusal, withoutSecrets, type Order } from './order';

export interface IdentityOutcome {
  /** What the platform reads from the document, or null if it is unreadable. */
  document?: Fields | null;
  scores?: Fields;
  verdict?: string;
}

const preparedDocuments = () => new Prepared<{ document: Fields | null; times?: number }>();
const preparedSelfies = () => new Prepared<Omit<IdentityOutcome, 'document'> & { times?: number }>();

/**
 * Sets the result of the next checks, which then ignore the customer's pictures: `document` is for the next document,
 * the rest for the next selfie.
 */
export function prepareIdentity(world: World, { document, scores, verdict }: IdentityOutcome) {
  if (document !== undefined) world.own(preparedDocuments).add({ document });
  if (scores ?? verdict) world.own(preparedSelfies).add({ scores, verdict });
}

interface Check {
  customer: Customer;
  document: Fields | null;
  notes: Fields[];
  /** The verdict on the last selfie. */
  verdict?: string;
}

const openChecks = () => new Map<string, Check>();

/**
 * What the platform reads from a document: the one that the customer has shown before, or else an identity card that
 * fits her account.
 */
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

const readings: Record<DocumentSpecimen, (usual: Fields) => Fields | null> = {
  card: usual => usual,
  passport: ({ surnamesAndGivenNames, sex }) => ({
    documentType: 'Singapore - ePassport',
    surnamesAndGivenNames,
    sex,
    idNumber: 'K0000000X',
    nationality: 'SGP',
    dateOfBirth: '03/25/1988',
  }),
  licence: usual => ({ ...usual, documentType: 'Malaysia - Driving License #1' }),
  blurred: () => null,
};

const PASSING = { confidence: 92, probability: 0.97 };

const judgements: Record<FaceSpecimen, { scores: Fields; verdict: string }> = {
  same: { scores: PASSING, verdict: 'VALIDATED' },
  other: { scores: { confidence: 31, probability: 0.08 }, verdict: 'REFUSED' },
  dark: { scores: PASSING, verdict: 'CAUTIOUS' },
};

const readPicture = shape({ file: shape({ content: shape({ body: text }) }) });

const pictureIn = (note: unknown) => readPicture(note, 'note').file.content.body;

/** A picture that shows no specimen counts as an identity card, or as the face of its holder. */
export const documentIn = async (order: Order) =>
  (await recognise(pictureIn(order.notes[0]), grounds.document)) ?? 'card';
export const faceIn = async (note: unknown) => (await recognise(pictureIn(note), grounds.face)) ?? 'same';

function noteWith(note: Fields, characteristics: Fields | null) {
  const kept = withoutSecrets(note);
  return { ...kept, file: { ...record(kept.file, 'note.file'), characteristics: characteristics ?? undefined } };
}

export const isIdentityCheck = (order: Order) => order.category === 'INDIVIDUAL' && order.notes.length > 0;

export function readDocument(
  world: World,
  customer: Customer,
  order: Order,
  uuid: string,
  specimen: DocumentSpecimen,
): Partial<Answer> {
  const { document = readings[specimen](usualReading(customer)) } = world.own(preparedDocuments).take(() => true) ?? {};
  const notes = order.notes.slice(0, 1).map(note => noteWith(note, document));
  world.own(openChecks).set(uuid, { customer, document, notes });
  return { productOrder: { ...order.echo, notes } };
}

function checkOf(world: World, customer: Customer, uuid: string) {
  const check = world.own(openChecks).get(uuid);
  return found(check?.customer === customer ? check : undefined, 'sandbox');
}

/**
 * Compares a selfie with the document. It always becomes the second note, where the app reads it, so a new selfie
 * replaces the last.
 */
export function compareSelfie(
  world: World,
  customer: Customer,
  uuid: string,
  body: unknown,
  face: FaceSpecimen,
): Partial<Answer> {
  const check = checkOf(world, customer, uuid);
  const prepared = world.own(preparedSelfies).take(() => true);
  check.notes[1] = noteWith(record(body, 'body'), prepared?.scores ?? judgements[face].scores);
  check.verdict = prepared?.verdict ?? judgements[face].verdict;
  return { productOrder: { category: 'INDIVIDUAL', notes: [...check.notes] } };
}

export function giveVerdict(world: World, customer: Customer, uuid: string, body: unknown): Partial<Answer> {
  const { document, verdict } = checkOf(world, customer, uuid);
  const { items } = readItems(body, 'body');
  checkIndividual(items);
  if (!itemNamed({ items }, 'IDENTIFICATION')) throw new Refusal('NO_INDIVIDUAL_IDENTIFICATION');
  if (!verdict) throw new Refusal('SELFIE_MISSING');
  if (verdict !== 'VALIDATED') return { status: verdict, errorCodeList: ['IDENTITY_NOT_VALIDATED'] };

  world.own(openChecks).delete(uuid);
  const documentType = optional(text)(document?.documentType, 'documentType');
  writeIndividual(world, customer, items, { status: 'VALID', documentType });
  customer.individual.status = 'VALIDATED';
  return { productOrder: { category: 'INDIVIDUAL', orderItems: items.map(({ echo }) => echo) } };
}
