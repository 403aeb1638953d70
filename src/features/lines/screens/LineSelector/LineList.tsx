import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  areSubscriptionsKnownSelector,
  currentSubscriptionOuidSelector,
  heldSubscriptionsSelector,
  isSubscriptionVisible,
  selectSubscription,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import { ListState } from '@/kit';
import type { Ouid } from '@/platform';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { LinesUnread } from '../../components/LinesUnread';
import { LineMenu } from './LineMenu';
import { LineRow, ROW_HEIGHT } from './LineRow';

export function LineList() {
  const dispatch = useAppDispatch();
  const subscriptions = useAppSelector(heldSubscriptionsSelector);
  const areKnown = useAppSelector(areSubscriptionsKnownSelector);
  const current = useAppSelector(currentSubscriptionOuidSelector);
  const [menu, setMenu] = useState<{ ouid: Ouid; isOpen: boolean }>();

  if (!areKnown) return <LinesUnread placeholders={{ count: 3, height: ROW_HEIGHT }} />;
  if (subscriptions.length === 0) {
    return <ListState status="empty" emptyGlyph="sim-card" emptyText={t('LineSelector.noLinesYet')} />;
  }

  const menuLine = subscriptions.find(({ ouid }) => ouid === menu?.ouid);
  return (
    <>
      <View role="radiogroup" aria-label={t('LineSelector.myLines')} style={styles.list}>
        {subscriptions.map(subscription => (
          <LineRow
            key={subscription.ouid}
            subscription={subscription}
            selected={subscription.ouid === current}
            onSelect={() => dispatch(selectSubscription(subscription))}
            onOpenMenu={
              isSubscriptionVisible(subscription) ? () => setMenu({ ouid: subscription.ouid, isOpen: true }) : undefined
            }
          />
        ))}
      </View>
      {menu && menuLine && (
        <LineMenu visible={menu.isOpen} subscription={menuLine} onClose={() => setMenu({ ...menu, isOpen: false })} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ list: { gap: 12 } });
