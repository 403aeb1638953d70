import { call } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { getPreferenceDeviceId } from '@/device/phone/identity';
import { push } from '@/device/vendors/push';
import { heldToken, velmora, type RequestContext, type Velmora } from '@/platform';

/** Ties this installation of the push service to the customer. */
export function* subscribeToNotifications(context?: RequestContext) {
  const { login, externalId } = yield* call([velmora, 'getCustomer'], context);
  const deviceId = yield* call(getPreferenceDeviceId);
  yield* call([velmora, 'updateCustomerPreference'], { ...login.customerPreference, deviceId }, context);
  yield* call(push.setUserIdentifier, externalId);
}

/** Whether whoever is signed in by now has that preference. Fails where that can't be told. */
async function isBack(ouid: unknown) {
  if (!heldToken()) return false;
  const read = () => velmora.api.fetchCustomerPreference({ bypassUnauthorizedRequestCheck: true });
  const preference = await orElse(null, read);
  if (!preference) throw new Error('Nobody can say who is signed in');
  return preference.ouid === ouid;
}

/** Otherwise the customer's messages would go on coming to this phone. They may have moved to another meanwhile. */
export async function endMessages(session: Velmora) {
  const preference = await session.api.fetchCustomerPreference();
  if (!preference?.deviceId || preference.deviceId !== (await orElse(null, getPreferenceDeviceId))) return;
  // The same customer may have signed in again by now, or once this write has come through.
  const { ouid, deviceId } = preference;
  if (await isBack(ouid)) return;
  // Whoever merges two records may pass over a null.
  await session.updateCustomerPreference({ ouid, deviceId: '' });
  if (await isBack(ouid)) await session.updateCustomerPreference({ ouid, deviceId });
}
