import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { has, t } from '@/i18n';
import { EmphasizedSubText } from '@/kit';
import type { CatalogOption } from '@/platform';

import type { DataPlanType } from '../../state';
import { loudEmphasis, NoteBox } from '../NoteBox';
import { CharacteristicSliderLabel, type CharacteristicSliderLabelProps } from './CharacteristicSliderLabel';
import { DataSelection, UnlimitedSpeedOption } from './DataSelection';
import { formatExtraContent } from './extraContent';
import { OptionRadioList, type OptionRadioListProps } from './OptionRadioList';
import { replacementOfRetired } from './successors';

/** A text, or the bonuses whose titles are shown. */
export type Promos = string | readonly { name: string }[];

interface OptionSliderProps<Option>
  extends Omit<OptionRadioListProps<Option>, 'unitType'>, Omit<CharacteristicSliderLabelProps, 'unitType'> {
  /** The type of the options: "DATA", "VOICE" and so on. */
  name: string;
  /** Null while a plan's kind is still to be chosen. Top-ups have none. */
  dataPlanType?: DataPlanType | null;
  onChangeDataPlanType?: (type: DataPlanType) => void;
  /** Leaves out the choice of the kind and of the speed. */
  hideUnlimitedSlider?: boolean;
  /** At first display and for each new kind of plan, selected options that are no longer on offer make way for their successors. */
  removeUnavailable?: boolean;
  showLabel?: boolean;
  screen?: 'TopUp';
  promos?: Promos;
  dependencyError?: string;
}

function PromoBoxes({ promos = [] }: { promos?: Promos }) {
  if (typeof promos === 'string') return !!promos && <NoteBox loud text={promos} />;
  return promos.map(({ name }) => {
    const key = `bonus.${name}.title`;
    return has(key) && !!t(key) && <NoteBox key={name} bold text={t(key)} />;
  });
}

/** The choice among the options of one type, for a plan or a top-up. */
export function OptionSlider<Option extends CatalogOption>(props: OptionSliderProps<Option>) {
  const { name, options, selectedOptions, dataPlanType, onSelect, showLabel = true } = props;

  const replaceRetired = useEffectEvent(() => {
    const [successors, retired] = replacementOfRetired(name, options, selectedOptions);
    if (props.removeUnavailable && retired.length > 0) onSelect(successors, retired);
  });
  // Each kind of plan has its own options on offer.
  useEffect(() => replaceRetired(), [dataPlanType]);

  function onSelectDataSpeed(code: string) {
    const chosen = selectedOptions.filter(({ type }) => type === 'DATA');
    const wanted = options.filter(option => option.name === code);
    if (chosen[0]?.name !== code) onSelect(wanted, chosen);
  }

  const isData = name === 'DATA';
  const hasKinds = isData && !props.hideUnlimitedSlider;
  const isUnlimited = isData && dataPlanType === 'unlimited';
  const kinds = hasKinds && <DataSelection dataPlanType={dataPlanType} onChangeDataType={props.onChangeDataPlanType} />;
  if (isData && dataPlanType === null) return <View style={styles.picker}>{kinds}</View>;

  const { label, note } = formatExtraContent(props);
  return (
    <View style={styles.picker}>
      {kinds}
      {showLabel && (
        <View style={[styles.title, hasKinds && styles.belowKinds]}>
          <CharacteristicSliderLabel {...props} unitType={name} />
          <EmphasizedSubText primary size={13} text={label} />
        </View>
      )}
      {hasKinds && isUnlimited && (
        <UnlimitedSpeedOption selectedOptions={selectedOptions} onSelect={onSelectDataSpeed} />
      )}
      {!isUnlimited && <OptionRadioList {...props} unitType={name} />}
      <EmphasizedSubText role="alert" primary size={13} text={props.dependencyError} emphStyle={loudEmphasis} />
      {!!note && <NoteBox text={note} />}
      {isData && dataPlanType === 'quota' && <PromoBoxes promos={props.promos} />}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { gap: 12 },
  // Side by side, so that the rows don't move when the label comes or goes.
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  belowKinds: { marginTop: 8 },
});
