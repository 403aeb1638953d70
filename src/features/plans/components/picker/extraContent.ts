import { has, t } from '@/i18n';
import { operatorDay, platformNow, type CatalogOption } from '@/platform';
import { formatValue } from '@/services/format/formatValue';
import { getFormatted5gFreePass } from '@/services/format/options';

import { holdsOption, isUnlimitedData, optionOfType, realCharacteristicOf } from '../../state';
import { visibleOptions } from './radioRows';

/**
 * The campaign for data top-ups. While it runs, its note shows below the data top-ups, even if another one is chosen.
 */
const TOP_UP_CAMPAIGN = 'TZDATA3GB';

interface Picker {
  name: string;
  options: readonly CatalogOption[];
  selectedOptions: readonly CatalogOption[];
  screen?: string;
}

function fieldOf(code: string, field: 'label' | 'note' | 'labelStartDate' | 'labelEndDate') {
  const key = `planSlider.extraLabel.${code}.${field}`;
  return has(key) ? t(key) : undefined;
}

function isRunning(code: string, now: number) {
  const [start, end] = [fieldOf(code, 'labelStartDate'), fieldOf(code, 'labelEndDate')];
  const today = operatorDay(now);
  return !!start && !!end && Date.parse(start) <= today && today < Date.parse(end);
}

/**
 * Names the chosen data together with its free 5G data. Without free data, it names the choice only if no row shows it.
 */
function dataLabel({ name, options, selectedOptions }: Picker) {
  const chosen = optionOfType(selectedOptions, 'DATA');
  const amount = chosen && realCharacteristicOf(chosen);
  if (!amount || isUnlimitedData(chosen)) return undefined;
  const data = formatValue(amount.value, amount.unit).replace(' ', '');
  const freeData = getFormatted5gFreePass(selectedOptions).label;
  if (freeData) return t('planSlider.extraLabel.FREE25GB', { data, freeData });
  return holdsOption(visibleOptions(options, name), chosen) ? undefined : t('planSlider.chosenData', { data });
}

/**
 * Returns the label beside a picker's title and the note below its rows. During a campaign they are the campaign's
 * texts; otherwise the label names the chosen data and there is no note.
 */
export function formatExtraContent(picker: Picker, now = platformNow()) {
  const { name, options, selectedOptions, screen } = picker;
  const code = (options.find(option => holdsOption(selectedOptions, option)) ?? options[0])?.name;
  if (code === undefined) return {};
  if (isRunning(code, now)) return { label: fieldOf(code, 'label'), note: fieldOf(code, 'note') };
  if (name !== 'DATA') return {};
  if (screen === 'TopUp' && isRunning(TOP_UP_CAMPAIGN, now)) {
    return { label: fieldOf(code, 'label'), note: fieldOf(TOP_UP_CAMPAIGN, 'note') };
  }
  return { label: dataLabel(picker) };
}
