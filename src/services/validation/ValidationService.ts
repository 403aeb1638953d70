import { AppConfig } from '@/config';
import { t } from '@/i18n';

import { PasswordService } from './PasswordService';

type Value = string | null | undefined;

/** The message of the first rule that fails, or false. */
export type Verdict = string | false;

interface AddressFieldOptions {
  maxLength?: number;
  presenceNotRequired?: boolean;
}

const NAME_CHARACTERS = /^[0-9a-zA-ZÀ-ÖØ-öø-ÿ '@]*$/;
const ADDRESS_CHARACTERS = /^[0-9a-zA-ZÀ-ÖØ-öø-ÿ &'(),\-./@]*$/;
const LETTERS_AND_DIGITS = /^[0-9a-zA-Z]+$/;
const NUMBER = /^-?(\d+\.?\d*|\.\d+)$/;
/** Takes plain letters only. An accent is a slip of the keyboard, and the mailed code must not go astray. */
const EMAIL = /^(?=[!-~]+$)[^\s@.]+(\.[^\s@.]+)*@([^\s@.,;]+\.)+[^\s@.,;\d]{2,}$/;

const POSTCODES = { first: 1000, last: 99990 };
const LONGEST_NAME = 100;
const LONGEST_ADDRESS_LINE = 100;
const LONGEST_STATE = 50;
const LONGEST_ALIAS = 25;
const SIM_NUMBER_LENGTH = 18;
const SIM_NUMBER = new RegExp(`^\\d{${SIM_NUMBER_LENGTH}}$`);
/** The highest progress at which a password is still refused: three bars of five. */
const STRONGEST_REFUSED = 60;

const isPresent = (value: Value): value is string => Boolean(value?.trim());

const matchesWhole = (value: string, { source }: RegExp) => new RegExp(`^(?:${source})$`).test(value);

const required = (value: Value): Verdict => !isPresent(value) && t('error.validation.required');

const atMost = (value: Value, length: number): Verdict =>
  (value ?? '').length > length && t('error.validation.maxLength', { length });

const consistsOf = (value: Value, characters: RegExp): Verdict =>
  !characters.test(value ?? '') && t('error.validation.noSpecialCharacters');

/** The rules for form fields. None uses `this`, so each can be passed on as a plain function. */
export class ValidationService {
  static validatePresence(value: Value): Verdict {
    return required(value);
  }

  static validateEmail(value: Value): Verdict {
    return !EMAIL.test(value ?? '') && t('error.validation.email');
  }

  /** Refuses every password until `PasswordService.load` has finished: the form's route waits for that. */
  static validatePassword(value: Value): Verdict {
    if (!isPresent(value)) return t('error.validation.emptyPassword');
    const strength = PasswordService.strengthIndicators(value);
    if (!strength) return t('zxcvbn.warnings.strength');
    return strength.progress <= STRONGEST_REFUSED && strength.warning;
  }

  static validateCode(value: Value): Verdict {
    return !/^\d{6}$/.test(value ?? '') && t('error.validation.code');
  }

  static validateName(value: Value): Verdict {
    if (!isPresent(value)) return t('error.validation.name');
    return atMost(value, LONGEST_NAME) || consistsOf(value, NAME_CHARACTERS);
  }

  static validatePhoneNumber(value: Value): Verdict {
    const digits = value?.replaceAll('-', '');
    if (!isPresent(digits)) return t('error.validation.phoneNumber');
    return !matchesWhole(digits, AppConfig.PHONE_NUMBER_REGEX) && t('error.validation.phoneNumberFormat');
  }

  static validateMalaysianPostCode(value: Value): Verdict {
    const isInUse = Number(value) >= POSTCODES.first && Number(value) <= POSTCODES.last;
    return !(/^\d{5}$/.test(value ?? '') && isInUse) && t('error.validation.postCode');
  }

  static validatePostCode(value: Value): Verdict {
    return required(value) || (!LETTERS_AND_DIGITS.test(value ?? '') && t('error.validation.postCode'));
  }

  static validateAddressField(value: Value, { maxLength, presenceNotRequired }: AddressFieldOptions = {}): Verdict {
    return (
      consistsOf(value, ADDRESS_CHARACTERS) ||
      atMost(value, maxLength ?? Infinity) ||
      (!presenceNotRequired && required(value))
    );
  }

  static validateBillingAndIdAddressField(value: Value, options: AddressFieldOptions = {}): Verdict {
    return ValidationService.validateAddressField(value, { maxLength: LONGEST_ADDRESS_LINE, ...options });
  }

  static validateDeliveryStateOrProvince(value: Value): Verdict {
    return required(value) || atMost(value, LONGEST_STATE) || consistsOf(value, ADDRESS_CHARACTERS);
  }

  static validateMalaysianId(value: Value): Verdict {
    return !matchesWhole(value ?? '', AppConfig.MALAYSIAN_ID_REGEX) && t('error.validation.idNumber');
  }

  static validatePassport(value: Value): Verdict {
    return !LETTERS_AND_DIGITS.test(value ?? '') && t('error.validation.idNumber');
  }

  static validateBirthdate(value: Value): Verdict {
    return required(value) || (value?.length !== 'DD/MM/YYYY'.length && t('error.validation.birthdate'));
  }

  static validateSIMNumber(value: Value): Verdict {
    return (
      required(value) || (!SIM_NUMBER.test(value ?? '') && t('error.validation.length', { length: SIM_NUMBER_LENGTH }))
    );
  }

  static validatePreferredNumbers(value: Value): Verdict {
    return isPresent(value) && !/^\d{3,4}$/.test(value) && t('error.validation.preferredNumbers');
  }

  static validateAddMoney(value: Value): Verdict {
    if (!isPresent(value)) return t('error.validation.required');
    if (!NUMBER.test(value)) return t('error.validation.numberOnly');
    const { currency, minCreditWalletAmount: minAmount, maxCreditWalletAmount: maxAmount } = AppConfig;
    if (Number(value) < minAmount || Number(value) > maxAmount) {
      return t('error.validation.creditWalletInvalidAmount', { currency, minAmount, maxAmount });
    }
    return !/^\d+(\.\d{1,2})?$/.test(value) && t('error.validation.twoDecimal');
  }

  static validatePromotionCode(value: Value): Verdict {
    return !isPresent(value) && t('error.validation.promotionCode');
  }

  static validateAlias(value: Value): Verdict {
    return (value ?? '').length > LONGEST_ALIAS && t('error.validation.renameLine', { length: LONGEST_ALIAS });
  }
}
