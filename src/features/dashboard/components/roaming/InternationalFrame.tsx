/*
 * Shows the current line's roaming passes in a card with a button to buy more. The passes come
 * from the store, and the same selector that disables the button also dims the rows.
 */
import { useEffect } from 'react';

import { t } from '@/i18n';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import {
  canChangePlanOrOptionsOfCurrentSubscriptionSelector,
  fetchRoamingBundles,
  roamingPackageUsagesSelector,
} from '../../state';
import { AllowanceList } from '../allowances/AllowanceList';
import { AllowanceRow } from '../allowances/AllowanceRow';
import { Card, CardHead } from '../card/Card';
import { roamingRow } from './roamingRow';

/** The current line's roaming passes. */
export function InternationalFrame() {
  const dispatch = useAppDispatch();
  const packages = useAppSelector(roamingPackageUsagesSelector);
  const canAddInternational = useAppSelector(canChangePlanOrOptionsOfCurrentSubscriptionSelector);

  // Stands above the early return, so the bundles are requested on mount even for a line without
  // passes.
  useEffect(() => {
    dispatch(fetchRoamingBundles());
  }, [dispatch]);

  if (packages.length === 0) return null;

  // Requests the bundles again and opens the screen at once, without waiting for the answer.
  function goToInternational() {
    dispatch(fetchRoamingBundles());
    navigate('selectRoamingCountry');
  }

  const title = t('RoamingOffer.title');
  const text = t('buyMore');
  // The position is part of each row's key, so two passes with the same label stay apart.
  return (
    <Card>
      <CardHead
        title={title}
        action={{ text, name: `${text}: ${title}`, onPress: goToInternational, disabled: !canAddInternational }}
      />
      <AllowanceList label={title}>
        {packages.map((pass, position) => (
          <AllowanceRow key={`${pass.label} ${position}`} {...roamingRow(pass, !canAddInternational)} />
        ))}
      </AllowanceList>
    </Card>
  );
}
