import { has, t } from '@/i18n';
import { operatorDay, platformNow, type CatalogOption } from '@/platform';
import { formatValue } from '@/services/format/formatValue';
import { getFormatted5gFreePass } from '@/services/format/options';

import { holdsOption, optionOfType, realCharacteristicOf } from '../../state';

/** While it runs, its note stands under the data top-ups, whichever is chosen. */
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

function freeDataLabel(selected: readonly CatalogOption[]) {
  const data = realCharacteristicOf(optionOfType(selected, 'DATA') ?? {});
  const freeData = getFormatted5gFreePass(selected).label;
  if (!data || !freeData) return undefined;
  return t('planSlider.extraLabel.FREE25GB', { data: formatValue(data.value, data.unit).replace(' ', ''), freeData });
}

/** The label under a picker's title and the note under its rows: those of a running campaign, else the free data. */
export function formatExtraContent({ name, options, selectedOptions, screen }: Picker, now = platformNow()) {
  const code = (options.find(option => holdsOption(selectedOptions, option)) ?? options[0])?.name;
  if (code === undefined) return {};
  if (isRunning(code, now)) return { label: fieldOf(code, 'label'), note: fieldOf(code, 'note') };
  if (name !== 'DATA') return {};
  if (screen === 'TopUp' && isRunning(TOP_UP_CAMPAIGN, now)) {
    return { label: fieldOf(code, 'label'), note: fieldOf(TOP_UP_CAMPAIGN, 'note') };
  }
  return { label: freeDataLabel(selectedOptions) };
}
