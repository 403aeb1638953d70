import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { t } from '@/i18n';
import { FooterPage, FullButton, Heading, HoshiInput, Text } from '@/kit';
import { Field, useForm, type FormName } from '@/services/forms';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { DeliveryStep } from '../../components/deliverySteps';
import {
  deliveryInstructionSelector,
  deliveryMethodSelector,
  isExpress,
  openNextOrderPage,
  setDeliveryInstruction,
} from '../../state';
import { Choice } from './Choice';

const deliveryContactForm: FormName<{ deliveryInstruction?: string }> = 'deliveryContact';

/** Milliseconds in which the keyboard closes before the checkout opens. */
const KEYBOARD_DELAY = 200;

/** The page for the customer's remark to the rider. */
export function DeliveryContact() {
  const dispatch = useAppDispatch();
  const method = useAppSelector(deliveryMethodSelector);
  const [isSubmitting, setSubmitting] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useFocusEffect(
    useCallback(() => {
      setSubmitting(false);
      return () => clearTimeout(timer.current);
    }, []),
  );

  const { handleSubmit } = useForm(deliveryContactForm, {
    initialValues: { deliveryInstruction: useAppSelector(deliveryInstructionSelector) },
    onSubmit({ deliveryInstruction = '' }) {
      setSubmitting(true);
      Keyboard.dismiss();
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        dispatch(setDeliveryInstruction(deliveryInstruction));
        dispatch(openNextOrderPage('deliveryContact'));
      }, KEYBOARD_DELAY);
    },
  });

  return (
    <FooterPage
      header={<DeliveryStep />}
      footer={<FullButton gradient text={t('next')} isLoading={isSubmitting} onPress={handleSubmit} />}
    >
      <Heading gray size={16} mb={16} textAlign="center">
        {t('SignUp.DeliveryMethod.youSelected')}
      </Heading>
      {method && <Choice choice={method} />}
      {method && isExpress(method.type) && (
        <Field
          form={deliveryContactForm}
          name="deliveryInstruction"
          component={HoshiInput}
          inlineLabel
          placeholder={t('SignUp.DeliveryContact.deliveryInstructions')}
          returnKeyType="go"
          onSubmitEditing={handleSubmit}
        />
      )}
      <Text gray size={12} mt={8}>
        {t('SignUp.DeliveryContact.simCardDelivery')}
      </Text>
    </FooterPage>
  );
}
