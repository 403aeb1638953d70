import { t, toPrice } from '@/i18n';
import { operatorHour, type DropshipLocation } from '@/platform';

import { isExpress, type DeliveryMethodChoice, type PostalAddress } from '../../state';

/** From 12:45 on the rider comes the next day. */
const SAME_DAY_CUTOFF = 12.75;

const arrivesToday = () => operatorHour() < SAME_DAY_CUTOFF;

export function methodTitle({ type }: DeliveryMethodChoice) {
  if (type !== 'PREMIUM_LOW') return t(`SignUp.DeliveryMethod.methods.${type}.title`);
  return t(`SignUp.DeliveryMethod.methods.PREMIUM_LOW.${arrivesToday() ? 'today' : 'nextDay'}`);
}

export function methodDescription({ type, disabled, duration }: DeliveryMethodChoice) {
  if (disabled && isExpress(type)) return t(`SignUp.DeliveryMethod.methods.${type}.whenUnavailable`);
  if (type !== 'PREMIUM_LOW') return t(`SignUp.DeliveryMethod.methods.${type}.description`, { duration });
  return t(`SignUp.DeliveryMethod.methods.PREMIUM_LOW.${arrivesToday() ? 'today' : 'nextday'}Description`);
}

export const methodPrice = ({ price }: DeliveryMethodChoice) => (price === 0 ? t('prices.free') : toPrice(price));

type Part = string | null | undefined;

/** Joins the parts. Leaves out blank parts and their separators. */
export const joined = (parts: readonly Part[], separator = ', ') =>
  parts.flatMap(part => part?.trim() || []).join(separator);

const envelope = (lines: readonly (readonly Part[])[]) =>
  joined(
    lines.map(parts => joined(parts)),
    ',\n',
  );

export const addressText = ({ houseNumber, street1, street2, postCode, city, stateOrProvince }: PostalAddress) =>
  envelope([[houseNumber], [street1, street2], [postCode, city], [stateOrProvince]]);

export const pickupAddressText = (point: DropshipLocation) =>
  envelope([
    [point.AddressLine1],
    [point.AddressLine2, point.AddressLine3],
    [point.Postcode, point.CityTown],
    [point.State],
  ]);
