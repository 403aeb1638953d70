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

/** A text, or the bonuses whose titles are shown instead. */
export type Promos = string | readonly { name: string }[];

interface OptionSliderProps<Option>
  extends Omit<OptionRadioListProps<Option>, 'unitType'>, Omit<CharacteristicSliderLabelProps, 'unitType'> {
  /** The type of the options: "DATA", "VOICE" and so on. */
  name: string;
  /** Null until the customer has chosen a kind of plan. Undefined for top-ups, which have no kinds. */
  dataPlanType?: DataPlanType | null;
  onChangeDataPlanType?: (type: DataPlanType) => void;
  /** Hides the choice between a quota and unlimited data, and the choice of a speed. */
  hideUnlimitedSlider?: boolean;
  /**
   * Replaces selected options that are no longer on offer by their successors, when the picker opens and when the
   * customer changes the kind of plan.
   */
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

/** Lets the customer choose among the options of one type, for a plan or a top-up. */
export function OptionSlider<Option extends CatalogOption>(props: OptionSliderProps<Option>) {
  const { name, options, selectedOptions, dataPlanType, onSelect, showLabel = true } = props;

  const replaceRetired = useEffectEvent(() => {
    const [successors, retired] = replacementOfRetired(name, options, selectedOptions);
    if (props.removeUnavailable && retired.length > 0) onSelect(successors, retired);
  });
  // Run it again for each kind of plan, as each has its own options.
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
  // Label and title are side by side, so that the rows below don't move when the label appears or disappears.
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  belowKinds: { marginTop: 8 },
});
