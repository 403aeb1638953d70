export interface MapPoint {
  readonly latitude: number;
  readonly longitude: number;
}

/** The deltas are the height and the width of the area, in degrees. */
export interface MapRegion extends MapPoint {
  readonly latitudeDelta: number;
  readonly longitudeDelta: number;
}

export interface AddressComponent {
  readonly longName: string;
  readonly shortName: string;
  readonly types: readonly unknown[];
}

export interface Place {
  readonly id: string;
  readonly formattedAddress: string;
  readonly components?: readonly AddressComponent[];
  readonly region?: MapRegion;
}

export interface Prediction {
  readonly id: string;
  readonly description: string;
}

interface CompletionRequest {
  readonly input: string;
  /** In metres. Places within it come first. */
  readonly radius: number;
  readonly around: MapPoint;
  readonly country?: string;
}

interface AddressQuery {
  readonly route: string;
  readonly administrativeArea: string;
  readonly postalCode: string;
  /** If it is missing, a place abroad with the same postcode may come first. */
  readonly country?: string;
}

/** The maps provider's look-ups. They reject if no answer comes. If the provider refuses one, it finds nothing. */
export interface Places {
  search: (text: string, language: string) => Promise<Place[]>;
  complete: (request: CompletionRequest, language: string) => Promise<Prediction[]>;
  detail: (placeId: string, language: string) => Promise<Place | undefined>;
  atAddress: (query: AddressQuery, language: string) => Promise<Place[]>;
  atPoint: (point: MapPoint, language: string) => Promise<Place[]>;
}
