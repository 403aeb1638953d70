import { StyleSheet, View } from 'react-native';

import { isPaymentRunningSelector } from '@/features/payments/state';
import { BasePlanAlert, OfferButton, Text, type FullButtonProps } from '@/kit';
import { useAppSelector } from '@/services/store';

interface RewardFooterProps {
  label: string;
  /** What has been chosen. */
  value?: string | null;
  /** Why the chosen line rules the button out. */
  obstacle?: string;
  button: Pick<FullButtonProps, 'text' | 'disabled' | 'isLoading' | 'onPress'>;
}

export function RewardFooter({ label, value, obstacle, button }: RewardFooterProps) {
  // A claim shares its worker with the purchases, so it waits for one that is being paid.
  const isPaying = useAppSelector(isPaymentRunningSelector);
  return (
    <>
      {!!obstacle && <BasePlanAlert title={obstacle} />}
      <View accessible testID="rewardChoice" style={styles.choice}>
        <Text bold gray uppercase size={13}>
          {label}
        </Text>
        <Text bold gray size={18} numberOfLines={2} textAlign="right" style={styles.value}>
          {value || '-'}
        </Text>
      </View>
      <OfferButton {...button} disabled={button.disabled || !!obstacle} isLoading={button.isLoading || isPaying} />
    </>
  );
}

const LINE_HEIGHT = 21;

const styles = StyleSheet.create({
  // Room for a name of two lines, so that the footer doesn't grow with one.
  choice: { height: 2 * LINE_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12 },
  value: { flex: 1, lineHeight: LINE_HEIGHT },
});
