export const EMPTY_ADDRESS = { houseNumber: '', street1: '', street2: '', postCode: '', city: '', stateOrProvince: '' };

export type PostalAddress = Readonly<typeof EMPTY_ADDRESS>;

export interface SignUpDeliveryAddress extends PostalAddress {
  readonly deliveryInstruction: string;
  /** Like the longitude: empty until the address is confirmed, and `NO_COORDINATE` when none was found. */
  readonly latitude: string;
  readonly longitude: string;
  /** As the map has found it, whatever the customer has corrected since. */
  readonly found?: Partial<PostalAddress>;
}
