import type { en } from './tables/en';

type English = typeof en;
type Text = string | { one: string; other: string };
type Names<Section> = keyof Section & (string | number);

type TextPaths<Section> = {
  [Name in Names<Section>]: Section[Name] extends string
    ? `${Name}`
    : Section[Name] extends readonly unknown[] | number | boolean
      ? never
      : (Section[Name] extends Text ? `${Name}` : never) | `${Name}.${TextPaths<Section[Name]>}`;
}[Names<Section>];

type DataPaths<Section> = {
  [Name in Names<Section>]: Section[Name] extends Text
    ? never
    : Section[Name] extends readonly unknown[] | number | boolean
      ? `${Name}`
      : `${Name}` | `${Name}.${DataPaths<Section[Name]>}`;
}[Names<Section>];

type At<Section, Path> = Path extends `${infer Name extends keyof Section & string}.${infer Rest}`
  ? At<Section[Name], Rest>
  : Section[Path & keyof Section];

/** The dotted path of a text, or of a pair of plural forms, in the English table. */
export type TextKey = TextPaths<English>;

/** The dotted path of a section, a list, a number or a flag. */
export type DataKey = DataPaths<English>;

export type DataAt<Key extends DataKey> = Readonly<At<English, Key>>;

type PromoModalKey =
  | 'title'
  | 'subTitle'
  | 'notNow'
  | 'showOffers'
  | 'dontShowAgain'
  | `card.${'title' | 'subTitle'}`
  | `content.${'title' | 'subTitle'}${1 | 2}`;

/** Texts that only the platform's label files contain. */
export type LabelKey =
  | `promo.modal.${PromoModalKey}`
  | `bonus.${string}.${'title' | 'subtitle' | 'confirm'}`
  | 'bonus.limitedTimeOffer'
  | `events.${string}.${'title' | 'subTitle' | 'promo.tabs.promo'}`
  | 'dailyBooster';

/** The values for the "{{name}}" placeholders of a text. `count` also chooses the plural form. */
export type TextValues = Readonly<Record<string, string | number | null | undefined>>;
