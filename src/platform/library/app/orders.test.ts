import { offeringsOnSale } from '../../../../devserver/data/catalogue';
import type { DropshipLocation, Individual, OrderAction, TaxExemption } from '../../records';
import type { ItemList } from '../core/drafts';
import { VlmrLibrary } from '.';

const NOW = 1_767_225_600_000;
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

describe('an exemption', () => {
  const wanted = { issuingJurisdiction: 'SST', certificateNumber: 'new', reason: 'Malaysian', startDateTime: NOW };
  const held = { ...wanted, certificateNumber: 'old', startDateTime: 0 };

  it.each<[OrderAction, string, TaxExemption[] | undefined, TaxExemption[]]>([
    ['MODIFY', 'takes the place of one in force', [held], [wanted]],
    ['ADD', 'is the first', undefined, [wanted]],
    ['ADD', 'equals the one in force', [{ ...wanted, startDateTime: 0 }], [wanted]],
    ['ADD', 'follows one that has ended', [{ ...held, endDateTime: NOW }], [wanted]],
    ['ADD', 'is for another tax', [{ ...held, issuingJurisdiction: 'VAT' }], [wanted]],
    ['ADD', 'comes with the end of the one in force', [held], [wanted, { ...held, endDateTime: NOW }]],
  ])('is ordered with %s when it %s', (action, _, currentExemptions, newExemptions) => {
    const order: ItemList = { orderItems: [] };
    for (const product of VlmrLibrary.instantiateTaxExemptions('customer', [wanted], offeringsOnSale)) {
      VlmrLibrary.addTaxExemptionProductToOrder({ product, currentExemptions, newExemptions, order });
    }
    expect(order.orderItems).toMatchObject([{ action }]);
  });

  it.each([
    [{ nationality: 'MYS' }, [{ issuingJurisdiction: 'SST', startDateTime: NOW }]],
    [{ nationality: 'SGP' }, []],
    [{ nationality: 'MYS', taxExemption: [held, held] }, [held, held]],
  ])('is due to %j', (customer, due) => {
    expect(VlmrLibrary.computeTaxExemptionsToInstantiate({ customer })).toEqual(due);
  });
});

it.each<[Individual | null, string | null]>([
  [{ givenName: 'Aina', familyName: 'Contoh' }, 'Aina Contoh'],
  [{ givenName: 'Aina', middleName: 'binti', familyName: 'Contoh' }, 'Aina binti Contoh'],
  [{ givenName: 'Aina', middleName: 'binti' }, 'Aina binti'],
  [{ middleName: 'binti', familyName: 'Contoh' }, 'binti Contoh'],
  [{ fullName: 'A. Contoh', givenName: 'Aina' }, 'A. Contoh'],
  [{ middleName: 'binti' }, null],
  [null, null],
])('makes the full name of %j', (individual, name) => {
  expect(VlmrLibrary.generateFullNameFromIndividual(individual)).toBe(name);
});

it('keeps the billing address when the edits contain an empty one', () => {
  const contactMediums = [{ type: 'BILLING_ADDRESS', startDateTime: 0, medium: { type: 'ADDRESS', city: 'Ipoh' } }];
  const edits = { familyName: 'Contoh', billingAddress: { city: '' } };
  expect(VlmrLibrary.updateIndividual({ contactMediums }, edits).contactMediums).toEqual(contactMediums);
  expect(VlmrLibrary.updateIndividual({}, edits).contactMediums).toEqual([]);
});

it.each<[Partial<DropshipLocation>, string, string]>([
  [{ BranchName: 'Station', AddressLine3: 'Level 2' }, 'Points Station', 'Block A Level 2'],
  [{ BranchName: '  ', AddressLine3: '' }, 'Points', 'Block A'],
  [{ BranchName: null, AddressLine2: null, AddressLine3: 'Level 2' }, 'Points', 'Level 2'],
])('makes the address of a pickup point with %j', (fields, houseNumber, street2) => {
  const point = {
    LocationCode: 'KL01',
    CompanyName: 'Points',
    AddressLine1: '2 Jalan Contoh',
    AddressLine2: 'Block A',
    Postcode: '50450',
    CityTown: 'Kuala Lumpur',
    State: 'Wilayah',
    Latitude: '3.15',
    Longitude: '101.71',
  };
  expect(VlmrLibrary.buildDropshipDeliveryCharacteristics({ ...point, ...fields })).toEqual({
    houseNumber,
    street1: '2 Jalan Contoh',
    street2,
    postCode: '50450',
    city: 'Kuala Lumpur',
    stateOrProvince: 'Wilayah',
    locationCode: 'KL01',
    latitude: '3.15',
    longitude: '101.71',
  });
});
