import { useState } from 'react';

import { customerSelector } from '@/features/account/state';
import { availableAddonsTopUpsSelector } from '@/features/topup/state';
import { has } from '@/i18n';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';
import { useTurn } from '@/services/turns';

import { ackCny, currentLineStateSelector, runningOrdersSelector } from '../../../state';
import type { PromoModalProps } from './PromoModal';

const ORDINARY_OFFERS = ['DATA', 'VOICE', 'SMS'];

/** Whether the promotion is for this customer. Undefined until the app can tell. */
function isPromotionDueSelector(state: RootState) {
  const customer = customerSelector(state);
  if (!customer || currentLineStateSelector(state) !== 'inUse') return undefined;
  // The app sends true, but the platform stores it as a text.
  if (customer.login?.customerPreference?.characteristics?.ackCny2026 === 'true') return false;

  const offers = availableAddonsTopUpsSelector(state);
  return offers.length === 0 ? undefined : offers.some(({ type }) => !ORDINARY_OFFERS.includes(type));
}

/** Decides once, after the page's first load, whether to show the promotion. Returns the sheet's props. */
export function usePromotion({ wasLoadedAhead }: { wasLoadedAhead: boolean }): PromoModalProps {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboard');
  const isDue = useAppSelector(isPromotionDueSelector);

  // Wait for a load: when the page opens again, the customer may have dismissed the promotion since the last one.
  const [hasLoadBegun, setHasLoadBegun] = useState(wasLoadedAhead);
  if (isLoading && !hasLoadBegun) setHasLoadBegun(true);

  const [isShown, setIsShown] = useState<boolean>();
  if (isShown === undefined && isDue !== undefined && hasLoadBegun && !isLoading) setIsShown(isDue);

  // The notice about the end of an order comes first.
  const isBuying = useAppSelector(state => runningOrdersSelector(state).length > 0);
  // The promotion's texts are only in the label files.
  const isWanted = Boolean(isShown) && !isLoading && !isBuying && has('promo.modal.showOffers');
  return {
    visible: useTurn('promotion', isWanted),
    onClose: () => setIsShown(false),
    onHideForever() {
      dispatch(ackCny());
      setIsShown(false);
    },
  };
}
