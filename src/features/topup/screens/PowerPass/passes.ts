import type { AvailableTopUps, TopUpOffer, UsageBucket } from '@/platform';

/** Lists data passes from the longest, then the free ones, then calls. Passes for texts aren't sold. */
export function listedPasses({ SACHET_DATA = [], BONUS_DATA = [], SACHET_VOICE = [] }: AvailableTopUps) {
  // `|| 0`, because the difference of two passes without a time limit is NaN.
  const longestFirst = [...SACHET_DATA].sort((a, b) => b.validity - a.validity || 0);
  return [...longestFirst, ...BONUS_DATA, ...SACHET_VOICE];
}

export interface LineFacts {
  /** Undefined if they couldn't be read. */
  buckets?: readonly Pick<UsageBucket, 'label' | 'maxValue'>[];
  /** Whether the line has a data plan or a data booster. */
  hasData: boolean;
}

/** The platform sends one gigabyte as a text for a slot without a pass. As a number it is a normal allowance. */
const EMPTY_SLOT = '1048576';

function hasAllowance({ buckets }: LineFacts, label: string) {
  const maximum = buckets?.find(bucket => bucket.label === label)?.maxValue;
  return maximum !== EMPTY_SLOT && Number(maximum) > 0;
}

export type Refusal = 'alreadyRunning' | 'needsData' | 'needsCalls';

/** Returns why the customer can't add a pass to the line. Undefined if she can. */
export function refusalOf(
  { type, price }: Pick<TopUpOffer, 'type'> & { price: number },
  line: LineFacts,
): Refusal | undefined {
  if (price === 0) return undefined;
  if (type === 'SACHET_VOICE') {
    if (hasAllowance(line, 'SACHET_VOICE_CREDIT')) return 'alreadyRunning';
    return !line.buckets || hasAllowance(line, 'VOICE_CREDIT') ? undefined : 'needsCalls';
  }
  if (hasAllowance(line, 'SACHET_DATA_CREDIT')) return 'alreadyRunning';
  return type === 'SACHET_DATA' && line.hasData ? undefined : 'needsData';
}
