import { isWebAddress } from '@/device/webAddress';
import { t } from '@/i18n';

import type { DeliveryStatus, ShownDelivery } from '../../state';

const USUAL_WAY: readonly DeliveryStatus[] = ['inPreparation', 'confirmPicking', 'shipped', 'delivered'];

/** The steps that a delivery has reached. The last is where it stands. */
export const stepsUpTo = (status: DeliveryStatus): DeliveryStatus[] =>
  USUAL_WAY.includes(status) ? USUAL_WAY.slice(0, USUAL_WAY.indexOf(status) + 1) : ['inPreparation', status];

export type DeliveryAction = 'activate' | 'activateReplacement' | 'track';

interface Circumstances {
  canActivateSIM: boolean;
  /** A replacement needs a line to take over. */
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

/** An empty part takes its comma with it. */
export function addressLinesOf(address: ShownDelivery['deliveryAddress']) {
  const { houseNumber, street1, street2, stateOrProvince, postCode, city } = address;
  const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');
  const rest = [joined(street1, street2), joined(stateOrProvince, postCode), city ?? ''].filter(Boolean);
  if (!houseNumber) return rest;
  return [rest.length > 0 ? `${houseNumber},` : houseNumber, ...rest];
}
