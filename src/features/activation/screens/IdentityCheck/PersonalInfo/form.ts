import { AppConfig } from '@/config';
import { customerSelector, type CustomerData, type IdentificationDocument } from '@/features/account/state';
import { LONGEST_CITY } from '@/features/ordering/components';
import { t } from '@/i18n';
import { operatorDay } from '@/platform';
import type { FormName } from '@/services/forms';
import { createSelector } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { identificationDocumentSelector } from '../../../state';
import { readScannedDate, readTypedDate, writeTypedDate } from '../../../state/identifications/birthdates';
import { POLICE_CARD } from '../../../state/identifications/formatting';

/** The values of the form, with the rest of the customer and the document's photo, which the form doesn't show. */
export type PersonalInfo = Omit<CustomerData, 'birthdate' | 'identification'> &
  Readonly<{ birthdate?: string; identification?: IdentificationDocument; useAddressAsBilling: boolean }>;

export const personalInfoForm: FormName<PersonalInfo> = 'personalInfo';

function birthdateText(birthdate: CustomerData['birthdate']) {
  const day = typeof birthdate === 'string' ? readScannedDate(birthdate) : birthdate;
  return day == null ? '' : writeTypedDate(day);
}

export const formActivatePersonalInfoSelector = createSelector(
  [customerSelector, identificationDocumentSelector],
  (customer, document): PersonalInfo => ({
    ...customer,
    identification: document ?? {},
    birthdate: birthdateText(customer?.birthdate),
    useAddressAsBilling: true,
  }),
);

const { validatePresence, validateBillingAndIdAddressField: addressField } = ValidationService;

function validateIdNumber({ identificationId, identificationType, documentType }: IdentificationDocument = {}) {
  if (identificationType === 'PASSPORT') return ValidationService.validatePassport(identificationId);
  const hasCardNumber = identificationType === 'IDENTITY_CARD' && documentType !== POLICE_CARD;
  return hasCardNumber ? ValidationService.validateMalaysianId(identificationId) : validatePresence(identificationId);
}

/** Says which scanned values the customer can correct: the invalid ones, and those that the settings allow. */
export function editableFields({ identification, nationality }: PersonalInfo) {
  const { canEditNRIC, canEditPassport, canEditNationality } = AppConfig;
  const type = identification?.identificationType;
  if (type !== 'IDENTITY_CARD' && type !== 'PASSPORT') return { idNumber: false, nationality: true };
  return {
    idNumber: (type === 'PASSPORT' ? canEditPassport : canEditNRIC) || Boolean(validateIdNumber(identification)),
    nationality: canEditNationality || Boolean(validatePresence(nationality)),
  };
}

const isPastDay = (day?: number) => day !== undefined && day <= operatorDay();

const validateBirthdate = (text = '') =>
  ValidationService.validateBirthdate(text) || (!isPastDay(readTypedDate(text)) && t('error.validation.birthdate'));

export function validatePersonalInfo(values: PersonalInfo) {
  const { street1, street2, city, postCode, stateOrProvince } = values.idAddress ?? {};
  const { validateMalaysianPostCode, validatePostCode } = ValidationService;
  return {
    gender: validatePresence(values.gender),
    fullName: validatePresence(values.fullName),
    birthdate: validateBirthdate(values.birthdate),
    nationality: validatePresence(values.nationality),
    identification: { identificationId: validateIdNumber(values.identification) },
    idAddress: {
      street1: addressField(street1),
      street2: addressField(street2, { presenceNotRequired: true }),
      city: addressField(city, { maxLength: LONGEST_CITY }),
      postCode: values.nationality === 'MYS' ? validateMalaysianPostCode(postCode) : validatePostCode(postCode),
      stateOrProvince: addressField(stateOrProvince),
    },
  };
}
