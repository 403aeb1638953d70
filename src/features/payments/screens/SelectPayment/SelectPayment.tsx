import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';

import { platform } from '@/config/platform';
import { customPaymentMeanSelector, isLoggedInSelector } from '@/features/account/state';
import type { Progress } from '@/features/ordering/components';
import { BillRow } from '@/features/plans/components';
import { t } from '@/i18n';
import { ActivityIndicator, FooterPage, ListItemOption, StepProgressBar, Text } from '@/kit';
import { priceText } from '@/services/format/prices';
import type { ScreenProps } from '@/services/navigation';
import { useAppSelector, type RootState } from '@/services/store';

import { markSize, methodRow } from '../../components/methodRows';
import { PaymentCover } from '../../components/PaymentCover';
import { RectangularBorderPaymentUI } from '../../components/RectangularBorderPaymentUI';
import { useBackWhenOver } from '../../components/useBackWhenOver';
import {
  canCreditFromMeanSelector,
  canUseGateway,
  doCreditsCoverSelector,
  isOrderRunningSelector,
  isPaymentRunningSelector,
  type SelectedPaymentMethod,
} from '../../state';

interface SelectPaymentProps {
  /** Undefined if the purchase has no other steps. */
  progress?: Progress;
  /** The amount in cents that the customer pays by choosing. Undefined if the page only stores her choice. */
  dueNow?: number | null;
  onChoose: (method: SelectedPaymentMethod) => void;
}

const GATEWAY_METHODS = ['onlinebanking', 'TNG-EWALLET', 'GrabPay', 'BOOST', 'alipay'] as const;

/** Blocks the way back until the gateway or the card page opens. Otherwise she could change the purchase meanwhile. */
function useStayWhile(isStarting: boolean) {
  const navigation = useNavigation<ScreenProps['navigation']>();
  useEffect(() => {
    if (!isStarting) return;
    return navigation.addListener('beforeRemove', event => {
      const { type } = event.data.action;
      if (navigation.isFocused() && (type === 'GO_BACK' || type === 'POP')) event.preventDefault();
    });
  }, [isStarting, navigation]);
}

function Guarantee() {
  return (
    <RectangularBorderPaymentUI>
      <Text bold textAlign="center">
        {t('SignUp.RegisterPaymentDetails.subtitle')}
      </Text>
      <Text gray size={13} textAlign="center">
        {t('SignUp.RegisterPaymentDetails.data')}
      </Text>
    </RectangularBorderPaymentUI>
  );
}

export function SelectPayment({ progress, dueNow, onChoose }: SelectPaymentProps) {
  const store = useStore<RootState>();
  const navigation = useNavigation();
  const mean = useAppSelector(customPaymentMeanSelector);
  const offersMean = useAppSelector(canCreditFromMeanSelector);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const isRunning = useAppSelector(isPaymentRunningSelector);
  const isOrderRunning = useAppSelector(isOrderRunningSelector);
  const [marked, setMarked] = useState<SelectedPaymentMethod>();

  const isCovered = useAppSelector(state => Boolean(dueNow && doCreditsCoverSelector(state, dueNow)));
  const isOver = useBackWhenOver({ isCovered });
  useStayWhile(isRunning && !isOrderRunning);

  const hasGateway = canUseGateway();
  const methods = [
    ...(offersMean ? ['default' as const] : []),
    'creditcard' as const,
    ...(hasGateway ? GATEWAY_METHODS : []),
  ];
  const recommendsCard = hasGateway && isLoggedIn && !mean;

  function choose(method: SelectedPaymentMethod) {
    // A second press may come before the page has rendered the first one.
    if (!navigation.isFocused() || isPaymentRunningSelector(store.getState())) return;
    setMarked(method);
    onChoose(method);
  }

  return (
    <FooterPage header={progress && <StepProgressBar {...progress} />} contentContainerStyle={styles.page}>
      {typeof dueNow === 'number' && <BillRow kind="total" label={t('dueNow')} amount={priceText(dueNow)} />}
      {!mean && <Guarantee />}
      <View role="radiogroup" aria-label={t('SelectPayment.title')} aria-busy={isRunning}>
        {methods.map(method => (
          <ListItemOption
            key={method}
            {...markSize}
            {...methodRow(method, mean)}
            {...(method === 'creditcard' &&
              recommendsCard && { title: t('SelectPayment.creditCardPaypalRecommended') })}
            selected={method === marked}
            disabled={isRunning || isOver}
            noDisabledStyled={method === marked}
            additionalRight={
              <View style={styles.spinner}>{isRunning && method === marked && <ActivityIndicator />}</View>
            }
            onPress={() => choose(method)}
            style={styles.row}
          />
        ))}
      </View>
      {platform.isPhone && <PaymentCover />}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20 },
  row: { minHeight: 68, paddingVertical: 8, marginBottom: 12 },
  // Always takes up its room, so that no name wraps when it appears.
  spinner: { width: 24, alignItems: 'flex-end' },
});
