import type { IddZone } from '@/config/countries';
import { has, t } from '@/i18n';
import type { RoamingBundle } from '@/platform';
import { unbroken } from '@/services/format/texts';

const KILOBYTES_PER_GB = 1_048_576;

/** How many days a pass lasts. The digit at the end of "TZRLH2" names a zone: that pass lasts one day. */
export const daysOf = ({ name }: RoamingBundle) => [3, 7, 15].find(days => name.includes(`_${days}`)) ?? 1;

export const daysText = (days: number) => `${days} ${t(days === 1 ? 'DAY' : 'days')}`;

/** Returns the data of a pass as a text. Empty if the catalogue doesn't say how much it is. */
function dataText({ characteristics }: RoamingBundle, zone: IddZone) {
  const kilobytes = Number(characteristics[`ROAMING_ZONE${zone}_DATA`]?.value);
  return kilobytes ? t('PlanSelection.description.data', { value: kilobytes / KILOBYTES_PER_GB }) : '';
}

function validityText(pass: RoamingBundle) {
  const key = [`RoamingOffer.${pass.name}`, `catalog.validity.${pass.name}`].find(has);
  return key ? t(key) : daysText(daysOf(pass));
}

/** "7-Day Pass - 5 GB Zone A". */
export function passTitle(pass: RoamingBundle, zone: IddZone) {
  const zoneText = unbroken(t('RoamingOffer.zonePass', { zone }));
  const content = `${dataText(pass, zone)} ${zoneText}`.trim();
  return `${t('RoamingOffer.dayPass', { day: daysOf(pass) })} - ${content}`;
}

/** Without a data text, also removes the space after it. */
export const selectionText = (values: { data: string; zone: string; validity: string }) =>
  t('RoamingOffer.confirmContent', values).replace(' ** ', ' **');

export const passQuestion = (pass: RoamingBundle, zone: IddZone) =>
  selectionText({
    data: dataText(pass, zone),
    zone: t('RoamingOffer.zonePass', { zone }),
    validity: validityText(pass),
  });
