import { customerEmailSelector, customerFullNameSelector } from '@/features/account/state';
import { currentSubscriptionPhoneNumberSelector } from '@/features/dashboard/state';
import { chosenPhoneNumberSelector, loginSelector } from '@/features/ordering/state';
import { FormatService } from '@/services/format';
import type { RootState } from '@/services/store';

import type { MolpayBillDetails } from './gateway';

/** Somebody who is still signing up has only what they typed and chose on the way. */
export const customerMolpayDetailSelector = (state: RootState): MolpayBillDetails => ({
  mp_bill_name: FormatService.removeSpecialCharacters(customerFullNameSelector(state)),
  mp_bill_email: customerEmailSelector(state) || loginSelector(state).email,
  mp_bill_mobile: currentSubscriptionPhoneNumberSelector(state) || chosenPhoneNumberSelector(state) || '',
});
