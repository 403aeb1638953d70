import { t } from '@/i18n';
import type { FormattedSubscription, SubscriptionPlan } from '@/platform';
import { formatValue } from '@/services/format/formatValue';
import { validityDaysOf } from '@/services/format/upfront';

type LineWithPlan = Pick<FormattedSubscription, 'options' | 'products' | 'technicalCharacteristics'> & {
  readonly plan: SubscriptionPlan;
};

export interface PlanSummary {
  readonly name: string;
  readonly validity?: string;
  /** Data or speed, calls and texts, as far as the plan has them. */
  readonly amounts: readonly string[];
}

/** Returns the option's amount if there is an option of this type, or else the plan's own. */
function amountOf({ options, plan }: LineWithPlan, type: string, kind: string) {
  const option = options.find(candidate => candidate.type === type);
  const characteristic = option ? option.characteristic : plan.characteristics[type];
  const amount = parseInt(characteristic?.value ?? '', 10);
  return amount ? [String(formatValue(amount, kind))] : [];
}

export function planSummaryOf(line: LineWithPlan, showSpeed = false): PlanSummary {
  const callsAndTexts = [...amountOf(line, 'VOICE', 'DURATION'), ...amountOf(line, 'SMS', 'SMS')];

  const bandwidth = line.technicalCharacteristics.TECH_BANDWIDTH;
  if (bandwidth) {
    // Name the speed as it is sold, not by the network's code.
    const speed = t(Number(bandwidth) === 3 ? 'planSlider.3mbps' : 'planSlider.6mbps');
    const title = t('unlimitedData.title');
    return { name: showSpeed ? `${title} ${speed}` : title, amounts: [speed, ...callsAndTexts] };
  }

  const validity = line.products.find(({ name }) => name === 'UPFRONT_ADJUST_RENEW');
  const days = validity && validityDaysOf(validity);
  return {
    name: t(line.options.some(({ name }) => name.includes('OZ5G')) ? 'highSpeedPlan5G' : 'highSpeedPlan'),
    validity: days ? t('SignUp.CustomiseValidity.validity', { value: days }) : undefined,
    amounts: [...amountOf(line, 'DATA', 'VOLUME'), ...callsAndTexts],
  };
}
