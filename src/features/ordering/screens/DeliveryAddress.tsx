import type { FormName } from '@/services/forms';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { Address, LONGEST_CITY, type AddressValues } from '../components';
import { useOrderProgress } from '../components/progress';
import {
  confirmDeliveryAddress,
  deliveryAddressSelector,
  deliveryContactSelector,
  deliveryMethodSelector,
  setDeliveryContact,
} from '../state';

const deliveryAddressForm: FormName<AddressValues> = 'deliveryAddress';

const LINE = { maxLength: 100 };

const validate = (values: AddressValues) => ({
  houseNumber: ValidationService.validateAddressField(values.houseNumber, { ...LINE, presenceNotRequired: true }),
  street1: ValidationService.validateAddressField(values.street1, LINE),
  street2: ValidationService.validateAddressField(values.street2, LINE),
  city: ValidationService.validateAddressField(values.city, { maxLength: LONGEST_CITY }),
  postCode: ValidationService.validateMalaysianPostCode(values.postCode),
  stateOrProvince: ValidationService.validateDeliveryStateOrProvince(values.stateOrProvince),
  name: ValidationService.validateName(values.name),
  phoneNumber: ValidationService.validatePhoneNumber(values.phoneNumber),
});

/** Names every field: the reducer merges these values, so it would keep the old text of an emptied field. */
const textsOf = (values: AddressValues) => ({
  houseNumber: values.houseNumber ?? '',
  street1: values.street1 ?? '',
  street2: values.street2 ?? '',
  city: values.city ?? '',
  postCode: values.postCode ?? '',
  stateOrProvince: values.stateOrProvince ?? '',
  name: values.name ?? '',
  phoneNumber: values.phoneNumber ?? '',
});

export function DeliveryAddress() {
  const dispatch = useAppDispatch();
  const address = useAppSelector(deliveryAddressSelector);
  const contact = useAppSelector(deliveryContactSelector);
  const isStandard = useAppSelector(deliveryMethodSelector)?.type === 'STANDARD';

  function confirm(values: AddressValues) {
    const texts = textsOf(values);
    dispatch(confirmDeliveryAddress(texts));
    dispatch(setDeliveryContact({ name: texts.name, phoneNumber: texts.phoneNumber }));
  }

  return (
    <Address
      form={deliveryAddressForm}
      initialValues={{ ...address, ...contact }}
      validate={validate}
      onSubmit={confirm}
      progress={useOrderProgress('delivery')}
      isLoading={useIsLoading('deliveryAddress')}
      lastKey={isStandard ? 'go' : 'next'}
    />
  );
}
