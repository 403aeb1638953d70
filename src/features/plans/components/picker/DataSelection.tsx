import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { Segments, Text } from '@/kit';

import type { DataPlanType } from '../../state';

interface DataSelectionProps {
  dataPlanType?: DataPlanType | null;
  onChangeDataType?: (type: DataPlanType) => void;
}

export const DataSelection = ({ dataPlanType, onChangeDataType }: DataSelectionProps) => (
  <View style={styles.block}>
    <Segments
      label={t('PlanSelection.chooseAPlan')}
      choices={[
        { value: 'quota', text: t('planSlider.selectQuota') },
        { value: 'unlimited', text: t('planSlider.unlimited') },
      ]}
      chosen={dataPlanType}
      onChoose={type => onChangeDataType?.(type)}
    />
    {!dataPlanType && (
      <Text bold gray textAlign="center">
        {t('planSlider.pickOne')}
      </Text>
    )}
  </View>
);

interface UnlimitedSpeedOptionProps {
  selectedOptions: readonly { name: string }[];
  onSelect: (code: string) => void;
}

export function UnlimitedSpeedOption({ selectedOptions, onSelect }: UnlimitedSpeedOptionProps) {
  const speeds = [
    { value: 'OZUPDATA3MBPS', text: t('planSlider.3mbpsSpeed') },
    { value: 'OZUPDATA6MBPS', text: t('planSlider.6mbpsSpeed') },
  ];
  const chosen = speeds.find(({ value }) => selectedOptions.some(({ name }) => name === value));
  return (
    <View style={styles.block}>
      <Segments label={t('unlimitedData.speed')} choices={speeds} chosen={chosen?.value} onChoose={onSelect} />
      <Text bold gray size={12}>
        {t('planSlider.includesRoamingData')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 12 } });
