/*
 * Prices a plan paid ahead through VlmrLibrary and compares the amounts that come back. The
 * selected offerings and the development server's price list are shared by the cases, so a pricing
 * call that wrote to them could spoil later ones. Each row of the table therefore also checks that
 * the price list is unchanged. The last test takes one needed offering out of the list and expects
 * no offerings back.
 */
import { anOffering } from '@test/records';

import { offeringNamed, offeringsOnSale } from '../../../../devserver/data/catalogue';
import type { OrderableOffering, TaxExemption } from '../../records';
import { VlmrLibrary } from '.';

/**
 * By the expected figures, these cost 3500 a month and 500 once, without tax. The voucher and the
 * option without a price must add nothing.
 */
const selected = [
  offeringNamed('OZDATA40GB'),
  offeringNamed('OZVOICE_2_100'),
  // Costs RM5, paid only once.
  offeringNamed('OZML20GB'),
  anOffering('VOUCHER', 'PVOUCHER', { price: 500 }),
  { ...anOffering('OPTION', 'WITHOUT_PRICE'), productsOfferingPrices: [] },
];
const ninetyDays = offeringNamed('UPFRONT_DISCOUNT_90DAYS');
/**
 * 45 days are 1.5 cycles: 3500 * 1.5 + 500 = 5750, and 5% of 5250 is 262.5, rounded to 263.
 */
const fortyFiveDays = anOffering('BONUS', 'SHORT', { characteristics: { DURATION: '45', DISCOUNT: '5' } });
/**
 * Has no end date, so it still applies. The row that ends it at 1 expects prices with tax.
 */
const exemption = { issuingJurisdiction: 'SST', reason: 'Malaysian', startDateTime: 0 };

function figuresOf(offering: OrderableOffering) {
  const price = VlmrLibrary.getCatalogPrice(offering);
  return [offering.name, price?.dutyFreeAmount, price?.taxIncludedAmount];
}

it.each<{ validity: OrderableOffering; exemptions?: TaxExemption[]; terms: string[]; figures: string[][] }>([
  {
    validity: ninetyDays,
    terms: ['3', '10'],
    figures: [
      ['UPFRONT_PAYMENT', '11000', '11660'],
      ['UPFRONT_ADJUST_RENEW', '3500', '3710'],
      ['UPFRONT_DISCOUNT_90DAYS', '1050', '1113'],
    ],
  },
  {
    validity: fortyFiveDays,
    exemptions: [{ ...exemption, endDateTime: 1 }],
    terms: ['1.5', '5'],
    figures: [
      ['UPFRONT_PAYMENT', '5750', '6095'],
      ['UPFRONT_ADJUST_RENEW', '3500', '3710'],
      ['SHORT', '263', '278'],
    ],
  },
  {
    validity: ninetyDays,
    exemptions: [exemption],
    terms: ['3', '10'],
    figures: [
      ['UPFRONT_PAYMENT', '11000', '11000'],
      ['UPFRONT_ADJUST_RENEW', '3500', '3500'],
      ['UPFRONT_DISCOUNT_90DAYS', '1050', '1050'],
    ],
  },
])('prices $validity.name on copies, with the exemptions $exemptions', ({ validity, exemptions, terms, figures }) => {
  // The text form also shows changes deep inside nested prices, which comparing references would
  // miss.
  const before = JSON.stringify(offeringsOnSale);
  const catalog = VlmrLibrary.formatCatalog(offeringsOnSale);
  const priced = VlmrLibrary.updateUpfrontProductOfferings(validity, selected, catalog, exemptions);

  expect(priced.map(figuresOf)).toEqual(figures);
  const adjustment = VlmrLibrary.requireOffering('UPFRONT_ADJUST_RENEW', priced);
  const valueOf = (name: string) => VlmrLibrary.upfrontDiscountCharacValue(adjustment, name);
  expect([valueOf('MAX_OCCURRENCE_NUMBER'), valueOf('DISCOUNT')]).toEqual(terms);
  expect(JSON.stringify(offeringsOnSale)).toBe(before);
});

it.each(['UPFRONT_PAYMENT', 'UPFRONT_ADJUST_RENEW'])('offers nothing when the price list lacks %s', missing => {
  const catalog = VlmrLibrary.formatCatalog(offeringsOnSale.filter(({ name }) => name !== missing));
  expect(VlmrLibrary.updateUpfrontProductOfferings(ninetyDays, selected, catalog)).toEqual([]);
});
