import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { isSubscriptionVisibleSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { FooterPage, FullButton, HelpModal, Link, Separator, useThemeColors } from '@/kit';
import { back, goToSimActivation, navigate, type ScreenProps } from '@/services/navigation';
import { isRecord } from '@/services/records';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { deliveryResourcesSelector, setNextActionSwapSim, type ShownDelivery } from '../../state';
import { startSimSwap } from '../shared/startSimSwap';
import { actionOf, type DeliveryAction } from './delivery';
import { DeliveryFacts } from './DeliveryFacts';
import { DeliveryTimeline } from './DeliveryTimeline';

const titleOf = ({ deliveryId }: ShownDelivery) => t('Dashboard.Orders.detailTitle', { id: deliveryId });

function ActionButton({ delivery }: { delivery: ShownDelivery }) {
  const dispatch = useAppDispatch();
  const hasVisibleLine = useAppSelector(isSubscriptionVisibleSelector);
  const action = actionOf(delivery, { canActivateSIM: Boolean(AppConfig.canActivateSIM), hasVisibleLine });

  function activate() {
    // An abandoned swap would take this activation over.
    dispatch(setNextActionSwapSim(null));
    dispatch(goToSimActivation());
  }

  const buttons: Record<DeliveryAction, { text: string; onPress: () => void }> = {
    activate: { text: t('Dashboard.Orders.activateSimNow'), onPress: activate },
    activateReplacement: { text: t('activateReplacementSIM'), onPress: () => dispatch(startSimSwap()) },
    track: {
      text: t('Dashboard.Orders.trackDeliveryProgress'),
      onPress: () => navigate('inAppWebView', { url: delivery.trackingLink, title: titleOf(delivery) }),
    },
  };
  return action && <FullButton gradient {...buttons[action]} />;
}

function HelpLink() {
  const { colors } = useThemeColors();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Link
        emphasizeSubText
        text={t('Dashboard.Orders.haveIssue')}
        onPress={() => setOpen(true)}
        style={[styles.help, { color: colors.textGray }]}
        emphStyle={{ color: colors.textPrimary }}
      />
      <HelpModal visible={isOpen} press={() => setOpen(false)} />
    </>
  );
}

/** One delivery. `data` only says which: what is shown comes from the store, where no link can have put it. */
export function OrderDetails({ navigation, route }: ScreenProps) {
  const { data } = route.params ?? {};
  const delivery = useAppSelector(deliveryResourcesSelector).find(({ ouid }) => isRecord(data) && ouid === data.ouid);
  const title = delivery && titleOf(delivery);

  useLayoutEffect(() => navigation.setOptions({ title: title ?? '' }), [navigation, title]);
  useEffect(() => {
    if (!title) back();
  }, [title]);

  if (!delivery) return null;
  return (
    <FooterPage
      contentContainerStyle={styles.page}
      footer={
        <>
          <ActionButton delivery={delivery} />
          <HelpLink />
        </>
      }
    >
      <DeliveryTimeline status={delivery.status} />
      <Separator noMargin />
      <DeliveryFacts delivery={delivery} />
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, paddingTop: 28 },
  help: { fontSize: 12, fontWeight: 'bold', textTransform: 'uppercase' },
});
