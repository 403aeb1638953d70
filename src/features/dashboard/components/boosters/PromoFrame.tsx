/*
 * Shows the current line's one-time boosters in a card, and nothing if there are none. The usages
 * are filtered with `isBooster`, and `boosterRow` turns each one into the properties of a row,
 * using the available offers for its name and unit. Whether the line can change its options
 * decides both the look of the rows and whether the button works.
 */
import { availableAddonsTopUpsSelector } from '@/features/topup/state';
import { has, t } from '@/i18n';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { canChangePlanOrOptionsOfCurrentSubscriptionSelector, usagesSelector } from '../../state';
import { AllowanceList } from '../allowances/AllowanceList';
import { AllowanceRow } from '../allowances/AllowanceRow';
import { Card, CardHead } from '../card/Card';
import { boosterRow, isBooster } from './boosterRow';

const goToPromotions = () => navigate('topUp', { switchToPromo: true });

/** The current line's one-time boosters. */
export function PromoFrame() {
  // Filtered outside the selector, because a selector that returns a new array each time would
  // cause needless renders.
  const boosters = useAppSelector(usagesSelector).filter(isBooster);
  const offers = useAppSelector(availableAddonsTopUpsSelector);
  const isUsable = useAppSelector(canChangePlanOrOptionsOfCurrentSubscriptionSelector);
  // Must stay below the hooks, which have to run in the same order on every render.
  if (boosters.length === 0) return null;

  // The card's own title is only in the label files, which may not be loaded yet.
  const title = t(has('dailyBooster') ? 'dailyBooster' : 'booster.title');
  const text = t('buyMore');
  return (
    <Card>
      <CardHead
        title={title}
        action={{ text, name: `${text}: ${title}`, onPress: goToPromotions, disabled: !isUsable }}
      />
      <AllowanceList label={title}>
        {boosters.map((booster, position) => (
          <AllowanceRow key={position} {...boosterRow(booster, offers, !isUsable)} />
        ))}
      </AllowanceList>
    </Card>
  );
}
