import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { Button, CS, Icon, quietTextColor, Separator, Text, useThemeColors } from '@/kit';
import { useAppSelector } from '@/services/store';

import {
  deliveryAddressSelector,
  deliveryContactSelector,
  dropshipLocationSelector,
  isExpress,
  type DeliveryMethodChoice,
} from '../../state';
import { addressText, joined, methodDescription, methodPrice, pickupAddressText } from '../DeliveryMethod/texts';

interface DeliveryInfoProps {
  method: DeliveryMethodChoice;
  onEdit: () => void;
}

const SmallText = ({ children }: PropsWithChildren) => (
  <Text gray size={12} mt={4} style={styles.small}>
    {children}
  </Text>
);

function PickupPoint() {
  const point = useAppSelector(dropshipLocationSelector);
  return (
    <>
      <Text bold gray>
        {joined([t('SignUp.ConfirmPlan.pickUpAt'), point?.CompanyName], ' ')}
      </Text>
      {point && <SmallText>{pickupAddressText(point)}</SmallText>}
    </>
  );
}

function Recipient({ takesRemark }: { takesRemark: boolean }) {
  const address = useAppSelector(deliveryAddressSelector);
  const { name, phoneNumber } = useAppSelector(deliveryContactSelector);
  const remark = takesRemark && address.deliveryInstruction.trim();
  return (
    <>
      <Text bold gray>
        {name}
      </Text>
      <SmallText>{`(${phoneNumber})`}</SmallText>
      <SmallText>{addressText(address)}</SmallText>
      {!!remark && <SmallText>{joined([t('SignUp.ConfirmPlan.remark'), remark], ' ')}</SmallText>}
    </>
  );
}

function MethodSummary({ method }: { method: DeliveryMethodChoice }) {
  return (
    <View style={styles.row}>
      <View style={CS.flex}>
        <Text bold gray>
          {t(`SignUp.DeliveryMethod.methods.${method.type}.title`)}
        </Text>
        <SmallText>{methodDescription(method)}</SmallText>
      </View>
      <Text bold primary>
        {methodPrice(method)}
      </Text>
    </View>
  );
}

/** Shows where and how the SIM is delivered. */
export function DeliveryInfo({ method, onEdit }: DeliveryInfoProps) {
  const { dark, colors } = useThemeColors();
  const isPickup = method.type === 'DROPSHIP';
  return (
    <View testID="deliveryInfo">
      <View style={[styles.box, { borderColor: colors.textLightGray }]}>
        <View style={styles.row}>
          <View style={CS.flex}>{isPickup ? <PickupPoint /> : <Recipient takesRemark={isExpress(method.type)} />}</View>
          <Button
            aria-label={t('SignUp.ConfirmPlan.editDelivery')}
            activeOpacity={0.6}
            onPress={onEdit}
            style={styles.pen}
          >
            <Icon name="pen" size={18} color={quietTextColor(dark)} />
          </Button>
        </View>
        {!isPickup && (
          <>
            <Separator noMargin />
            <MethodSummary method={method} />
          </>
        )}
      </View>
      {isPickup && <SmallText>{t('SignUp.DeliveryMethod.notifyWhenReady')}</SmallText>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, padding: 14, borderWidth: 1, borderRadius: 10 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  small: { lineHeight: 18 },
  pen: { width: 44, height: 44, margin: -12, marginStart: 0, alignItems: 'center', justifyContent: 'center' },
});
