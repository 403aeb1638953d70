import { useEffect } from 'react';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { fetchCustomer } from '@/features/account/state';
import { startActivation } from '@/features/activation/state';
import {
  areSubscriptionsKnownSelector,
  heldSubscriptionsSelector,
  subscriptionsToActivateWithPlanSelector,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import { FooterPage, FullButton, Illustration, ListState, Notice, RefreshControl, useThemeColors } from '@/kit';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';

import { LinesUnread } from '../../components/LinesUnread';
import {
  deliveryResourcesSelector,
  fetchDeliveryResources,
  lastDeliveriesReadSelector,
  refreshDeliveryResources,
} from '../../state';
import { PendingDeliveryPanel } from './PendingDeliveryPanel';

const PLACEHOLDERS = { count: 3, height: 96 };

type Content = 'deliveries' | 'loading' | 'failed' | 'linesUnread' | 'empty' | 'noSim';

function contentSelector(state: RootState): Content {
  if (deliveryResourcesSelector(state).length > 0) return 'deliveries';
  const read = lastDeliveriesReadSelector(state);
  if (read !== 'succeeded') return read === 'failed' ? 'failed' : 'loading';
  if (!areSubscriptionsKnownSelector(state)) return 'linesUnread';
  const lines = [...heldSubscriptionsSelector(state), ...subscriptionsToActivateWithPlanSelector(state)];
  return lines.length > 0 ? 'empty' : 'noSim';
}

function NoPendingDeliveryPanel() {
  const { dark } = useThemeColors();
  return (
    <Notice
      visual={<Illustration source={dark ? currentTheme.noSIMWhite : currentTheme.noSIM} side={150} />}
      title={t('Dashboard.NoPendingDeliveryPanel.title')}
      text={t('Dashboard.NoPendingDeliveryPanel.description')}
    />
  );
}

function ActivateButton() {
  const dispatch = useAppDispatch();
  return (
    <FullButton
      gradient
      text={t('Dashboard.NoPendingDeliveryPanel.activateSim')}
      onPress={() => dispatch(startActivation({ purpose: 'newLine' }))}
    />
  );
}

function Body({ content }: { content: Content }) {
  const dispatch = useAppDispatch();
  const deliveries = useAppSelector(deliveryResourcesSelector);
  const isLoading = useIsLoading('getDeliveryResources');

  if (content === 'deliveries') return deliveries.map(each => <PendingDeliveryPanel key={each.ouid} delivery={each} />);
  if (content === 'linesUnread') return <LinesUnread placeholders={PLACEHOLDERS} />;
  if (content === 'noSim') return <NoPendingDeliveryPanel />;
  return (
    <ListState
      status={content === 'failed' && isLoading ? 'loading' : content}
      placeholders={PLACEHOLDERS}
      emptyGlyph="confirm-cart"
      emptyText={t('Dashboard.Orders.noOrders')}
      onRetry={() => dispatch(refreshDeliveryResources())}
    />
  );
}

/** The customer's SIM deliveries, newest first. */
export function Orders() {
  const dispatch = useAppDispatch();
  const content = useAppSelector(contentSelector);
  const isLoading = useIsLoading('getDeliveryResources');
  const canActivate = AppConfig.canActivateSIM && AppConfig.canActivateWithAnAccountWithoutSubscriptions;

  useEffect(() => {
    dispatch(fetchCustomer());
    dispatch(fetchDeliveryResources());
  }, [dispatch]);

  return (
    <FooterPage
      footer={content === 'noSim' && canActivate && <ActivateButton />}
      refreshControl={
        <RefreshControl
          // For these two, the page shows placeholders during a load.
          refreshing={isLoading && content !== 'loading' && content !== 'failed'}
          onRefresh={() => dispatch(refreshDeliveryResources())}
        />
      }
    >
      <Body content={content} />
    </FooterPage>
  );
}
