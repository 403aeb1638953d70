import { billingAddressSelector, setBillingAddress } from '@/features/account/state';
import { Address, LONGEST_CITY, type AddressValues } from '@/features/ordering/components';
import type { FormName } from '@/services/forms';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';
import { ValidationService } from '@/services/validation';

const billingAddressForm: FormName<AddressValues> = 'billingAddress';

const { validateBillingAndIdAddressField: addressField } = ValidationService;

const validate = (values: AddressValues) => ({
  houseNumber: addressField(values.houseNumber, { presenceNotRequired: true }),
  street1: addressField(values.street1),
  street2: addressField(values.street2, { presenceNotRequired: true }),
  city: addressField(values.city, { maxLength: LONGEST_CITY }),
  postCode: ValidationService.validatePostCode(values.postCode),
  stateOrProvince: addressField(values.stateOrProvince),
});

/** For a customer whose bills don't go to the address on the identity document. */
export function BillingAddress() {
  const dispatch = useAppDispatch();

  function confirm(values: AddressValues) {
    dispatch(setBillingAddress(values));
    navigate('selfieCheck');
  }

  return (
    <Address
      form={billingAddressForm}
      initialValues={useAppSelector(billingAddressSelector)}
      validate={validate}
      onSubmit={confirm}
    />
  );
}
