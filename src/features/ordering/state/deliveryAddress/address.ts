export const EMPTY_ADDRESS = { houseNumber: '', street1: '', street2: '', postCode: '', city: '', stateOrProvince: '' };

export type PostalAddress = Readonly<typeof EMPTY_ADDRESS>;

export interface SignUpDeliveryAddress extends PostalAddress {
  readonly deliveryInstruction: string;
  /** Both coordinates are empty until the address is confirmed, and `NO_COORDINATE` if none were found. */
  readonly latitude: string;
  readonly longitude: string;
  /** The address as the map found it, without the customer's corrections. */
  readonly found?: Partial<PostalAddress>;
}
