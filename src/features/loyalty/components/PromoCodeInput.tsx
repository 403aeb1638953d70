import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { ActivityIndicator, brandTextColor, CS, Icon, LiveRegion, Text, Touchable, useThemeColors } from '@/kit';
import { openAnew } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import {
  amountOff,
  promotionCodeSelector,
  promotionDescriptionLabelSelector,
  promotionPriceSelector,
  setPromotion,
  verifyPromotionCode,
  type PromotionFlow,
} from '../state';

interface PromoCodeRowProps {
  /** The applied code; empty when there is none. */
  promotionCode?: string;
  /** In cents. */
  promotionPrice?: number | null;
  promotionLabel?: string;
  isLoading?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

function Status({ promotionCode, promotionPrice, isLoading }: PromoCodeRowProps) {
  const { dark, colors } = useThemeColors();
  if (!promotionCode && isLoading) return <ActivityIndicator />;

  const color = promotionCode ? brandTextColor(dark) : colors.textPrimary;
  return (
    <View style={styles.status}>
      <View style={!!promotionCode && [styles.chip, { borderColor: color }]}>
        <Text bold size={13} color={color}>
          {promotionCode ? amountOff(promotionPrice ?? 0) : t('voucher.view')}
        </Text>
      </View>
      <Icon name="arrow-right" size={18} color={color} />
    </View>
  );
}

export function PromoCodeRow(props: PromoCodeRowProps) {
  const { dark, colors } = useThemeColors();
  const description = props.promotionCode ? props.promotionLabel?.trim() : undefined;

  return (
    <View>
      <Touchable
        onPress={props.onPress}
        disabled={props.disabled}
        style={[
          styles.bar,
          { borderColor: dark ? colors.textLightGray : currentTheme.inactive },
          props.disabled && styles.disabled,
        ]}
      >
        <Image aria-hidden source={currentTheme.promocode} resizeMode="contain" style={styles.picture} />
        <Text bold gray numberOfLines={2} style={CS.flex}>
          {t('voucher.title')}
        </Text>
        <Status {...props} />
      </Touchable>
      <LiveRegion says={description}>
        {!!description && (
          <Text bold size={13} mt={8} color={brandTextColor(dark)}>
            {description}
          </Text>
        )}
      </LiveRegion>
    </View>
  );
}

interface PromoCodeInputProps {
  during?: PromotionFlow;
  /** The category of the order, such as "CHANGEPLAN". The list then offers only vouchers for this kind of purchase. */
  category?: string;
  isReferralCode?: boolean;
  /** True while there is no purchase yet for which a code could be checked. */
  disabled?: boolean;
}

/**
 * Opens the list of vouchers, and checks the one that the customer picks. Its page must not order anything while
 * "verifyPromotionCode" is loading.
 */
export function PromoCodeInput({ during = 'topUp', category, isReferralCode, disabled }: PromoCodeInputProps) {
  const dispatch = useAppDispatch();
  const openList = () =>
    openAnew('vouchers', {
      enableSelectVoucher: true,
      during,
      category,
      onSubmit: (code: string) => dispatch(verifyPromotionCode(code.trim(), during, isReferralCode)),
      onDelete: () => dispatch(setPromotion(null)),
    });
  // A SIM order takes no codes, so it has no list. The check refuses at once, and says where the customer can use a
  // code.
  const tellRefusal = () => dispatch(verifyPromotionCode('', during));

  return (
    <PromoCodeRow
      promotionCode={useAppSelector(promotionCodeSelector)}
      promotionPrice={useAppSelector(promotionPriceSelector)}
      promotionLabel={useAppSelector(promotionDescriptionLabelSelector)}
      isLoading={useIsLoading('verifyPromotionCode')}
      disabled={disabled}
      onPress={during === 'orderSim' ? tellRefusal : openList}
    />
  );
}

export function PromoCodeInputChangePlanModeOff(props: Omit<PromoCodeInputProps, 'during'>) {
  return <PromoCodeInput category="CHANGEPLAN" {...props} during="changePlan" />;
}

const styles = StyleSheet.create({
  bar: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 10, borderBottomWidth: 1 },
  disabled: { opacity: 0.5 },
  picture: { width: 40, height: 40 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  chip: { paddingHorizontal: 10, paddingVertical: 4, borderWidth: 1, borderRadius: 14 },
});
