import { StyleSheet, View } from 'react-native';

import { isPaymentRunningSelector } from '@/features/payments/state';
import { BasePlanAlert, OfferButton, Text, type FullButtonProps } from '@/kit';
import { useAppSelector } from '@/services/store';

interface RewardFooterProps {
  label: string;
  /** The line or reward that the customer has chosen. */
  value?: string | null;
  /** The reason why the button is disabled for the chosen line. */
  obstacle?: string;
  button: Pick<FullButtonProps, 'text' | 'disabled' | 'isLoading' | 'onPress'>;
}

export function RewardFooter({ label, value, obstacle, button }: RewardFooterProps) {
  // Claims and purchases share a worker, so a claim waits until a running payment has ended.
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
  // Leaves room for two lines of text, so that a long name doesn't make the footer grow.
  choice: { height: 2 * LINE_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12 },
  value: { flex: 1, lineHeight: LINE_HEIGHT },
});
