import { useState } from 'react';

import { currentTheme } from '@/config/themes';
import { InternationalHeader, TwoColumnsList } from '@/features/dashboard/components';
import { LineInformations, OptionSlider, OrderSummary, ServiceOption } from '@/features/plans/components';
import { billOf } from '@/features/plans/state';
import { SubscriptionDetails } from '@/kit';
import type { CatalogOption } from '@/platform';

import { Specimen } from '../Specimen';

const GB = 1024 * 1024;

const option = (name: string, type: string, gb: number, cents: number): CatalogOption => ({
  name,
  type,
  ouid: name,
  characteristic: { unit: 'VOLUME', value: String(gb * GB) },
  characteristics: [],
  price: { dutyFreeAmount: cents, taxIncludedAmount: cents },
  periodicity: { number: 1, type: 'MONTH' },
  validity: Infinity,
  relationships: [],
  taxes: null,
});

const data = [option('OZDATA_5GB', 'DATA', 5, 900), option('OZDATA_10GB', 'DATA', 10, 1550)];
const youtube = option('OZYOUTUBE10GB', 'DEFAULT', 10, 500);
const whatsapp = option('OZWHATSAPP10GB', 'DEFAULT', 10, 0);

const price = { dutyFreeAmount: 2500, taxIncludedAmount: 2650 };
const ninetyDays = {
  productSpecification: {
    characteristics: [
      { name: 'DURATION', characteristicValues: [{ value: '90' }] },
      { name: 'DISCOUNT', characteristicValues: [{ value: '10' }] },
    ],
  },
};

function Picker() {
  const [selected, select] = useState<readonly CatalogOption[]>([]);
  return <OptionSlider hideUnlimitedSlider name="DATA" options={data} selectedOptions={selected} onSelect={select} />;
}

function AddOnRow({ addOn }: { addOn: CatalogOption }) {
  const [selected, select] = useState(false);
  const price = addOn.price.dutyFreeAmount;
  return (
    <ServiceOption role="checkbox" option={addOn} price={price} selected={selected} onPress={() => select(!selected)} />
  );
}

export function OffersSection() {
  return (
    <>
      <Specimen legend="InternationalHeader: a country, a picture, neither">
        <InternationalHeader title="Thailand" roamingCountryId="THA" />
        <InternationalHeader
          title="Roam Like Home Zone B, for seven days in a row"
          image={currentTheme.roamingYellow}
          imageStyle={{ width: 35, height: 35 }}
        />
        <InternationalHeader title="International calls" />
      </Specimen>
      <Specimen legend="TwoColumnsList">
        <TwoColumnsList
          title="Validity"
          text={'Starts when you first use data abroad, and lasts seven days from that moment\nDoes not renew'}
        />
      </Specimen>
      <Specimen legend="ServiceOption: a best seller, a free one">
        <AddOnRow addOn={{ ...youtube, bestSeller: true }} />
        <AddOnRow addOn={whatsapp} />
      </Specimen>
      <Specimen legend="OptionSlider">
        <Picker />
      </Specimen>
      <Specimen legend="OrderSummary: with tax, with an eSIM and a voucher, paid ahead">
        <OrderSummary label="Your new plan" bill={billOf({ price, priceKey: 'taxIncludedAmount' })} />
        <OrderSummary
          label="Your new plan"
          bill={billOf({ price, priceKey: 'dutyFreeAmount', fee: { taxIncludedAmount: 530 }, voucher: 800 })}
        />
        <OrderSummary
          label="Your new plan"
          bill={billOf({ price, priceKey: 'dutyFreeAmount', validity: ninetyDays })}
        />
      </Specimen>
      <Specimen legend="SubscriptionDetails">
        <SubscriptionDetails
          options={[...data.slice(0, 1), youtube]}
          planCharacteristics={{ VOICE: { unit: 'DURATION', value: '6000' } }}
        />
      </Specimen>
      <Specimen legend="LineInformations: renewing, ending">
        <LineInformations isModeOn daysLeft={5} date="31 December" />
        <LineInformations isModeOn={false} daysLeft={1} date="27 December" />
      </Specimen>
    </>
  );
}
