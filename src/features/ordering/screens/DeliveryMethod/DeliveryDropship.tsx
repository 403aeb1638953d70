import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { ActivityIndicator, FooterPage, ListItemOption, ListState, Text } from '@/kit';
import type { DropshipLocation } from '@/platform';
import { useAppDispatch, useAppSelector, useHasFailed, useIsLoading } from '@/services/store';

import { DeliveryStep, useOneTap } from '../../components/deliverySteps';
import { checkDropshipLocation, dropshipLocationsSelector, openNextOrderPage, setDropshipLocation } from '../../state';
import { joined } from './texts';

const PLACEHOLDERS = { count: 4, height: 88, gap: 14 };

export function DeliveryDropship() {
  const dispatch = useAppDispatch();
  const points = useAppSelector(dropshipLocationsSelector);
  const isLoading = useIsLoading('getDropshipLocation');
  const hasFailed = useHasFailed('getDropshipLocation');
  const { tappedId, tap } = useOneTap();

  function choose(point: DropshipLocation) {
    dispatch(setDropshipLocation(point));
    dispatch(openNextOrderPage('deliveryDropship'));
  }

  return (
    <FooterPage header={<DeliveryStep />}>
      {points.length === 0 ? (
        <ListState
          status={isLoading ? 'loading' : hasFailed ? 'failed' : 'empty'}
          placeholders={PLACEHOLDERS}
          emptyGlyph="delivery_selfpickup"
          emptyText={t('SignUp.DeliveryMethod.error.error')}
          onRetry={() => dispatch(checkDropshipLocation())}
        />
      ) : (
        <View role="radiogroup" aria-label={t('SignUp.DeliveryDropship.title')}>
          {points.map(point => (
            <ListItemOption
              key={point.LocationCode}
              title={joined([point.CompanyName, point.BranchName], ' - ')}
              description={joined([point.AddressLine1, point.AddressLine2, point.AddressLine3])}
              additional={
                <Text gray size={12} mt={2}>
                  {joined([point.Postcode, point.CityTown])}
                </Text>
              }
              additionalRight={
                <View style={styles.spinner}>{point.LocationCode === tappedId && <ActivityIndicator />}</View>
              }
              selected={point.LocationCode === tappedId}
              onPress={() => tap(point.LocationCode, () => choose(point))}
              style={styles.row}
            />
          ))}
        </View>
      )}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: 14 },
  spinner: { width: 24, alignItems: 'flex-end' },
});
