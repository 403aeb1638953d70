import type { Theme } from '@/config/themes';
import type { TextKey } from '@/i18n';
import type { GlyphName } from '@/kit/icons/Icon';

export type RewardType = 'ADD_ON' | 'RLH' | 'RLH2' | 'RLH3' | 'BIRTHDAY';

type ColorRole = { [Role in keyof Theme]: Theme[Role] extends string ? Role : never }[keyof Theme];

export interface RewardDescriptor {
  /** A key, not its text: this table is built before the customer's language is known. */
  readonly title: TextKey;
  /** The unit of the loyalty balance that counts this reward's stamps. */
  readonly reward_name: string;
  readonly type: RewardType;
  /** The stamps that make one reward; for the birthday, the months of a year. */
  readonly total: number;
  readonly color: ColorRole;
  readonly trackColor: ColorRole;
  readonly icon: GlyphName;
  readonly iconBg: keyof Theme['gradient'];
}

const stampCard = { total: 10, trackColor: 'inactive' } as const;
const roamingCard = { ...stampCard, icon: 'phone-plane' } as const;

export const REWARDS_LIST: readonly RewardDescriptor[] = [
  {
    ...stampCard,
    type: 'ADD_ON',
    title: 'PlanSelection.addOn',
    reward_name: 'ADDON_STAMPS_LOYALTY',
    icon: 'addon',
    color: 'primaryColor',
    iconBg: 'pastelBlue',
  },
  {
    ...roamingCard,
    type: 'RLH',
    title: 'catalog.catalogName.RLH',
    reward_name: 'RLH_STAMPS_LOYALTY',
    color: 'secondaryColor',
    iconBg: 'ombrelBlue',
  },
  {
    ...roamingCard,
    type: 'RLH2',
    title: 'catalog.catalogName.RLH2',
    reward_name: 'RLH2_STAMPS_LOYALTY',
    color: 'thirdColor',
    iconBg: 'pastelYellow',
  },
  {
    ...roamingCard,
    type: 'RLH3',
    title: 'catalog.catalogName.RLH3',
    reward_name: 'RLH3_STAMPS_LOYALTY',
    color: 'mariner',
    iconBg: 'navy',
  },
  {
    type: 'BIRTHDAY',
    title: 'rewards.birthdayReward.title',
    reward_name: 'BIRTHDAY_REWARD',
    total: 12,
    icon: 'birthday',
    color: 'successColor',
    trackColor: 'inactive',
    iconBg: 'pastelBlue',
  },
];
