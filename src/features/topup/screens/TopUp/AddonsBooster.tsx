import { StyleSheet, View } from 'react-native';

import { AddOn, OrderSummary } from '@/features/plans/components';
import { t } from '@/i18n';
import { BasePlanAlert, GradientPage, OfferButton, PageFooter } from '@/kit';
import { openAnew } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { availableAddonsTopUpsSelector, isTopUpsValidSelector, selectedOffersSelector } from '../../state';
import { useBasketBill, useEmptyBasket, usePriceList, useValidityLine } from '../parts/hooks';
import { MissingOffers, OfferPage } from '../parts/OfferPage';

const confirm = () => openAnew('topUpConfirmation', { title: 'addons_booster' });

/** Sells data for a single app, one add-on at a time. The line needs a data plan for it. */
export function AddonsBooster() {
  useEmptyBasket();
  const hasOffers = useAppSelector(availableAddonsTopUpsSelector).length > 0;
  const priceList = usePriceList({ isKnown: hasOffers });
  const hasChosen = useAppSelector(selectedOffersSelector).length > 0;
  const hasBasePlan = useAppSelector(isTopUpsValidSelector);
  const bill = useBasketBill();
  const validity = useValidityLine();
  const button = <OfferButton text={t('promo.cta')} disabled={!hasChosen || !hasBasePlan} onPress={confirm} />;

  if (!hasOffers) {
    return (
      <OfferPage priceList={priceList} hasOffers={false} footer={button}>
        <MissingOffers priceList={priceList} />
      </OfferPage>
    );
  }

  return (
    <GradientPage>
      <View style={styles.lists}>
        <AddOn isBooster />
      </View>
      <PageFooter>
        {/* Next to the button that it disables. Above the rows it would move them when it appears. */}
        {hasChosen && !hasBasePlan && (
          <BasePlanAlert title={t('SignUp.ChooseAddOn.oops')} subtitle={t('SignUp.ChooseAddOn.needBasePlan')} />
        )}
        <OrderSummary
          label={t('yourTopUp')}
          bill={bill}
          additionalMessage={hasChosen ? validity : undefined}
          hidePeriodicity
        />
        {button}
      </PageFooter>
    </GradientPage>
  );
}

const styles = StyleSheet.create({ lists: { flex: 1 } });
