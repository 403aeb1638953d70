import {
  asOptional,
  FieldPair,
  FormInput,
  FormSection,
  LONGEST_CITY,
  type useFieldOrder,
} from '@/features/ordering/components';
import { t } from '@/i18n';
import { FormatService } from '@/services/format';
import { withoutSpaces } from '@/services/format/texts';
import { Field, fieldValueSelector } from '@/services/forms';
import { useAppSelector } from '@/services/store';

import { writeCardNumber } from '../../../state/identifications/formatting';
import { personalInfoForm as form, type editableFields } from './form';
import { AmendIdNote, BillingCheckbox, BirthdateInput, GenderRadioButtons, LockableInput } from './inputs';

/** The text fields, in the order in which the return key moves through them. */
export const INPUTS = [
  'fullName',
  'birthdate',
  'nationality',
  'identification.identificationId',
  'idAddress.street1',
  'idAddress.street2',
  'idAddress.city',
  'idAddress.postCode',
  'idAddress.stateOrProvince',
] as const;

type InputName = (typeof INPUTS)[number];
type InOrder = ReturnType<typeof useFieldOrder<InputName>>['inOrder'];

const fieldsIn = (inOrder: InOrder) => (name: InputName) => ({ form, name, ...inOrder(name) });

function nameOfType(type: string) {
  if (type === 'IDENTITY_CARD') return t('SignUp.ConfirmPersonalInfo.idCard');
  return t(type === 'PASSPORT' ? 'SignUp.ConfirmPersonalInfo.passport' : 'SignUp.ConfirmPersonalInfo.id');
}

export function PersonSection({
  inOrder,
  editable,
}: {
  inOrder: InOrder;
  editable: ReturnType<typeof editableFields>;
}) {
  const field = fieldsIn(inOrder);
  const type = useAppSelector(state => fieldValueSelector(state, form, 'identification.identificationType'));
  return (
    <FormSection glyph="user" title={t('SignUp.ConfirmPersonalInfo.personalInfo')}>
      <Field form={form} name="gender" component={GenderRadioButtons} />
      <Field {...field('fullName')} component={FormInput} placeholder={t('fullName')} autoCapitalize="characters" />
      <FieldPair>
        <Field {...field('birthdate')} component={BirthdateInput} normalize={FormatService.formatBirthdate} />
        <Field
          {...field('nationality')}
          component={LockableInput}
          isLocked={!editable.nationality}
          placeholder={t('country')}
        />
      </FieldPair>
      <FieldPair secondShare={1.6}>
        <Field
          form={form}
          name="identification.identificationType"
          component={LockableInput}
          isLocked
          format={nameOfType}
          placeholder={t('SignUp.ConfirmPersonalInfo.id')}
        />
        <Field
          {...field('identification.identificationId')}
          component={LockableInput}
          isLocked={!editable.idNumber}
          normalize={type === 'IDENTITY_CARD' ? writeCardNumber : withoutSpaces}
          placeholder={t('SignUp.ConfirmPersonalInfo.idNumber')}
        />
      </FieldPair>
      {editable.idNumber && <AmendIdNote />}
    </FormSection>
  );
}

export function AddressSection({ inOrder, onSubmit }: { inOrder: InOrder; onSubmit: () => void }) {
  const field = fieldsIn(inOrder);
  return (
    <FormSection glyph="location" title={t('SignUp.ConfirmPersonalInfo.address')}>
      <Field
        {...field('idAddress.street1')}
        component={FormInput}
        placeholder={t('SignUp.DeliveryAddress.form.street1')}
      />
      <Field
        {...field('idAddress.street2')}
        component={FormInput}
        placeholder={asOptional(t('SignUp.DeliveryAddress.form.street2'))}
      />
      <Field
        {...field('idAddress.city')}
        component={FormInput}
        placeholder={t('SignUp.DeliveryAddress.form.city')}
        maxLength={LONGEST_CITY}
      />
      <FieldPair secondShare={1.6}>
        <Field
          {...field('idAddress.postCode')}
          component={FormInput}
          normalize={withoutSpaces}
          placeholder={t('SignUp.DeliveryAddress.form.postCode')}
        />
        <Field
          {...field('idAddress.stateOrProvince')}
          component={FormInput}
          placeholder={t('SignUp.DeliveryAddress.form.region')}
          returnKeyType="go"
          onSubmitEditing={onSubmit}
        />
      </FieldPair>
      <Field form={form} name="useAddressAsBilling" component={BillingCheckbox} />
    </FormSection>
  );
}
