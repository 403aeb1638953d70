/*
 * Shows a card with one story that opens its details, and an action that opens the list. Without a
 * story there is a placeholder during loading, and otherwise nothing.
 */
import { t } from '@/i18n';
import { navigate } from '@/services/navigation';
import { useAppSelector, useIsLoading } from '@/services/store';

import { whatsNewDashboardSelector } from '../../state';
import { Card, CardHead, CardHeadPlaceholder } from '../card/Card';
import { BannerButton, BannerButtonPlaceholder } from './Banner';

const onViewMore = () => navigate('whatsNewList');

/** Shows the first story, and leads to the others. */
export function WhatsNew() {
  const data = useAppSelector(whatsNewDashboardSelector);
  const isLoading = useIsLoading('dashboardContent');

  // Checked before the loading state, so a story that is already there stays visible during a
  // reload.
  if (data) {
    return (
      <Card>
        <CardHead title={t('Dashboard.WhatsNew.title')} action={{ text: t('viewMore'), onPress: onViewMore }} />
        <BannerButton item={data} onPress={() => navigate('whatsNewDetails', { data })} />
      </Card>
    );
  }
  if (!isLoading) return null;
  return (
    <Card>
      <CardHeadPlaceholder />
      <BannerButtonPlaceholder />
    </Card>
  );
}
