/*
 * Works out the bill from the chosen pass and the promotion price, and builds the question that
 * stands between the buy button and the payment. A pass already held changes the wording: the
 * button gets another label, and the question opens with a warning and ends with a link to more
 * information.
 */
import type { IddZone } from '@/config/countries';
import { priceKeySelector } from '@/features/account/state';
import { promotionPriceSelector } from '@/features/loyalty/state';
import { OrderSummary } from '@/features/plans/components';
import { billOf } from '@/features/plans/state';
import { t } from '@/i18n';
import { CS, EmphasizedSubText, useThemeColors } from '@/kit';
import type { RoamingBundle } from '@/platform';
import { showWebPage } from '@/services/openWebPage';
import { useAppDispatch, useAppSelector } from '@/services/store';

import {
  buyRoamingPackage,
  canBuySelectedRoamingPackageSelector,
  isBuyingSecondPass,
  payForTopUps,
  roamingCountrySelector,
} from '../../state';
import { BuyButton, type Question } from '../parts/BuyButton';
import { buyLabel } from './parts';
import { daysOf, passQuestion } from './passTexts';

function QuestionsLink({ onLeave }: { onLeave: () => void }) {
  const { colors } = useThemeColors();

  function showQuestions() {
    // Closes the dialog first, so that it isn't left open when the web page shows.
    onLeave();
    showWebPage(t('RoamingOffer.RoamLikeHome.moreRoamingFaqLink'), 'FAQ');
  }

  return (
    <EmphasizedSubText
      gray
      text={t('RoamingOffer.RoamLikeHome.moreRoamingFaq')}
      emphType="link"
      emphStyle={[CS.textLink, { color: colors.textPrimary }]}
      onPressLink={showQuestions}
    />
  );
}

/**
 * The price of the chosen pass, and the button that buys it. If the customer has a pass that hasn't started yet, she
 * gets a warning but may buy another one.
 */
export function RoamLikeHomeOrderFooter({ zone, pass }: { zone: IddZone; pass?: RoamingBundle }) {
  const dispatch = useAppDispatch();
  const country = useAppSelector(roamingCountrySelector);
  const holdsPass = useAppSelector(isBuyingSecondPass);
  const canBuy = useAppSelector(canBuySelectedRoamingPackageSelector);
  const priceKey = useAppSelector(priceKeySelector);
  // The summary is drawn before a choice is made, so billOf is also called with an undefined
  // price.
  const bill = billOf({ price: pass?.price, priceKey, voucher: useAppSelector(promotionPriceSelector) });

  const heldPass = t('RoamingOffer.RoamLikeHome.offerNameWithZoneActive', { zone: country });
  // Parts that don't apply are false or undefined, and are filtered out before the join. With a
  // held pass and a chosen one the text has two paragraphs, the warning first. With only a chosen
  // one it has no empty lines.
  const texts = [
    holdsPass && t('RoamingOffer.confirmContentExist', { pass: heldPass }),
    pass && passQuestion(pass, zone),
  ];
  const question: Question = {
    icon: canBuy ? 'confirm-cart' : 'exclamation-mark',
    text: texts.filter(Boolean).join('\n\n'),
    footnote: holdsPass ? close => <QuestionsLink onLeave={close} /> : undefined,
    cents: bill.total,
    // Takes the same bill.total as cents above, so the question names the sum that goes to the
    // payment.
    onConfirm: () => dispatch(payForTopUps({ during: 'roaming', total: bill.total, order: buyRoamingPackage() })),
  };

  const label = pass
    ? t('RoamingOffer.footerDayPass', { day: daysOf(pass), country })
    : t('RoamingOffer.RoamingPackage.summary');
  return (
    <>
      <OrderSummary label={label} bill={bill} hidePeriodicity />
      <BuyButton text={buyLabel(holdsPass)} disabled={!pass} question={question} />
    </>
  );
}
