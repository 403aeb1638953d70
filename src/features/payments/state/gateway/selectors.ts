import { customerEmailSelector, customerFullNameSelector } from '@/features/account/state';
import { currentSubscriptionPhoneNumberSelector } from '@/features/dashboard/state';
import { FormatService } from '@/services/format';
import type { RootState } from '@/services/store';

import { purchaseToPaySelector } from '../selectPayment/selectors';
import type { MolpayBillDetails } from './gateway';

export const customerMolpayDetailSelector = (state: RootState): MolpayBillDetails => ({
  mp_bill_name: FormatService.removeSpecialCharacters(customerFullNameSelector(state)),
  mp_bill_email: customerEmailSelector(state) ?? '',
  mp_bill_mobile: currentSubscriptionPhoneNumberSelector(state) || purchaseToPaySelector(state)?.phoneNumber || '',
});
