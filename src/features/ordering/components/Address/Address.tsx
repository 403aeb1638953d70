import { useEffect, useEffectEvent } from 'react';

import { t } from '@/i18n';
import { FooterPage, StepProgressBar, SubmitButton, type HoshiInputPropsType } from '@/kit';
import type { AddressRecord } from '@/platform';
import { nationalNumberOf } from '@/services/format/digits';
import { withoutSpaces } from '@/services/format/texts';
import { changeField, Field, touchFields, useForm, type FormName, type FormOptions } from '@/services/forms';
import { useAppDispatch } from '@/services/store';

import { findPostcode, loadPostcodes } from '../../postcodes';
import { asOptional, FieldPair, FormInput, FormSection, useFieldOrder } from '../formParts';
import type { Progress } from '../progress';
import { StatePicker } from './StatePicker';

export type AddressValues = AddressRecord & Readonly<{ houseNumber?: string; name?: string; phoneNumber?: string }>;

/** `onSubmit` also gets the initial values that have no field in the form. */
interface AddressProps extends FormOptions<AddressValues> {
  form: FormName<AddressValues>;
  progress?: Progress;
  isLoading?: boolean;
  /** The label of the last field's return key, which only closes the keyboard. */
  lastKey?: 'go' | 'next';
}

const INPUTS = ['houseNumber', 'street1', 'street2', 'city', 'postCode', 'name', 'phoneNumber'] as const;
const NUMBERS = { postCode: withoutSpaces, phoneNumber: nationalNumberOf };
const POSTCODE_LENGTH = 5;
export const LONGEST_CITY = 50;

/** The form for an address and its recipient. */
export function Address({ form, progress, isLoading, lastKey = 'next', ...options }: AddressProps) {
  const dispatch = useAppDispatch();
  const { valid, handleSubmit } = useForm(form, options);
  const { inOrder } = useFieldOrder(INPUTS);

  // Shows the errors of prefilled fields at once. An empty field shows its error after the customer has left it.
  const markFilled = useEffectEvent(() => {
    dispatch(touchFields(form, ...INPUTS.filter(name => options.initialValues?.[name])));
  });
  useEffect(() => {
    void loadPostcodes();
    markFilled();
  }, []);
  const missing = options.validate?.({}) ?? {};

  function fillFromPostcode(postcode: string) {
    const place = postcode.length === POSTCODE_LENGTH && findPostcode(postcode);
    if (!place || !place.found) return;
    dispatch(changeField(form, 'stateOrProvince', place.state));
    dispatch(changeField(form, 'city', place.city));
  }

  function field(name: (typeof INPUTS)[number], placeholder: string, props?: Partial<HoshiInputPropsType>) {
    const isNumber = name === 'postCode' || name === 'phoneNumber';
    return (
      <Field
        form={form}
        name={name}
        component={FormInput}
        normalize={isNumber ? NUMBERS[name] : undefined}
        keyboardType={isNumber ? 'phone-pad' : 'default'}
        placeholder={missing[name] ? placeholder : asOptional(placeholder)}
        contextMenuHidden
        {...inOrder(name)}
        {...props}
      />
    );
  }

  return (
    <FooterPage
      header={progress && <StepProgressBar {...progress} />}
      footer={<SubmitButton text={t('next')} valid={valid} isLoading={isLoading} onPress={handleSubmit} />}
    >
      <FormSection glyph="location" title={t('SignUp.DeliveryAddress.form.address')}>
        {field('houseNumber', t('SignUp.DeliveryAddress.form.houseNumber'))}
        {field('street1', t('SignUp.DeliveryAddress.form.street1'))}
        {field('street2', t('SignUp.DeliveryAddress.form.street2'))}
        {field('city', t('SignUp.DeliveryAddress.form.city'), { maxLength: LONGEST_CITY })}
        <FieldPair secondShare={1.4}>
          {field('postCode', t('SignUp.DeliveryAddress.form.postCode'), { onChangeText: fillFromPostcode })}
          <Field form={form} name="stateOrProvince" component={StatePicker} />
        </FieldPair>
      </FormSection>
      <FormSection glyph="user" title={t('SignUp.DeliveryAddress.form.recipient')}>
        {field('name', t('SignUp.DeliveryContact.contactName'), { autoFocus: true, autoCapitalize: 'words' })}
        {field('phoneNumber', t('SignUp.DeliveryContact.phoneNumber'), { returnKeyType: lastKey })}
      </FormSection>
    </FooterPage>
  );
}
