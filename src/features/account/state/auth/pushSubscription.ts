import { call } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { getPreferenceDeviceId } from '@/device/phone/identity';
import { push } from '@/device/vendors/push';
import { heldToken, velmora, type RequestContext, type Velmora } from '@/platform';

/** Subscribes this phone to the customer's messages, at the platform and at the push service. */
export function* subscribeToNotifications(context?: RequestContext) {
  const { login, externalId } = yield* call([velmora, 'getCustomer'], context);
  const deviceId = yield* call(getPreferenceDeviceId);
  yield* call([velmora, 'updateCustomerPreference'], { ...login.customerPreference, deviceId }, context);
  yield* call(push.setUserIdentifier, externalId);
}

/** Whether the customer with that preference is signed in again. Throws if the platform doesn't answer. */
async function isBack(ouid: unknown) {
  if (!heldToken()) return false;
  const read = () => velmora.api.fetchCustomerPreference({ bypassUnauthorizedRequestCheck: true });
  const preference = await orElse(null, read);
  if (!preference) throw new Error('The signed-in customer is unknown');
  return preference.ouid === ouid;
}

/** Stops the customer's push messages to this phone, unless another phone gets them by now. */
export async function unsubscribeFromNotifications(session: Velmora) {
  const preference = await session.api.fetchCustomerPreference();
  if (!preference?.deviceId || preference.deviceId !== (await orElse(null, getPreferenceDeviceId))) return;
  // The same customer may sign in again before or during this request. Then the phone must stay subscribed.
  const { ouid, deviceId } = preference;
  if (await isBack(ouid)) return;
  // Not null, which the platform may ignore when it merges the two records.
  await session.updateCustomerPreference({ ouid, deviceId: '' });
  if (await isBack(ouid)) await session.updateCustomerPreference({ ouid, deviceId });
}
