/*
 * Shows the kit's form controls and progress bars. The checkboxes, segments and first slider work:
 * each gets its value from state held here and reports changes back to it. The locked slider and
 * the bars have fixed values.
 */
import { useState } from 'react';

import { currentTheme } from '@/config/themes';
import { brandTextColor, Checkbox, ProgressBar, Segments, Slider, StepProgressBar, useThemeColors } from '@/kit';

import { Specimen } from '../Specimen';

/**
 * The slider moves over the indexes of this list, not over days, so the uneven steps lie at even
 * distances.
 */
const VALIDITIES = [30, 90, 180, 365];

const KINDS = [
  { value: 'quota', text: 'High-speed' },
  { value: 'unlimited', text: 'Unlimited' },
];

export function ControlsSection() {
  // Starts undefined to show `Segments` with nothing chosen.
  const [kind, setKind] = useState<string>();
  const { dark, colors } = useThemeColors();
  const [isChecked, setChecked] = useState(true);
  // An index into `VALIDITIES` that has a fraction while the thumb moves. At 1.6 the text rounds
  // to index 2 and says 180 days; on release the position itself becomes 2.
  const [position, setPosition] = useState(1);
  // Three checkboxes share this state and the second shows its opposite, so one press flips them
  // all.
  const toggle = () => setChecked(!isChecked);
  // The first bar's fill borrows this radius so that its corners match the track's.
  const track = { borderRadius: 4, backgroundColor: colors.textLightGray };

  // `maximumValue` is the last index, 3, so the rounded position can't run past the list. The
  // small `step` lets the thumb glide between the marks, which `graduation` sets at whole indexes.
  return (
    <>
      <Specimen legend="Checkbox">
        <Checkbox text="Use as billing address" isChecked={isChecked} onPress={toggle} />
        <Checkbox text="Send me offers **(optional)**" isChecked={!isChecked} onPress={toggle} />
        <Checkbox text="In the brand's blue" lightColors isChecked={isChecked} onPress={toggle} />
        <Checkbox text="Inactive" inactive />
      </Specimen>
      <Specimen legend="Segments">
        <Segments label="Kind of plan" choices={KINDS} chosen={kind} onChoose={setKind} />
      </Specimen>
      <Specimen legend="Slider">
        <Slider
          aria-label="Validity"
          valueText={`${VALIDITIES[Math.round(position)]} days`}
          value={position}
          maximumValue={VALIDITIES.length - 1}
          step={0.01}
          graduation={1}
          graduationLabel={mark => VALIDITIES[mark] ?? ''}
          smallThumb
          onValueChange={setPosition}
          onSlidingComplete={value => setPosition(Math.round(value))}
        />
        <Slider aria-label="Locked" value={0.4} sliderDisabled />
      </Specimen>
      <Specimen legend="ProgressBar">
        <ProgressBar
          aria-label="Data used"
          progress={65}
          fillColor={brandTextColor(dark)}
          fillStyle={{ borderRadius: track.borderRadius }}
          style={track}
        />
        <ProgressBar aria-label="Calls used" progress={20} fillColor={currentTheme.inactive} style={track} />
      </Specimen>
      <Specimen legend="StepProgressBar">
        <StepProgressBar step={2} total={5} />
        <StepProgressBar step={4} total={5} above />
      </Specimen>
    </>
  );
}
