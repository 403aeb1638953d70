import { currentTheme } from '@/config/themes';

/** The order matters: a code may contain several of these words. */
const picturesByWord = [
  ['YOUTUBE', 'addonYoutube'],
  ['FACEBOOK', 'addonFacebook'],
  ['INSTAGRAM', 'addonInstagram'],
  ['PUBG', 'addonPUBG'],
  ['WHATSAPP', 'addonWhatsapp'],
  ['NETFLIX', 'addonNetflix'],
  ['TWITTER', 'addonTwitter'],
  ['IFLIX', 'addonIflix'],
  ['SPOTIFY', 'addonSpotify'],
  ['TIKTOK', 'addonTiktok'],
  ['VIU', 'addonViu'],
  ['AOV', 'addonAov'],
  ['BOOST', 'addonBoost'],
  ['COD', 'addonCodm'],
  ['ML', 'addonMobileLegends'],
  ['JOOX', 'addonJoox'],
  ['DIMSUM', 'addonDimsum'],
  ['ASTRO', 'addonAstro'],
  ['TEAM', 'addonMSTeams'],
  ['MEET', 'addonGoogleMeet'],
  ['ZOOM', 'addonZoom'],
  ['RLH', 'roamLikeHomeOfferImage'],
  ['IQIYI', 'addonIqiyi'],
  ['WILDRIFT', 'addonWildRift'],
  ['TELEGRAM', 'addonTelegram'],
  ['SIGNAL', 'addonSignal'],
  ['WECHAT', 'addonWeChat'],
  ['POKEMON', 'addonPokemon'],
  ['TWITCH', 'addonTwitch'],
] as const;

/** Returns an add-on's picture, by the first of these words that its catalogue code contains. Letter case counts. */
export function getImageIcon(code?: string | null) {
  const [, picture = 'addonDefault'] = picturesByWord.find(([word]) => code?.includes(word)) ?? [];
  return currentTheme[picture];
}
