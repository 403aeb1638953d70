/*
 * Turns the chosen pass into a button with a question behind it. If refusalOf finds a reason
 * against the pass, the question explains it and its confirm button goes back. Otherwise the
 * question names the pass and the total, and confirming starts the payment. The button stays
 * enabled for a refused pass, because the press is what brings up the reason.
 */
import { formatValue as formatPassDuration } from '@/features/dashboard/components';
import {
  bucketsSelector,
  currentSubscriptionsHaveBasePlanSelector,
  currentSubscriptionsHaveBoosterSelector,
  missingUsagesSelector,
} from '@/features/dashboard/state';
import { has, t } from '@/i18n';
import type { TopUpOffer } from '@/platform';
import { back } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { payForTopUps, purchasePowerPass, topUp } from '../../state';
import { BuyButton, type Question } from '../parts/BuyButton';
import { useBasketBill } from '../parts/hooks';
import { refusalOf, type Refusal } from './passes';

/**
 * The catalogue may have no text for a pass's name, so has() is asked first. Without one the
 * sentence uses just the general name.
 */
function purchaseText({ name, validity }: TopUpOffer) {
  const key = `catalog.catalogName.${name}`;
  return t('Sachet.confirmPurchase', {
    name: has(key) ? `${t('Sachet.powerPass')} ${t(key)}` : t('Sachet.powerPass'),
    validity: formatPassDuration(validity / 1000, true),
  });
}

function refusalText(refusal: Refusal) {
  if (refusal === 'alreadyRunning') return t('Sachet.error');
  return t('Sachet.basePlan', { type: t(refusal === 'needsData' ? 'catalog.DATA_CREDIT' : 'catalog.VOICE_CREDIT') });
}

/** Buys the chosen pass, or says why the line may not take it. */
export function BuyPowerPass({ pass }: { pass?: TopUpOffer }) {
  const dispatch = useAppDispatch();
  const areUsagesUnread = useAppSelector(missingUsagesSelector) === 'failure';
  const buckets = useAppSelector(bucketsSelector);
  const hasData = useAppSelector(
    state => currentSubscriptionsHaveBasePlanSelector(state) || currentSubscriptionsHaveBoosterSelector(state),
  );
  const isCheckingVoucher = useIsLoading('verifyPromotionCode');
  const { price, total } = useBasketBill();

  const orders = { order: purchasePowerPass(), orderAtOnce: topUp('powerpass') };
  const buy = () => dispatch(payForTopUps({ during: 'powerpass', total, ...orders }));

  // Buckets count as unknown after a failed read, so that a calls pass isn't refused for want of
  // an allowance that couldn't be read. The price goes in and not the total, so a total of 0
  // doesn't skip the checks; only a price of 0 does.
  const refusal =
    pass &&
    refusalOf(
      { type: pass.type, price },
      { buckets: areUsagesUnread ? undefined : buckets, hasData: Boolean(hasData) },
    );
  const question: Question = refusal
    ? {
        icon: 'exclamation-mark',
        title: t('oops'),
        text: refusalText(refusal),
        confirmText: t('homeBtn'),
        onConfirm: back,
      }
    : { icon: 'cart', text: pass && purchaseText(pass), cents: total, onConfirm: buy };

  return <BuyButton text={t('topUpNow')} disabled={!pass || isCheckingVoucher} question={question} />;
}
