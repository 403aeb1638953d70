import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { priceKeySelector } from '@/features/account/state';
import { currentSubscriptionSelector } from '@/features/dashboard/state';
import { promotionCodeSelector } from '@/features/loyalty/state';
import { newOfferOptionsSelector, newOfferPriceSelector, sumOfPrices } from '@/features/plans/state';
import { t } from '@/i18n';
import { FooterPage, FullButton, Heading, ListState, RefreshControl } from '@/kit';
import { back, type RouteParams, type ScreenProps } from '@/services/navigation';
import { textOrNone } from '@/services/records';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';

import { basketSelector, fetchAllAvailableVouchers, vouchersStateSelector } from '../../state';
import { CARD_HEIGHT, VoucherCard } from './VoucherCard';

/** Returns the functions that report the choice to the page that asked for it. A link can't pass functions. */
function answerOf({ enableSelectVoucher, onSubmit, onDelete }: RouteParams) {
  if (!enableSelectVoucher || typeof onSubmit !== 'function' || typeof onDelete !== 'function') return undefined;
  return (code: string) => {
    if (code) onSubmit(code);
    else onDelete();
    back();
  };
}

/** What the customer is about to buy with a voucher. */
const orderedSelector = (state: RootState, during: unknown) =>
  during === 'topUp' ? basketSelector(state) : newOfferOptionsSelector(state);

/** In cents. Undefined if the customer only looks at her vouchers. */
function priceOfOrderSelector(state: RootState, during: unknown) {
  if (during === undefined) return undefined;
  return during === 'topUp'
    ? sumOfPrices(basketSelector(state))[priceKeySelector(state)]
    : newOfferPriceSelector(state);
}

/** Reads the vouchers that suit the order when the page opens, and again on request. */
function useVouchers({ category: given, during }: RouteParams) {
  const dispatch = useAppDispatch();
  const category = textOrNone(given);
  const amount = useAppSelector(state => priceOfOrderSelector(state, during));
  const ordered = useAppSelector(state => orderedSelector(state, during));
  const serialNumber = useAppSelector(currentSubscriptionSelector)?.subscriptionProductSerialNumber;
  const isLoading = useIsLoading('getAllVouchers');
  const [lastRead, setLastRead] = useState<'none' | 'plain' | 'pulled'>('none');

  function read(how: 'plain' | 'pulled') {
    const names = category ? ordered.map(({ name }) => name) : [];
    dispatch(fetchAllAvailableVouchers(amount, category, serialNumber, names));
    setLastRead(how);
  }
  const onOpening = useEffectEvent(() => read('plain'));
  useEffect(() => onOpening(), []);

  return {
    vouchers: useAppSelector(vouchersStateSelector),
    isLoading: isLoading || lastRead === 'none',
    isRefreshing: isLoading && lastRead === 'pulled',
    read,
  };
}

export function Vouchers({ route: { params = {} } }: ScreenProps) {
  const { vouchers, isLoading, isRefreshing, read } = useVouchers(params);
  // Starts with the code that is applied now. A change of the order has removed any earlier one.
  const [chosenCode, setChosenCode] = useState(useAppSelector(promotionCodeSelector));
  const answer = answerOf(params);

  return (
    <FooterPage
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={() => read('pulled')} />}
      footer={answer && <FullButton gradient text={t('ok')} onPress={() => answer(chosenCode)} />}
    >
      <Heading gray size={18} mb={16}>
        {t('vouchers.myVouchers')}
      </Heading>
      {isLoading || !vouchers?.length ? (
        <ListState
          status={isLoading ? 'loading' : vouchers ? 'empty' : 'failed'}
          placeholders={{ count: 4, height: CARD_HEIGHT }}
          emptyGlyph="my-issue"
          emptyText={t('vouchers.none')}
          onRetry={() => read('plain')}
        />
      ) : (
        <View {...(answer && { role: 'radiogroup', 'aria-label': t('vouchers.myVouchers') })} style={styles.cards}>
          {vouchers.map(voucher => {
            const isChosen = voucher.externalId === chosenCode;
            const onPress = () => setChosenCode(isChosen ? '' : voucher.externalId);
            return <VoucherCard key={voucher.externalId} voucher={voucher} choice={answer && { isChosen, onPress }} />;
          })}
        </View>
      )}
    </FooterPage>
  );
}

const styles = StyleSheet.create({ cards: { gap: 12 } });
