import type { ReactNode } from 'react';

import { t } from '@/i18n';
import { OfferButton } from '@/kit';
import type { AvailableTopUps } from '@/platform';
import { openAnew } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { availableHotspotTopUpsSelector, availableNormalTopUpsSelector } from '../../state';
import { useBasketBill, useValidityLine } from '../parts/hooks';
import { TopUp } from './TopUp';

interface BoosterTopUpProps {
  title: 'booster' | 'hotspot';
  groups: AvailableTopUps;
  intro?: ReactNode;
}

/** The customer only fills her basket here. She pays on the confirmation page. */
function BoosterTopUp({ title, ...page }: BoosterTopUpProps) {
  const { price } = useBasketBill();
  const confirm = () => openAnew('topUpConfirmation', { title, basePlanNotRequired: true });
  return (
    <TopUp
      {...page}
      summary={{ label: t('yourTopUp'), additionalMessage: useValidityLine() }}
      controls={<OfferButton text={t('confirm')} disabled={price === 0} onPress={confirm} />}
    />
  );
}

export const NormalTopUp = ({ intro }: { intro?: ReactNode }) => (
  <BoosterTopUp title="booster" groups={useAppSelector(availableNormalTopUpsSelector)} intro={intro} />
);

export const TopUpHotspot = () => (
  <BoosterTopUp title="hotspot" groups={useAppSelector(availableHotspotTopUpsSelector)} />
);
