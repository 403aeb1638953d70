import type { AvailableTopUps, TopUpOffer, UsageBucket } from '@/platform';

/** Data passes, the longest first; then the free ones; then calls. Passes of texts aren't sold. */
export function listedPasses({ SACHET_DATA = [], BONUS_DATA = [], SACHET_VOICE = [] }: AvailableTopUps) {
  // Two passes without a limit would differ by NaN.
  const longestFirst = [...SACHET_DATA].sort((a, b) => b.validity - a.validity || 0);
  return [...longestFirst, ...BONUS_DATA, ...SACHET_VOICE];
}

export interface LineFacts {
  /** Nothing where they could not be read. */
  buckets?: readonly Pick<UsageBucket, 'label' | 'maxValue'>[];
  /** A data plan or a data booster. */
  hasData: boolean;
}

/** As a text, one gigabyte marks a slot without a pass. As a number it is an allowance like any other. */
const EMPTY_SLOT = '1048576';

function hasAllowance({ buckets }: LineFacts, label: string) {
  const maximum = buckets?.find(bucket => bucket.label === label)?.maxValue;
  return maximum !== EMPTY_SLOT && Number(maximum) > 0;
}

export type Refusal = 'alreadyRunning' | 'needsData' | 'needsCalls';

/** Why the line may not take a pass; nothing when it may. */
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
