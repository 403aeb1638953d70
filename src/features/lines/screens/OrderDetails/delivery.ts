import { isWebAddress } from '@/device/webAddress';
import { t } from '@/i18n';

import type { DeliveryStatus, ShownDelivery } from '../../state';

const USUAL_WAY: readonly DeliveryStatus[] = ['inPreparation', 'confirmPicking', 'shipped', 'delivered'];

/** Returns the steps that a delivery has reached. The last one is the current step. */
export const stepsUpTo = (status: DeliveryStatus): DeliveryStatus[] =>
  USUAL_WAY.includes(status) ? USUAL_WAY.slice(0, USUAL_WAY.indexOf(status) + 1) : ['inPreparation', status];

export type DeliveryAction = 'activate' | 'activateReplacement' | 'track';

interface Circumstances {
  canActivateSIM: boolean;
  /** Whether the customer has a line. A replacement SIM is for an existing line. */
  hasLine: boolean;
  isReplacement: boolean;
}

export function actionOf(
  { status, trackingLink }: Pick<ShownDelivery, 'status' | 'trackingLink'>,
  { canActivateSIM, hasLine, isReplacement }: Circumstances,
): DeliveryAction | undefined {
  if (status === 'delivered' && hasLine && (isReplacement || !canActivateSIM)) return 'activateReplacement';
  if (status === 'delivered' && canActivateSIM) return 'activate';
  return trackingLink && isWebAddress(trackingLink) ? 'track' : undefined;
}

const METHODS: Partial<Record<string, 'STANDARD' | 'PREMIUM' | 'DROPSHIP'>> = {
  STANDARD_DELIVERY: 'STANDARD',
  PREMIUM_DELIVERY: 'PREMIUM',
  EXPRESS_DELIVERY: 'PREMIUM',
  DROPSHIP_DELIVERY: 'DROPSHIP',
};

export function deliveryTypeOf({ deliveryMethod }: ShownDelivery) {
  const method = METHODS[deliveryMethod.id];
  return method ? t(`SignUp.DeliveryMethod.methods.${method}.title`).toUpperCase() : '-';
}

/** Returns the lines of an address, without commas for empty parts. */
export function addressLinesOf(address: ShownDelivery['deliveryAddress']) {
  const { houseNumber, street1, street2, stateOrProvince, postCode, city } = address;
  const joined = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(', ');
  const rest = [joined(street1, street2), joined(stateOrProvince, postCode), city ?? ''].filter(Boolean);
  if (!houseNumber) return rest;
  return [rest.length > 0 ? `${houseNumber},` : houseNumber, ...rest];
}
