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

// The lists are made here, where no typing draws them anew, and in the language of the moment.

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
