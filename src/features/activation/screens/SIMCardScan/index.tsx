import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { FirstActivationStep } from '@/features/ordering/components';
import { t } from '@/i18n';
import { AboveKeyboard, GradientPage, HoshiInput, Icon, PageFooter, SubmitButton, Text } from '@/kit';
import { digitsOf } from '@/services/format/digits';
import { changeField, Field, submitErrorsSelector, useForm } from '@/services/forms';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { confirmSIMCardNumber, simCardForm, type SimCardValues } from '../../state';
import { PhotoScan } from './PhotoScan';
import { Scanner } from './Scanner';

const SERIAL_LENGTH = 18;
/** The field has no `maxLength`, which would count the spaces of a pasted number. */
const serialIn = (text: string) => digitsOf(text).slice(0, SERIAL_LENGTH);
/** Also matches the longer serials of other operators, which may end in F. The field then says what is wrong. */
const SERIAL = /^\d{18,20}F?$/i;
/** Milliseconds in which the customer sees the scanned serial before it is sent. */
const SUBMIT_DELAY = 400;

const initialValues: SimCardValues = { number: '' };
const validate = ({ number }: SimCardValues) => ({ number: ValidationService.validateSIMNumber(number) });

const generateTestSimSerial = () => `${AppConfig.TEST_SIM_PREFIX ?? ''}${1110 + Math.floor(Math.random() * 999)}`;

export function SIMCardScan() {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('confirmSimCardNumber');
  const form = useForm(simCardForm, {
    initialValues,
    validate,
    onSubmit: values => void (isLoading || dispatch(confirmSIMCardNumber(values))),
  });
  const isRefused = useAppSelector(state => 'number' in submitErrorsSelector(state, simCardForm).fields);
  const hasScanned = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function enter(serial: string) {
    dispatch(changeField(simCardForm, 'number', serial));
    timer.current = setTimeout(form.handleSubmit, SUBMIT_DELAY);
  }

  function takeFirstSerial(data: string) {
    if (hasScanned.current || !SERIAL.test(data)) return;
    hasScanned.current = true;
    enter(data);
  }

  const enterTestSerial = AppConfig.areCheatCodesEnabled ? () => enter(generateTestSimSerial()) : undefined;

  return (
    <GradientPage dismissKeyboard>
      <AboveKeyboard>
        {platform.isPhone ? (
          <Scanner header={<FirstActivationStep lightContent />} onBarcode={takeFirstSerial} />
        ) : (
          <PhotoScan onBarcode={enter} />
        )}
        <PageFooter>
          <Text gray uppercase size={11} onLongPress={enterTestSerial} style={styles.heading}>
            <Text bold gray size={13}>
              {t('SignUp.SIMCardManual.cantScan')}
            </Text>
            {'\n'}
            {t('SignUp.SIMCardManual.enterNumber')}
          </Text>
          <View style={styles.field}>
            <Field
              form={simCardForm}
              name="number"
              component={HoshiInput}
              type="digits"
              placeholder={t('SignUp.SIMCardScan.enterNumber')}
              normalize={serialIn}
              autoCorrect={false}
              returnKeyType="go"
              onSubmitEditing={form.handleSubmit}
              errorNumberOfLines={2}
              icon={form.valid && !isRefused && <Icon name="check" size={20} color={currentTheme.successColor} />}
            />
          </View>
          <SubmitButton
            valid={form.valid}
            text={t('next')}
            isLoading={isLoading}
            onPress={form.handleSubmit}
            onLongPress={enterTestSerial}
            delayLongPress={1500}
          />
        </PageFooter>
      </AboveKeyboard>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  heading: { lineHeight: 19 },
  // Leaves room for an error message.
  field: { minHeight: 76, marginBottom: -6 },
});
