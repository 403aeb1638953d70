import { useState } from 'react';

import { customerSelector } from '@/features/account/state';
import { availableAddonsTopUpsSelector } from '@/features/topup/state';
import { has } from '@/i18n';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';
import { useTurn } from '@/services/turns';

import { ackCny, currentLineStateSelector, runningOrdersSelector } from '../../../state';
import type { PromoModalProps } from './PromoModal';

const ORDINARY_OFFERS = ['DATA', 'VOICE', 'SMS'];

/** Whether the promotion is for this customer; undefined while that can't be told. */
function isPromotionDueSelector(state: RootState) {
  const customer = customerSelector(state);
  if (!customer || currentLineStateSelector(state) !== 'inUse') return undefined;
  // It is written as true, but the platform keeps texts.
  if (customer.login?.customerPreference?.characteristics?.ackCny2026 === 'true') return false;

  const offers = availableAddonsTopUpsSelector(state);
  return offers.length === 0 ? undefined : offers.some(({ type }) => !ORDINARY_OFFERS.includes(type));
}

/** Decides once, after the page's own first load, whether the promotion shows. Gives the inputs of its sheet. */
export function usePromotion({ wasLoadedAhead }: { wasLoadedAhead: boolean }): PromoModalProps {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboard');
  const isDue = useAppSelector(isPromotionDueSelector);

  // A page that opens again finds the customer of its last visit, who may have acknowledged since.
  const [hasLoadBegun, setHasLoadBegun] = useState(wasLoadedAhead);
  if (isLoading && !hasLoadBegun) setHasLoadBegun(true);

  const [isShown, setIsShown] = useState<boolean>();
  if (isShown === undefined && isDue !== undefined && hasLoadBegun && !isLoading) setIsShown(isDue);

  // How a purchase has ended comes first.
  const isBuying = useAppSelector(state => runningOrdersSelector(state).length > 0);
  // Its texts come with the label files only.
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
