import { useState } from 'react';
import { View } from 'react-native';

import { CS, useThemeColors } from '@/kit';
import type { ScreenProps } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { availableAddonsTopUpsSelector } from '../../state';
import { AddonsBooster } from './AddonsBooster';
import { NormalTopUp } from './boosters';
import { PromoCard } from './PromoCard';
import { PromoTabs, type PromoPage } from './PromoTabs';

/** The boosters, and the add-ons on a second tab if there are any. */
export function PromoTabsContainer({ route }: ScreenProps) {
  const { colors } = useThemeColors();
  const hasAddOns = useAppSelector(availableAddonsTopUpsSelector).length > 0;
  // From a link, the flag is a text.
  const [page, setPage] = useState<PromoPage>(String(route.params?.switchToPromo) === 'true' ? 'promo' : 'booster');

  // The booster page must keep its place in the tree when the tabs appear. Otherwise it would mount again and empty the
  // basket.
  return (
    <View style={[CS.flex, { backgroundColor: colors.background }]}>
      {hasAddOns && <PromoTabs value={page} onChange={setPage} />}
      {hasAddOns && page === 'promo' ? (
        <AddonsBooster />
      ) : (
        <NormalTopUp intro={hasAddOns && <PromoCard onPress={() => setPage('promo')} />} />
      )}
    </View>
  );
}
