import { call } from 'typed-redux-saga';

import { getPreferenceDeviceId } from '@/device/phone/identity';
import { push } from '@/device/vendors/push';
import { velmora, type Ouid, type RequestContext, type Velmora } from '@/platform';

/** Of whoever has signed in since the last sign-out. */
let begun: Ouid | null | undefined;

/** Ties this installation of the push service to the customer. */
export function* subscribeToNotifications(context?: RequestContext) {
  const { login, externalId } = yield* call([velmora, 'getCustomer'], context);
  const deviceId = yield* call(getPreferenceDeviceId);
  begun = login.customerPreference?.ouid;
  yield* call([velmora, 'updateCustomerPreference'], { ...login.customerPreference, deviceId }, context);
  yield* call(push.setUserIdentifier, externalId);
}

/** Otherwise the customer's messages would go on coming to this phone. They may have moved to another meanwhile. */
export async function endMessages(session: Velmora) {
  begun = undefined;
  const preference = await session.api.fetchCustomerPreference();
  if (preference?.deviceId !== (await getPreferenceDeviceId())) return;
  // On a slow network the same customer may have signed in again by now, or once this write has come through.
  const { ouid, deviceId } = preference;
  const isBack = () => Boolean(begun) && begun === ouid;
  if (isBack()) return;
  // Whoever merges two records may pass over a null.
  await session.updateCustomerPreference({ ouid, deviceId: '' });
  if (isBack()) await session.updateCustomerPreference({ ouid, deviceId });
}
