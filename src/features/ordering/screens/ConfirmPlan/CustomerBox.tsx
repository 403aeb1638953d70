import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { quietTextColor, Text, useThemeColors } from '@/kit';
import { lineNumber } from '@/services/format/lines';

/** Who activates which SIM. */
export interface ActivationFacts {
  name?: string;
  idNumber?: string | null;
  serial: string;
  isEsim: boolean;
}

function Row({ label, value }: { label: string; value?: string | null }) {
  const { dark } = useThemeColors();
  if (!value) return null;
  return (
    <View style={styles.row}>
      <Text size={12} color={quietTextColor(dark)} style={styles.label}>
        {label}
      </Text>
      <Text bold gray textAlign="right" style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

interface CustomerBoxProps {
  facts?: ActivationFacts;
  phoneNumber: string;
  isKeepingNumber: boolean;
}

export function CustomerBox({ facts, phoneNumber, isKeepingNumber }: CustomerBoxProps) {
  const { colors } = useThemeColors();
  return (
    <View testID="customerBox" style={[styles.box, { borderColor: colors.textLightGray }]}>
      {facts && (
        <>
          <Row label={t('SignUp.ConfirmPlan.name')} value={facts.name} />
          <Row label={t('SignUp.ConfirmPlan.nricNo')} value={facts.idNumber} />
          <Row label={t('SignUp.ConfirmPlan.simNo')} value={facts.serial.toUpperCase()} />
          <Row label={t('SignUp.ConfirmPlan.simType')} value={t(facts.isEsim ? 'eSim.title' : 'eSim.normalSim')} />
        </>
      )}
      <Row label={t('SignUp.ConfirmPlan.yourNo')} value={lineNumber(phoneNumber)} />
      {isKeepingNumber && (
        <Text primary size={12} textAlign="right">
          {t('SignUp.ConfirmPlan.portInRequested')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 10, padding: 14, borderWidth: 1, borderRadius: 10 },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1 },
  value: { maxWidth: '65%' },
});
