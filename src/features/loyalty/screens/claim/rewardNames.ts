import type { Purchasable } from '@/features/topup/state';
import { has, t } from '@/i18n';
import { formatValue } from '@/services/format/formatValue';
import { formatRewardAddOn } from '@/services/format/texts';

import type { RewardDescriptor } from '../../state';

function amountOf(reward: Purchasable) {
  const amount = 'characteristic' in reward ? reward.characteristic : null;
  return amount ? formatValue(amount.value, amount.unit) : '';
}

/**
 * Names a reward after the option that it gives. Without a text for that option, it uses the card's title and the
 * amount.
 */
export function rewardName(reward: Purchasable, card: RewardDescriptor) {
  const value = amountOf(reward);
  const key = [formatRewardAddOn(reward.name), reward.name].map(code => `catalog.${code}`).find(has);
  return key ? t(key, { value }) : `${t(card.title)} ${value}`.trim();
}

/** Returns a name such as "Zone A". */
export function shortPassName(pass: Purchasable, card: RewardDescriptor) {
  const key = `catalog.${pass.name}_short`;
  return has(key) ? t(key) : t(card.title);
}
