import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { ActivationStart } from '@/features/activation/components';
import { startActivation } from '@/features/activation/state';
import { hasVisibleSubscriptionsSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { FooterPage, FullButton, HelpModal, Link, Separator, useThemeColors } from '@/kit';
import { back, type ScreenProps } from '@/services/navigation';
import { showWebPage } from '@/services/openWebPage';
import { isRecord } from '@/services/records';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { deliveryResourcesSelector, isReplacementDelivery, type ShownDelivery } from '../../state';
import { actionOf, type DeliveryAction } from './delivery';
import { DeliveryFacts } from './DeliveryFacts';
import { DeliveryTimeline } from './DeliveryTimeline';

const titleOf = ({ deliveryId }: ShownDelivery) => t('Dashboard.Orders.detailTitle', { id: deliveryId });

function ActionButton({ delivery }: { delivery: ShownDelivery }) {
  const dispatch = useAppDispatch();
  const hasLine = useAppSelector(hasVisibleSubscriptionsSelector);
  const isReplacement = useAppSelector(state => isReplacementDelivery(state, delivery.ouid));
  const canActivateSIM = Boolean(AppConfig.canActivateSIM);
  const action = actionOf(delivery, { canActivateSIM, hasLine, isReplacement });

  const buttonsWith = (start: () => void): Record<DeliveryAction, { text: string; onPress: () => void }> => ({
    activate: { text: t('Dashboard.Orders.activateSimNow'), onPress: start },
    activateReplacement: {
      text: t(canActivateSIM ? 'Dashboard.Orders.activateSimNow' : 'activateReplacementSIM'),
      onPress: () => dispatch(startActivation({ purpose: 'replacement' })),
    },
    track: {
      text: t('Dashboard.Orders.trackDeliveryProgress'),
      onPress: () => showWebPage(delivery.trackingLink, titleOf(delivery)),
    },
  });
  return (
    action && <ActivationStart>{start => <FullButton gradient {...buttonsWith(start)[action]} />}</ActivationStart>
  );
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

/** Shows one delivery. Takes only its id from `data`, as a link can set that. The rest comes from the store. */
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
