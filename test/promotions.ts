/*
 * Builds loyalty and plan actions with fixed sample data, so that a test can put a store in a
 * given state. Some exports are one action and others an array of two, which belong together.
 */
import {
  promotionFrom,
  setActivationBonus,
  setActivationBonusValidity,
  setGodchildBonus,
  setPromotion,
  setReferralBonuses,
} from '@/features/loyalty/state';
import { setNewOffer, type NewOffer } from '@/features/plans/state';
import type { Characteristics } from '@/platform';

import { anOffering, aPrice } from './records';

// Actions that store what a check or a read would have stored, for a store without workers.

const withData = (gigabytes: number) => ({
  amount: 0,
  credit: { DATA: { unit: 'VOLUME', value: String(gigabytes * 1024 * 1024) } },
});

/**
 * The spread comes last, so a VOUCHER_EXTERNAL_ID in `characteristics` replaces `code`.
 */
export const voucherApplied = (code = 'SAVE5', cents = 500, characteristics: Characteristics = {}) =>
  setPromotion(
    promotionFrom(
      {
        characteristics: { VOUCHER_EXTERNAL_ID: code, ...characteristics },
        productPrices: [{ price: aPrice(cents) }],
      },
      'dutyFreeAmount',
    ),
  );

/** The promotion of the code "SUMMER", which the customer used when she ordered the line: RM5 off. */
export const promotionOfferStored = setPromotion(
  promotionFrom(
    {
      code: 'SUMMER',
      price: -500,
      incompatibilities: [],
      maxOccurences: null,
      productOffering: anOffering('BONUS', 'BZPROMO'),
    },
    'dutyFreeAmount',
  ),
);

/**
 * The credit is a string in kilobytes: 5 GB becomes "5242880".
 */
export const activationBonusOpen = [setActivationBonus(withData(5)), setActivationBonusValidity(true)];

/**
 * Zero makes `isDiscount` false, so the benefit has to come from the godchild bonus stored beside
 * it.
 */
const referralProgramme = (discount: number) =>
  setReferralBonuses({
    godchild: { price: discount, credits: {} },
    godfather: { price: 0, credits: {} },
    isDiscount: discount > 0,
  });

export const referralBringsData = [referralProgramme(0), setGodchildBonus(withData(7))];
/**
 * The bonus has no credit here, which leaves the discount in `cents` as the only benefit.
 */
export const referralTakesOff = (cents: number) => [referralProgramme(cents), setGodchildBonus({ amount: 0 })];

/**
 * A `price` in `changes` wins over `cents`.
 */
export const offerComposed = (cents: number, changes: Partial<NewOffer> = {}) =>
  setNewOffer({ plan: null, options: [], validity: null, price: aPrice(cents), ...changes });
