import { useIsFocused } from '@react-navigation/native';
import { useEffect, type ReactNode } from 'react';

import { back } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { currentLoyaltyTypeStateSelector, REWARDS_LIST, type RewardDescriptor } from '../../state';

/** Passes the card that the customer is redeeming to one of the claim's pages. If there is none, it goes back. */
export function ClaimOf({ children }: { children: (card: RewardDescriptor) => ReactNode }) {
  const type = useAppSelector(currentLoyaltyTypeStateSelector);
  const card = REWARDS_LIST.find(reward => reward.type === type);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!card && isFocused) back();
  }, [card, isFocused]);
  return card ? children(card) : null;
}
