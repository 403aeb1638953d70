// Each function returns a new list. Items of equal rank keep their order.

const TYPE_WORDS = ['SOCIAL', 'DATA', 'HOTSPOTDATA', 'VOICE', 'SMS'];

// prettier-ignore
const ADD_ON_WORDS = [
  'TIKTOK', 'FACEBOOK', 'WHATSAPP', 'INSTAGRAM', 'TELEGRAM', 'TWITTER', 'WECHAT', 'SIGNAL', 'PUBG', 'ML', 'COD',
  'POKEMON', 'AOV', 'SPOTIFY', 'JOOX', 'YOUTUBE', 'NETFLIX', 'ASTRO', 'VIU', 'TWITCH', 'IQIYI', 'IFLIX', 'BOOST',
  'TEAM', 'ZOOM', 'MEET',
];

const USAGE_LABELS = [
  'REWARD_DATA_CREDIT',
  'VALIDITY_CREDIT',
  'UNL_DATA_CREDIT',
  'HOTSPOT_DATA_CREDIT',
  'ROAMING_DATA_CREDIT',
  'DATA_CREDIT',
  'VOICE_CREDIT',
  'SMS_CREDIT',
];

/** Returns the index of the first word that fits, or the number of words if none does. */
function rankAmong(words: readonly string[], fits: (word: string) => boolean) {
  const index = words.findIndex(fits);
  return index < 0 ? words.length : index;
}

const byRank = <Item>(items: readonly Item[] | null | undefined, rankOf: (item: Item) => number) =>
  [...(items ?? [])].sort((a, b) => rankOf(a) - rankOf(b));

/** Names that begin with a type word come before those that only contain one. */
function getOrderingValue(name: string) {
  const asStart = rankAmong(TYPE_WORDS, word => name.startsWith(word));
  return asStart < TYPE_WORDS.length ? asStart : asStart + rankAmong(TYPE_WORDS, word => name.includes(word));
}

const alphabet = new Intl.Collator();

export const sortByDataVoiceSMS = (a: string, b: string) =>
  getOrderingValue(a) - getOrderingValue(b) || alphabet.compare(a, b);

/** An item without the field is sorted like one with an empty name. */
export const sortBy = <Field extends string, Item extends Partial<Record<Field, string>>>(
  items: readonly Item[],
  field: Field,
) => [...items].sort((a, b) => sortByDataVoiceSMS(a[field] ?? '', b[field] ?? ''));

export const sortOptions = <Option extends { readonly name?: string }>(options: readonly Option[]) =>
  sortBy(options, 'name');

export const sortAddOns = <Option extends { readonly name: string }>(options?: readonly Option[] | null) =>
  byRank(options, ({ name }) => rankAmong(ADD_ON_WORDS, word => name.includes(word)));

export const sortUsage = <Usage extends { readonly label: string }>(usages?: readonly Usage[] | null) =>
  byRank(usages, ({ label }) => rankAmong(USAGE_LABELS, known => known === label));

const idOf = (option: object) =>
  'id' in option && typeof option.id === 'number' ? option.id : Number.MAX_SAFE_INTEGER;

/** The catalogue's options have no `id`, and so stay in the order in which they were added. */
export const sortOfferOptionsById = <Offer extends { readonly options: readonly object[] }>(offer: Offer): Offer => ({
  ...offer,
  options: byRank(offer.options, idOf),
});
