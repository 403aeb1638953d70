import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useStore } from 'react-redux';

import { clearPersonalInfo, hasModifiedIdNumber } from '@/features/account/state';
import { ActivationStep, useFieldOrder } from '@/features/ordering/components';
import { FooterPage, type FormScroll } from '@/kit';
import { trackAnalyticsEvent } from '@/services/analytics';
import { ruleErrorsSelector, useForm } from '@/services/forms';
import { navigate, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, type RootState } from '@/services/store';

import { confirmPersonalInfo } from '../../../state';
import { Buttons } from './Buttons';
import {
  editableFields,
  formActivatePersonalInfoSelector,
  personalInfoForm as form,
  validatePersonalInfo,
  type PersonalInfo,
} from './form';
import { AddressSection, INPUTS, PersonSection } from './sections';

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

  // Leaving the form undoes the scan. A finished identity check removes the form with a "RESET" and keeps the data.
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

  return (
    <FooterPage
      ref={scroll}
      header={<ActivationStep at="identity" />}
      footer={<Buttons onNext={submit} onRescan={goToPassportCheck} />}
    >
      <PersonSection inOrder={inOrder} editable={editable} />
      <AddressSection inOrder={inOrder} onSubmit={submit} />
    </FooterPage>
  );
}
