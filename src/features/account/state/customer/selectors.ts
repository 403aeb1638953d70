import type { AddressRecord } from '@/platform';
import { numberOrNone } from '@/services/records';
import { createSelector, type RootState } from '@/services/store';

const LEGACY_BRAND = 'FZ';
const NO_ADDRESS: AddressRecord = {};

/** Undefined while the record is empty. */
export const customerSelector = ({ customer: { data } }: RootState) =>
  Object.keys(data).length > 0 ? data : undefined;

export const customerEmailSelector = (state: RootState) => state.customer.data.email;
export const customerIsLegacySelector = (state: RootState) => state.customer.data.brand === LEGACY_BRAND;
export const customerContactNumberSelector = (state: RootState) => state.customer.data.contactNumber ?? undefined;
export const customerOuidSelector = (state: RootState) => state.customer.data.ouid;
export const billingAccountOuidSelector = (state: RootState) => state.customer.data.billingAccounts?.[0]?.ouid;
/** Also the customer's invitation code. */
export const customerExternalIdSelector = (state: RootState) => state.customer.data.externalId;
/**
 * The same id, but known from the sign-in on. Data that the phone keeps for one customer only is stored with this id.
 */
export const ownerIdSelector = (state: RootState) => customerExternalIdSelector(state) ?? state.customer.externalId;
export const customerFullNameSelector = (state: RootState) => state.customer.data.fullName ?? undefined;
export const customerSurnameSelector = (state: RootState) => state.customer.data.familyName ?? undefined;
export const customerBirthdateSelector = (state: RootState) => numberOrNone(state.customer.data.birthdate);
export const billingAddressSelector = (state: RootState) => state.customer.data.billingAddress ?? NO_ADDRESS;

/** The address on the identity document. An entry with a field `endDateTime`, even an empty one, has been replaced. */
const customerAddressSelector = (state: RootState) =>
  state.customer.data.individual?.contactMediums?.find(
    contact => contact.type === 'ID_ADDRESS' && !('endDateTime' in contact),
  );

export const customerStreetsSelector = createSelector([customerAddressSelector], address => ({
  street1: address?.medium?.street1,
  street2: address?.medium?.street2,
}));
export const customerPostCodeSelector = (state: RootState) => customerAddressSelector(state)?.medium?.postCode;
export const customerCitySelector = (state: RootState) => customerAddressSelector(state)?.medium?.city;
export const customerStateOrProvinceSelector = (state: RootState) =>
  customerAddressSelector(state)?.medium?.stateOrProvince;
