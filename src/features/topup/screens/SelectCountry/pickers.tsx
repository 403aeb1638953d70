import { AppConfig } from '@/config';
import { navigate } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

import {
  clearTopUpSelection,
  getIddZoneCountries,
  getRoamingGroupCountries,
  setIddCountry,
  setRoamingPackage,
  type NamedCountry,
} from '../../state';
import { SelectCountry } from './SelectCountry';

// These components make the lists, because they don't render again while the customer types. The names are in the
// current language.

export function SelectIDDCountry() {
  const dispatch = useAppDispatch();

  function showOffer(country: NamedCountry) {
    dispatch(clearTopUpSelection());
    dispatch(setIddCountry(country));
    navigate(country.iddZone ? 'chooseInternationalOptions' : 'noInternationalOffer');
  }

  return <SelectCountry initialCountries={getIddZoneCountries(AppConfig.iddCountries)} selectCountry={showOffer} />;
}

export function SelectRoamingCountry() {
  const dispatch = useAppDispatch();
  return (
    <SelectCountry
      initialCountries={getRoamingGroupCountries(AppConfig.iddCountries)}
      selectCountry={country => dispatch(setRoamingPackage(country, false))}
    />
  );
}
