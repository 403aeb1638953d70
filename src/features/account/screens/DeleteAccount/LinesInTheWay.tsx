import { useState } from 'react';

import { visibleSubscriptionsSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { FullButton, HelpModal, SubscriptionSummary, Text } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { formatPrice } from '@/services/format/prices';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { isExemptedFromTaxSelector } from '../../state';
import { Emblem, Layout, Title } from './parts';

function LineCard({ subscription, index }: { subscription: FormattedSubscription; index: number }) {
  const priceKey = useAppSelector(isExemptedFromTaxSelector) ? 'dutyFreeAmount' : 'taxIncludedAmount';
  const { line, options, plan, price, products } = subscription;
  if (!plan?.characteristics) return null;

  const discount = products.find(({ name }) => name.includes('UPFRONT_DISCOUNT_'));
  return (
    <SubscriptionSummary
      selected
      hideLoading
      showLineAlias
      line={line}
      index={index}
      options={options}
      planCharacteristics={plan.characteristics}
      price={formatPrice(price[priceKey])}
      isUpfront={discount !== undefined}
      upfrontValidity={discount?.characteristics?.DURATION}
    />
  );
}

/** The refusal: it shows the lines that must be terminated first. */
export function LinesInTheWay() {
  const subscriptions = useAppSelector(visibleSubscriptionsSelector);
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
      {subscriptions.map((subscription, index) => (
        <LineCard key={subscription.ouid} subscription={subscription} index={index} />
      ))}
      <HelpModal visible={showsHelp} press={() => setShowsHelp(false)} />
    </Layout>
  );
}
