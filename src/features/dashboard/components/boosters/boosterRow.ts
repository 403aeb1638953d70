/*
 * Turns a one-time booster's bucket into the data of a row. The label leads to the picture and to
 * the matching offer, the offer may supply unit and title, and the shared allowance functions do
 * the rest.
 */
import { has, t } from '@/i18n';
import { getImageIcon } from '@/kit';
import type { TopUpOffer } from '@/platform';
import { formatValue } from '@/services/format/formatValue';

import {
  bucketNameOf,
  expiryDayText,
  leftText,
  measureOf,
  shareLeft,
  usedUpNote,
  type Allowance,
  type Bucket,
} from '../allowances/allowance';

type Offer = Pick<TopUpOffer, 'type' | 'name' | 'characteristic'>;

const ONE_TIME = 'OT_';

export const isBooster = ({ label }: Bucket) => label.startsWith(ONE_TIME);

/** Describes a daily booster. It is named after its offer while the line can buy that offer. */
export function boosterRow(booster: Bucket, offers: readonly Offer[], isOff: boolean): Allowance {
  // Example: "OT_YOUTUBE_DATA_CREDIT" becomes "YOUTUBE_DATA_CREDIT", then "YOUTUBE", which matches
  // an offer of type "ADD_ON_YOUTUBE_OT_DATA".
  const addOnLabel = booster.label.slice(ONE_TIME.length);
  const addOn = addOnLabel.replace(/_DATA_CREDIT$/, '');
  const offer = offers.find(({ type }) => type === `ADD_ON_${addOn}_OT_DATA`);
  // The offer's unit takes precedence over the bucket's.
  const measure = measureOf({ ...booster, unitType: offer?.characteristic?.unit ?? booster.unitType });

  // The offer's title needs a matching offer, a size to insert and an existing text. If one is
  // missing, the bucket's name is used.
  const offerKey = offer && `catalog.${offer.name}`;
  const size = formatValue(measure.maxValue, measure.unit);
  return {
    picture: { image: getImageIcon(addOn) },
    title: offerKey && size && has(offerKey) ? t(offerKey, { value: size }) : bucketNameOf(addOnLabel),
    amount: leftText(measure),
    progress: isOff ? 100 : shareLeft(measure),
    isOff,
    note: usedUpNote(booster),
    expiry: expiryDayText(booster.endDateTime),
  };
}
