import type { CardHolder } from '@/device/vendors/payment/formSetup';
import {
  customerCitySelector,
  customerContactNumberSelector,
  customerEmailSelector,
  customerFullNameSelector,
  customerPostCodeSelector,
  customerStreetsSelector,
  customerSurnameSelector,
} from '@/features/account/state';
import type { RootState } from '@/services/store';

export const cardHolderOf = (state: RootState): CardHolder => ({
  email: customerEmailSelector(state),
  givenName: customerFullNameSelector(state),
  surname: customerSurnameSelector(state),
  phoneNumber: customerContactNumberSelector(state),
  streetAddress: customerStreetsSelector(state).street1,
  extendedAddress: customerStreetsSelector(state).street2,
  postalCode: customerPostCodeSelector(state),
  locality: customerCitySelector(state),
});
