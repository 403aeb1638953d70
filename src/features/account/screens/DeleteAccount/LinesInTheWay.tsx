import { useState } from 'react';

import { heldSubscriptionsSelector } from '@/features/dashboard/state';
import { LineCard } from '@/features/lines/components';
import { t } from '@/i18n';
import { FullButton, HelpModal, Text } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { Emblem, Layout, Title } from './parts';

/** Explains that the account can't be deleted yet, and shows the lines that the customer must terminate first. */
export function LinesInTheWay() {
  const subscriptions = useAppSelector(heldSubscriptionsSelector);
  const [showsHelp, setShowsHelp] = useState(false);

  return (
    <Layout
      footer={
        <>
          <FullButton
            gradient
            testID="goToManageLinesButton"
            text={t('deleteAccount.goToManageLines')}
            onPress={() => navigate('lineSelector')}
          />
          <FullButton
            secondaryButtonColors
            testID="getHelpButton"
            text={t('getHelp')}
            onPress={() => setShowsHelp(true)}
          />
        </>
      }
    >
      <Emblem />
      <Title>{t('deleteAccount.lineActive')}</Title>
      <Text gray textAlign="center" mb={8} style={{ lineHeight: 21 }}>
        {t('deleteAccount.lineActiveDesc')}
      </Text>
      {subscriptions.map(
        subscription => subscription.plan && <LineCard key={subscription.ouid} subscription={subscription} />,
      )}
      <HelpModal visible={showsHelp} press={() => setShowsHelp(false)} />
    </Layout>
  );
}
