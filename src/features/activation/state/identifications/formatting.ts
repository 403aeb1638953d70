import type { CustomerData, ScannedIdentity } from '@/features/account/state';
import type { AddressRecord } from '@/platform';
import { removeSpecialCharacters } from '@/services/format/texts';

import { birthdateInIdNumber, readTypedDate, writeScannedDate } from './birthdates';

/** What the platform has read from a document. */
export interface DocumentScanResult {
  readonly documentType?: string;
  readonly surnamesAndGivenNames?: string;
  readonly sex?: string;
  readonly idNumber?: string;
  /** "MM/DD/YYYY". */
  readonly dateOfBirth?: string;
  /** Its lines, joined by "^". */
  readonly address?: string;
  readonly nationality?: string;
}

type IdentificationType = 'IDENTITY_CARD' | 'PASSPORT';

export const POLICE_CARD = 'Malaysia - Police Card #1';

const IDENTITY_CARDS = [
  ...[1, 2, 4, 5, 6, 7].map(series => `Malaysia - Id Card #${series}`),
  'Malaysia - Permanent Resident Card #1',
  'Malaysia - Armed Forces Id Card #1',
  POLICE_CARD,
];

const MALAYSIAN = ['MY', 'MYS', 'MALAYSIA', 'MALAYSIAN'];
const POSTCODE = /\d{5}/;
const EMPTY_ADDRESS: AddressRecord = { street1: '', street2: '', postCode: '', city: '', stateOrProvince: '' };

/** Returns undefined for a document that isn't accepted. */
export function identificationTypeOf(documentType: string): IdentificationType | undefined {
  if (/passport/i.test(documentType)) return 'PASSPORT';
  return IDENTITY_CARDS.includes(documentType) ? 'IDENTITY_CARD' : undefined;
}

function formatAddress(address: string): AddressRecord {
  const lines = address.split('^');
  // A lot or a box may have a number of five digits, too, but stands before the postcode.
  const placeLine = lines.findLastIndex(line => POSTCODE.test(line));
  const place = lines[placeLine];
  if (place === undefined) return EMPTY_ADDRESS;
  const streets = lines.slice(0, placeLine);
  return {
    street1: streets.slice(0, 2).join(', ') + (streets.length > 2 ? ', ' : ''),
    street2: streets.slice(2).join(', '),
    postCode: POSTCODE.exec(place)?.[0],
    city: place.replace(/\s*\d{5}\s*/, ' ').trim(),
    stateOrProvince: lines.at(-1),
  };
}

/** Writes the twelve digits of an identity card as on the card, and leaves any other text as it is. */
export const writeCardNumber = (text: string) => text.replace(/^\s*(\d{6})[- ]?(\d{2})[- ]?(\d{4})\s*$/, '$1-$2-$3');

/** Converts a scan for the store. Throws if the scan lacks the required number. */
export function formatDocInformation(
  scan: DocumentScanResult,
  identificationType: IdentificationType,
  contentBase64: string,
): ScannedIdentity {
  const { documentType, idNumber = '', dateOfBirth } = scan;
  const isCard = identificationType === 'IDENTITY_CARD';
  if (scan.idNumber === undefined && (isCard || !dateOfBirth)) throw new Error('error processing idNumber');

  const derivedBirthdate = birthdateInIdNumber(idNumber);
  const idAddress = scan.address ? formatAddress(scan.address) : {};
  return {
    customer: {
      gender: scan.sex === 'M' ? 'MALE' : 'FEMALE',
      fullName: removeSpecialCharacters(scan.surnamesAndGivenNames),
      birthdate: dateOfBirth || (derivedBirthdate === undefined ? null : writeScannedDate(derivedBirthdate)),
      nationality: isCard ? 'MYS' : scan.nationality,
      idAddress,
      billingAddress: { ...EMPTY_ADDRESS, ...idAddress },
    },
    identification: {
      identificationId: isCard ? writeCardNumber(idNumber) : idNumber,
      identificationType,
      documentType,
      contentMediaType: 'image/jpg',
      contentBase64,
    },
  };
}

/** Converts the data that the customer has confirmed into the platform's form. */
export function formatCustomer(customer: CustomerData): CustomerData {
  const { nationality, birthdate } = customer;
  return {
    ...customer,
    ...(MALAYSIAN.includes((nationality ?? '').trim().toUpperCase()) && { nationality: 'MYS' }),
    birthdate: (typeof birthdate === 'string' ? readTypedDate(birthdate) : birthdate) ?? '',
  };
}
