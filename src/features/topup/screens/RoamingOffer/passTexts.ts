import type { IddZone } from '@/config/countries';
import { has, t } from '@/i18n';
import type { RoamingBundle } from '@/platform';

const KILOBYTES_PER_GB = 1_048_576;

/** Not the name's last digits: "TZRLH2" lasts one day. */
export const daysOf = ({ name }: RoamingBundle) => [3, 7, 15].find(days => name.includes(`_${days}`)) ?? 1;

export const daysText = (days: number) => `${days} ${t(days === 1 ? 'DAY' : 'days')}`;

/** Empty for a pass that doesn't tell its data. */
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
  // Where the row breaks, the letter stays with its word.
  const zoneText = t('RoamingOffer.zonePass', { zone }).replaceAll(' ', '\u00a0');
  const content = `${dataText(pass, zone)} ${zoneText}`.trim();
  return `${t('RoamingOffer.dayPass', { day: daysOf(pass) })} - ${content}`;
}

/** Without data, the blank that would follow it goes too. */
export const selectionText = (values: { data: string; zone: string; validity: string }) =>
  t('RoamingOffer.confirmContent', values).replace(' ** ', ' **');

export const passQuestion = (pass: RoamingBundle, zone: IddZone) =>
  selectionText({
    data: dataText(pass, zone),
    zone: t('RoamingOffer.zonePass', { zone }),
    validity: validityText(pass),
  });
