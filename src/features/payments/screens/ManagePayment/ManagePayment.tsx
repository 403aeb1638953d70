import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { customPaymentMeanListSelector, customPaymentMeanSelector } from '@/features/account/state';
import { t } from '@/i18n';
import {
  ActivityIndicator,
  Button,
  FooterPage,
  FullButton,
  GenericPostRequestModal,
  HeaderIcon,
  ListState,
  Notice,
  StatusEmblem,
  useThemeColors,
} from '@/kit';
import type { ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { managedCard, removePaymentMean } from '../../state';
import { PaymentRow } from './PaymentRow';

function useRegistration() {
  const dispatch = useAppDispatch();
  return {
    isStarting: useIsLoading('refreshPaymentDetails'),
    start: () => dispatch(managedCard.refreshPaymentDetails()),
  };
}

function HeaderAddPayment() {
  const { colors } = useThemeColors();
  const { isStarting, start } = useRegistration();
  return (
    <Button
      testID="addPaymentMethod"
      aria-label={t('Dashboard.managePayment.addPaymentMean')}
      aria-busy={isStarting}
      disabled={isStarting}
      activeOpacity={0.6}
      onPress={start}
      style={styles.add}
    >
      {isStarting ? <ActivityIndicator aria-hidden color={colors.textGray} /> : <HeaderIcon name="add" size={24} />}
    </Button>
  );
}

function AddButton() {
  const { isStarting, start } = useRegistration();
  return (
    <FullButton
      gradient={!isStarting}
      inactiveColors={isStarting}
      isLoading={isStarting}
      text={t('Dashboard.managePayment.addPaymentMean')}
      onPress={start}
    />
  );
}

/** The customer's cards and PayPal accounts. */
export function ManagePayment({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const means = useAppSelector(customPaymentMeanListSelector);
  const defaultMean = useAppSelector(customPaymentMeanSelector);
  const isEmpty = means?.length === 0;

  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => AppConfig.canAddLines && <HeaderAddPayment /> }),
    [navigation],
  );

  return (
    <FooterPage footer={isEmpty && <AddButton />}>
      {!means && <ListState status="loading" placeholders={{ count: 1, height: 92 }} />}
      {isEmpty && (
        <Notice
          visual={<StatusEmblem status="failed" />}
          title={t('Dashboard.managePayment.noPaymentMeanTitle')}
          text={t('Dashboard.managePayment.noPaymentMeanSubtext')}
        />
      )}
      {means?.map(mean => (
        <PaymentRow
          key={mean.ouid}
          item={mean}
          isDefault={mean.ouid === defaultMean?.ouid}
          onDelete={item => dispatch(removePaymentMean(item))}
        />
      ))}
      <GenericPostRequestModal loadingSelector="removePayment" />
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  add: { width: 44, height: 44, marginEnd: 8, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
});
