import { outcomes } from './outcomes';

// Prices are in ringgit here, not in cents.
const partner = (
  DeliveryType: string,
  DeliveryTypeCode: string,
  DeliveryPartner: string,
  SLAHours: number,
  Price = 0,
) => ({
  DeliveryType,
  DeliveryTypeCode,
  DeliveryPartner,
  SLAHours,
  Price,
  TaxAmount: (Price * 6) / 100,
  TaxRate: Price ? 6 : 0,
});

const partners = [
  partner('S', 'STD', 'Sample Express', 72),
  partner('P', 'EXP', 'Sample Rider', 3, 10),
  partner('PL', 'SDD', 'Sample Rider', 8, 5),
  partner('D', 'PGN', 'Sample Points', 96),
];

/**
 * Returns the partners that deliver to a postcode. Without a standard partner ("S") the app can't order a delivery
 * there. A partner whose `AvailabilityEndDT` is null takes no orders now.
 */
export function partnersFor(postcode: string | undefined) {
  const outcome = outcomes.deliveryPostcode.get(postcode);
  return partners
    .filter(({ DeliveryType }) => outcome !== 'NO_STANDARD_PARTNER' || DeliveryType !== 'S')
    .map(entry => ({
      ...entry,
      AvailabilityEndDT: outcome === 'EXPRESS_CLOSED' && entry.DeliveryType === 'P' ? null : undefined,
    }));
}

export const pickupPoints = [
  {
    LocationCode: 'KL01',
    CompanyName: 'Sample Points',
    BranchName: 'Station',
    AddressLine1: '2 Jalan Contoh',
    AddressLine2: '',
    AddressLine3: '',
    Postcode: '50450',
    CityTown: 'Kuala Lumpur',
    State: 'Kuala Lumpur',
    Latitude: '3.15',
    Longitude: '101.71',
  },
  {
    LocationCode: 'KL02',
    CompanyName: 'Kedai Runcit Contoh',
    BranchName: ' ',
    AddressLine1: '18 Jalan Melur',
    AddressLine2: '',
    AddressLine3: '',
    Postcode: '50450',
    CityTown: 'Kuala Lumpur',
    State: 'Kuala Lumpur',
    Latitude: '3.1596',
    Longitude: '101.7107',
  },
  {
    LocationCode: 'KL03',
    CompanyName: 'Sample Points',
    BranchName: 'Menara Contoh',
    AddressLine1: 'Lot G-12',
    AddressLine2: 'Ground Floor, Menara Contoh',
    AddressLine3: '40 Jalan Kenanga',
    Postcode: '55100',
    CityTown: 'Kuala Lumpur',
    State: 'Kuala Lumpur',
    Latitude: '3.1587',
    Longitude: '101.7116',
  },
];
