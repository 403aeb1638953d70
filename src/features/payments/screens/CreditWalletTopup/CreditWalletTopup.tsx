import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { customPaymentMeanSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { FooterPage, Heading, Icon, ListItemOption, SubmitButton, useThemeColors } from '@/kit';
import { FormatService } from '@/services/format';
import { Field, useForm, type FormName } from '@/services/forms';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { markSize, methodRow } from '../../components/methodRows';
import {
  canCreditFromMeanSelector,
  isPaymentRunningSelector,
  setPaymentAmount,
  setPaymentMethod,
  topUpWallet,
  walletFormMethodSelector,
} from '../../state';
import { AmountInput } from './AmountInput';

interface Values {
  amount?: string;
}

const form: FormName<Values> = 'creditWalletTopup';

const validate = ({ amount }: Values) => ({ amount: ValidationService.validateAddMoney(amount) });

/** In milliseconds. Lets the keyboard close before a payment's screen opens. */
const KEYBOARD_DELAY = 400;

/** Starts the payment once the keyboard has closed. If the customer leaves the page before that, she pays nothing. */
function usePaymentAfterKeyboard() {
  const dispatch = useAppDispatch();
  const [cents, setCents] = useState<number>();

  useFocusEffect(
    useCallback(() => {
      if (cents === undefined) return;
      const timer = setTimeout(() => {
        dispatch(setPaymentAmount(cents));
        dispatch(topUpWallet());
        setCents(undefined);
      }, KEYBOARD_DELAY);
      return () => {
        clearTimeout(timer);
        setCents(undefined);
      };
    }, [cents, dispatch]),
  );

  return { isAboutToPay: cents !== undefined, pay: setCents };
}

/** Returns the chosen method. If there is none, it chooses the registered means. */
function useMethod() {
  const dispatch = useAppDispatch();
  const method = useAppSelector(walletFormMethodSelector);
  const offersMean = useAppSelector(canCreditFromMeanSelector);
  // Not while the receipt lies over the form: the stored balance may still be the old one.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && !method && offersMean) dispatch(setPaymentMethod('default'));
  }, [isFocused, method, offersMean, dispatch]);
  return method;
}

export function CreditWalletTopup() {
  const { colors } = useThemeColors();
  const method = useMethod();
  const mean = useAppSelector(customPaymentMeanSelector);
  const { isAboutToPay, pay } = usePaymentAfterKeyboard();
  const isBusy = useAppSelector(isPaymentRunningSelector) || isAboutToPay;

  const { valid, handleSubmit } = useForm(form, {
    initialValues: {},
    validate,
    onSubmit({ amount }) {
      if (!method || isBusy) return;
      Keyboard.dismiss();
      pay(FormatService.formatCentsToUnit(amount));
    },
  });
  const isReady = valid && method !== null;

  return (
    <FooterPage
      footer={
        <SubmitButton
          text={t('Dashboard.CreditWalletTopup.confirm')}
          valid={isReady}
          isLoading={isBusy}
          onPress={handleSubmit}
        />
      }
    >
      <Heading size={16} mb={12}>
        {t('SelectPayment.insertAmount')}
      </Heading>
      <Field
        form={form}
        name="amount"
        component={AmountInput}
        normalize={FormatService.withDecimalPoint}
        isLocked={isBusy}
        onGo={handleSubmit}
      />
      <Heading size={16} mt={4} mb={12}>
        {t('SelectPayment.title')}
      </Heading>
      <ListItemOption
        {...markSize}
        {...(method ? methodRow(method, mean) : { title: t('SelectPayment.title'), icon: 'payment-card' })}
        style={method && { borderColor: colors.linePrimary }}
        testID="wallet-means"
        disabled={isBusy}
        additionalRight={<Icon name="arrow-down" size={20} color={colors.textGray} />}
        onPress={() => navigate('selectPaymentDuringCreditWallet')}
      />
    </FooterPage>
  );
}
