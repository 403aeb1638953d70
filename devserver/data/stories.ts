// The news on the dashboard. The first story is its teaser.

import type { Language } from './labels';

interface Story {
  /**
   * The name of a PNG file among the content images, without folder or ending.
   */
  picture: string;
  /** A page of the web site. Without one, the story has no button. */
  page?: string;
  /**
   * The record needs texts for each language, so a story that lacks one doesn't compile. Without
   * `button` the story has no label even if it has a page, as with 'friends'.
   */
  texts: Record<Language, { title: string; paragraphs: string[]; button?: string }>;
}

/**
 * The position matters beyond the teaser, because `storiesIn` numbers the stories by it. A story
 * put at the top takes over the id w1 and moves 'safety' from w4 to w5, so whatever remembers a
 * story by its id would then mean another one. New stories at the end leave the ids as they are.
 */
const stories: Story[] = [
  {
    picture: '5g',
    page: 'news',
    texts: {
      en: {
        title: '5G is here',
        paragraphs: [
          'Films start at once and calls stay clear, even in a crowd. 5G now comes with your plan at no extra cost.',
          'All you need is a 5G phone. Choose 5G in its network settings, and it switches over wherever there is coverage.',
        ],
        button: 'Read more',
      },
      ms: {
        title: '5G sudah tiba',
        paragraphs: [
          'Filem bermula serta-merta dan panggilan kekal jelas, walaupun di tempat sesak. 5G kini disertakan dengan pelan anda tanpa caj tambahan.',
          'Anda hanya perlukan telefon 5G. Pilih 5G dalam tetapan rangkaian, dan telefon anda akan beralih sendiri di kawasan liputan.',
        ],
        button: 'Baca lanjut',
      },
    },
  },
  {
    picture: 'friends',
    page: 'invite',
    texts: {
      en: {
        title: 'Bring a friend',
        paragraphs: [
          'Good things are better shared. Give a friend your referral code: you get 2,000 points, and they get 7GB of extra data.',
          'Both arrive as soon as your friend activates their first line. Invite as many friends as you like.',
        ],
      },
      ms: {
        title: 'Ajak kawan',
        paragraphs: [
          'Yang baik lebih seronok dikongsi. Berikan kod rujukan anda kepada kawan: anda dapat 2,000 mata, dan dia dapat 7GB data tambahan.',
          'Kedua-duanya diterima sebaik sahaja kawan anda mengaktifkan talian pertamanya. Ajaklah seramai yang anda mahu.',
        ],
      },
    },
  },
  {
    picture: 'roaming',
    page: 'roaming-countries',
    texts: {
      en: {
        title: 'Take your data on holiday',
        paragraphs: [
          'Buy a roaming pass before you fly, from RM10 a day. It waits until you land, so not an hour is wasted.',
          'Passes for zones A to C earn a stamp each, and ten stamps are a free day abroad.',
        ],
        button: 'See the countries',
      },
      ms: {
        title: 'Bawa data anda bercuti',
        paragraphs: [
          'Beli pas perayauan sebelum berlepas, dari RM10 sehari. Pas hanya bermula apabila anda mendarat, jadi tiada masa terbuang.',
          'Setiap pas zon A hingga C memberi satu setem, dan sepuluh setem memberi sehari percuma di luar negara.',
        ],
        button: 'Lihat senarai negara',
      },
    },
  },
  {
    picture: 'safety',
    texts: {
      en: {
        title: 'Keep your codes to yourself',
        paragraphs: [
          'We never ask for your password or a code, whether by phone, text or chat.',
          'If somebody does, hang up and tell us through the help centre.',
        ],
      },
      ms: {
        title: 'Rahsiakan kod anda',
        paragraphs: [
          'Kami tidak pernah meminta kata laluan atau kod anda, sama ada melalui telefon, SMS atau sembang.',
          'Jika ada yang memintanya, tamatkan panggilan dan beritahu kami melalui pusat bantuan.',
        ],
      },
    },
  },
];

/**
 * Picks the texts of one language by a computed key and flattens each story into one record. The
 * first gets the id w1, the order 1 and a `url` that ends in /pages/news. Without a page, `url`
 * stays undefined, and JSON leaves such a field out. The paragraphs become one text with a marker
 * between them, so two paragraphs have one marker and none at the end. `origin` must not end in a
 * slash, since the paths bring their own.
 */
export const storiesIn = (language: Language, origin: string) =>
  stories.map(
    (
      {
        picture,
        page,
        texts: {
          [language]: { title, paragraphs, button },
        },
      },
      index,
    ) => ({
      id: `w${index + 1}`,
      order: index + 1,
      img_url: `${origin}/static/img/content/${picture}.png`,
      title,
      sub: paragraphs.join('{{NEW_LINE}}'),
      url: page && `${origin}/pages/${page}`,
      button,
    }),
  );
