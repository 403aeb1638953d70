/*
 * Picks the offer by the zone of the country in the store: day passes for a pass zone, the one
 * package for another zone, and a message if there is none. Both kinds of offer share the modal.
 */
import { useAppSelector } from '@/services/store';

import { TopUpPostRequestModal } from '../../components';
import { isPassZone, normalisedZone, selectedRoamingPackageZoneSelector } from '../../state';
import { NoInternationalOffer } from '../NoInternationalOffer';
import { useEmptyBasket } from '../parts/hooks';
import { RoamingPackage } from './RoamingPackage';
import { RoamLikeHome } from './RoamLikeHome';

/** The roaming offers for the chosen country. */
export function RoamingOffer() {
  // Stands above the early return, because hooks must run in the same order at each render.
  useEmptyBasket();
  const zone = useAppSelector(selectedRoamingPackageZoneSelector);
  if (!zone) return <NoInternationalOffer />;
  return (
    <>
      {isPassZone(zone) ? <RoamLikeHome zone={zone} /> : <RoamingPackage group={normalisedZone(zone)} />}
      <TopUpPostRequestModal />
    </>
  );
}
