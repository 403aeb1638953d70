import type { en } from './tables/en';

type TextPaths<Section> = {
  [Name in keyof Section & (string | number)]: Section[Name] extends string | { one: string; other: string }
    ? `${Name}`
    : Section[Name] extends readonly unknown[] | number | boolean
      ? never
      : `${Name}.${TextPaths<Section[Name]>}`;
}[keyof Section & (string | number)];

/** The dotted path of a text, or of a pair of plural forms, in the English table. */
export type TextKey = TextPaths<typeof en>;

/** What fills the "{{name}}" placeholders of a text. `count` also picks the plural form. */
export type TextValues = Readonly<Record<string, string | number | null | undefined>>;
