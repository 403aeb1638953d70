import { currentTheme } from '@/config/themes';
import { InternationalHeader, TwoColumnsList } from '@/features/dashboard/components';

import { Specimen } from '../Specimen';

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
    </>
  );
}
