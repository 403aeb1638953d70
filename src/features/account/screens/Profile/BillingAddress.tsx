/*
 * Reads the address from the store and shows it as centred text, with the streets on the first
 * line and the rest on the second.
 */
import { shallowEqual } from 'react-redux';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Text } from '@/kit';
import { useAppSelector } from '@/services/store';

import {
  customerCitySelector,
  customerPostCodeSelector,
  customerStateOrProvinceSelector,
  customerStreetsSelector,
} from '../../state';

/**
 * Turns "Elm Street 5, " into "Elm Street 5", as the trim must come first for the comma to be
 * last. A missing street becomes an empty text.
 */
const withoutLastCommas = (street?: string | null) => (street ?? '').trim().replace(/,+$/, '');

/** The address on the customer's identity document. */
export function BillingAddress() {
  // Compares the streets one by one, so a new object with the same values causes no render.
  const { street1, street2 } = useAppSelector(customerStreetsSelector, shallowEqual);
  const postCode = useAppSelector(customerPostCodeSelector) ?? '';
  const city = useAppSelector(customerCitySelector) ?? '';
  const stateOrProvince = useAppSelector(customerStateOrProvinceSelector) ?? '';

  // Dropping empty streets avoids a stray separator: "Elm Street 5," and null give "Elm Street 5".
  const streets = [street1, street2].map(withoutLastCommas).filter(Boolean).join(', ');
  // Without an address, only the commas would be shown.
  if (!streets && !postCode && !city && !stateOrProvince) return null;
  return (
    <Text size={12} mt={6} textAlign="center" color={currentTheme.white} style={{ lineHeight: 17 }}>
      {`${streets},\n${t('addressStreetExcluded', { postCode, city, stateOrProvince })}`}
    </Text>
  );
}
