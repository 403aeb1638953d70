import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useStore } from 'react-redux';

import { clearPersonalInfo, confirmPersonalInfo, hasModifiedIdNumber } from '@/features/account/state';
import { FieldPair, FormInput, FormSection, LONGEST_CITY, useFieldOrder } from '@/features/ordering/components';
import { t } from '@/i18n';
import { FooterPage, StepProgressBar, type FormScroll } from '@/kit';
import { trackAnalyticsEvent } from '@/services/analytics';
import { FormatService } from '@/services/format';
import { Field, ruleErrorsSelector, useForm } from '@/services/forms';
import { navigate, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, type RootState } from '@/services/store';

import { CHECK_STEP } from '../look';
import { Buttons } from './Buttons';
import {
  editableFields,
  formActivatePersonalInfoSelector,
  personalInfoForm as form,
  validatePersonalInfo,
  type PersonalInfo,
} from './form';
import { AmendIdNote, BillingCheckbox, BirthdateInput, GenderRadioButtons, LockableInput } from './inputs';

const INPUTS = [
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

function nameOfType(type: string) {
  if (type === 'IDENTITY_CARD') return t('SignUp.ConfirmPersonalInfo.idCard');
  return t(type === 'PASSPORT' ? 'SignUp.ConfirmPersonalInfo.passport' : 'SignUp.ConfirmPersonalInfo.id');
}

/** The customer checks and corrects what was read from the document. */
export function ConfirmPersonalInfo({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const scroll = useRef<FormScroll>(null);
  const [initialValues] = useState(() => formActivatePersonalInfoSelector(store.getState()));
  const editable = editableFields(initialValues);
  const { inOrder, inputOf } = useFieldOrder(INPUTS, [
    !editable.nationality && 'nationality',
    !editable.idNumber && 'identification.identificationId',
  ]);

  // However the form is left, the scan is undone. Only a finished check takes it out of the way back by a reset.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        if (data.action.type !== 'RESET') dispatch(clearPersonalInfo());
      }),
    [navigation, dispatch],
  );

  function confirm(values: PersonalInfo) {
    const { identificationId } = initialValues.identification ?? {};
    if (values.identification?.identificationId !== identificationId) dispatch(hasModifiedIdNumber());
    dispatch(confirmPersonalInfo(values));
  }

  const { handleSubmit } = useForm(form, { initialValues, validate: validatePersonalInfo, onSubmit: confirm });

  function submit() {
    Keyboard.dismiss();
    const { fields } = ruleErrorsSelector(store.getState(), form);
    const firstWrong = fields.gender ? 'fullName' : INPUTS.find(name => fields[name]);
    handleSubmit();
    if (firstWrong) scroll.current?.showField(inputOf(firstWrong));
  }

  function goToPassportCheck() {
    trackAnalyticsEvent('ekyc_process_start');
    navigate('passportCheck', { replaceRoute: true });
  }

  const field = (name: (typeof INPUTS)[number]) => ({ form, name, ...inOrder(name) });

  return (
    <FooterPage
      ref={scroll}
      header={<StepProgressBar {...CHECK_STEP} />}
      footer={<Buttons onNext={submit} onRescan={goToPassportCheck} />}
    >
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
            placeholder={t('SignUp.ConfirmPersonalInfo.idNumber')}
          />
        </FieldPair>
        {editable.idNumber && <AmendIdNote />}
      </FormSection>
      <FormSection glyph="location" title={t('SignUp.ConfirmPersonalInfo.address')}>
        <Field
          {...field('idAddress.street1')}
          component={FormInput}
          placeholder={t('SignUp.DeliveryAddress.form.street1')}
        />
        <Field
          {...field('idAddress.street2')}
          component={FormInput}
          placeholder={t('SignUp.DeliveryAddress.form.street2')}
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
            placeholder={t('SignUp.DeliveryAddress.form.postCode')}
          />
          <Field
            {...field('idAddress.stateOrProvince')}
            component={FormInput}
            placeholder={t('SignUp.DeliveryAddress.form.region')}
            returnKeyType="go"
            onSubmitEditing={submit}
          />
        </FieldPair>
        <Field form={form} name="useAddressAsBilling" component={BillingCheckbox} />
      </FormSection>
    </FooterPage>
  );
}
