import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { CS, FullButton, Text } from '@/kit';

import type { DataPlanType } from '../../state';

interface PairProps<Value> {
  label: string;
  choices: readonly (readonly [value: Value, text: string])[];
  isChosen: (value: Value) => boolean;
  onChoose: (value: Value) => void;
}

/** Two buttons that are joined in the middle. */
function Pair<Value extends string>({ label, choices, isChosen, onChoose }: PairProps<Value>) {
  return (
    <View role="radiogroup" aria-label={label} style={CS.flexRow}>
      {choices.map(([value, text], position) => (
        <FullButton
          key={value}
          role="radio"
          aria-checked={isChosen(value)}
          smallText
          uppercase
          gradient={isChosen(value)}
          lightButtonColors={!isChosen(value)}
          text={text}
          onPress={() => onChoose(value)}
          marginStyle={CS.flex}
          style={[styles.half, position === 0 ? styles.first : styles.second]}
        />
      ))}
    </View>
  );
}

interface DataSelectionProps {
  dataPlanType?: DataPlanType | null;
  onChangeDataType?: (type: DataPlanType) => void;
}

export const DataSelection = ({ dataPlanType, onChangeDataType }: DataSelectionProps) => (
  <View style={styles.block}>
    <Pair
      label={t('PlanSelection.chooseAPlan')}
      choices={[
        ['quota', t('planSlider.selectQuota')],
        ['unlimited', t('planSlider.unlimited')],
      ]}
      isChosen={type => type === dataPlanType}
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

export const UnlimitedSpeedOption = ({ selectedOptions, onSelect }: UnlimitedSpeedOptionProps) => (
  <View style={styles.block}>
    <Pair
      label={t('unlimitedData.speed')}
      choices={[
        ['OZUPDATA3MBPS', t('planSlider.3mbpsSpeed')],
        ['OZUPDATA6MBPS', t('planSlider.6mbpsSpeed')],
      ]}
      isChosen={code => selectedOptions.some(({ name }) => name === code)}
      onChoose={onSelect}
    />
    <Text bold gray size={12}>
      {t('planSlider.includesRoamingData')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  block: { gap: 12 },
  half: { height: 44 },
  first: { borderTopEndRadius: 0, borderBottomEndRadius: 0, marginEnd: 1 },
  second: { borderTopStartRadius: 0, borderBottomStartRadius: 0, marginStart: 1 },
});
