/**
 * Builds two fixed price tables of countries, one per tariff, from compact rows that pair one
 * pricing with a string of ids. `rows` expands such a row into one record per id, and the tables
 * spread the results into flat arrays. The common configuration takes the standard table as
 * `iddCountries`, and the environment "staging-rlh" replaces it as a whole with the other one.
 * Both tables have the same element type, so they can be exchanged without a change in the type of
 * that key.
 */
export type IddZone = 'A' | 'B' | 'C' | 'D';

/**
 * The template literals allow ten groups: the plain ROAM_LIKE_HOME, one with a suffix for each of
 * the four letters of `IddZone`, and ZONE_1 to ZONE_5. A new letter in `IddZone` would also allow
 * a new group here.
 */
export type RoamingGroup = 'ROAM_LIKE_HOME' | `ROAM_LIKE_HOME_ZONE_${IddZone}` | `ZONE_${1 | 2 | 3 | 4 | 5}`;

/**
 * Either price field may be absent: VEN in the standard table has only a call zone, BLR in the
 * other table only a roaming group.
 */
export interface Country {
  /**
   * Mostly an ISO 3166 alpha-3 code, but the operator has some ids of its own (TZN, AUST, USAAK). The country's name is
   * the text "countries.ID".
   */
  readonly id: string;
  /** The price zone of calls to the country. */
  readonly iddZone?: IddZone;
  /**
   * Independent of `iddZone`, so don't derive one from the other: KOR in the standard table has
   * call zone C but ROAM_LIKE_HOME_ZONE_A.
   */
  readonly callFromAbroad?: RoamingGroup;
}

/**
 * Splits at any run of white space, so a long list may wrap over several lines of a template
 * string. A space before the first id or after the last would add a record with an empty id. 'IDN
 * SGP THA' gives three records in that order, each with its own copy of the pricing.
 */
const rows = (pricing: Omit<Country, 'id'>, ids: string) => ids.split(/\s+/).map((id): Country => ({ id, ...pricing }));

/**
 * The order follows the price rows, not the alphabet. To change a country's price, move its id to
 * the row with the right pair of zone and group.
 */
export const standardCountries: readonly Country[] = [
  ...rows({ iddZone: 'A', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_A' }, 'IDN SGP THA'),
  ...rows({ iddZone: 'A' }, 'VEN'),
  ...rows({ iddZone: 'B', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_A' }, 'BRN'),
  ...rows({ iddZone: 'B', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_B' }, 'KHM LAO PHL'),
  ...rows({ iddZone: 'B', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_C' }, 'VNM'),
  ...rows({ iddZone: 'C', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_A' }, 'KOR'),
  ...rows({ iddZone: 'C', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_B' }, 'HKG TWN'),
  ...rows({ iddZone: 'C', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_C' }, 'CHN IND JPN'),
  ...rows({ iddZone: 'D', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_A' }, 'BGD LKA NPL'),
  ...rows({ iddZone: 'D', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_B' }, 'FRA GBR MAC SAU'),
  ...rows(
    { iddZone: 'D', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_C' },
    `ALB ARE ARM AUS AUT AZE BEL BHR CAN CHE CZE DEU DNK EGY ESP EST FIN GHA GRC HRV HUN IRL ISL ITA
    KAZ KGZ KWT LTU LVA MLT NOR NZL PAK POL PRT QAT ROU RUS SWE TUR USA ZAF`,
  ),
  ...rows({ iddZone: 'D', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_D' }, 'NLD'),
  ...rows({ iddZone: 'D', callFromAbroad: 'ZONE_1' }, 'BRA UZB'),
  ...rows({ iddZone: 'D', callFromAbroad: 'ZONE_3' }, 'BLR SVN'),
  ...rows({ iddZone: 'D', callFromAbroad: 'ZONE_4' }, 'JEY LIE LUX OMN SRB'),
  ...rows({ iddZone: 'D', callFromAbroad: 'ZONE_5' }, 'BIH COG CYP IMN MOZ TLS TZN UKR URY'),
];

/** A separate tariff: its zones and groups differ from the standard table on purpose. */
export const roamLikeHomeCountries: readonly Country[] = [
  ...rows({ iddZone: 'A', callFromAbroad: 'ROAM_LIKE_HOME' }, 'BGD BRN IDN IND KHM LAO NPL PHL SGP THA'),
  ...rows({ iddZone: 'A', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_C' }, 'BEL KWT NOR POL'),
  ...rows(
    { iddZone: 'A', callFromAbroad: 'ZONE_1' },
    `AUS BRA CHN CZE DEU DNK GBR GRC HKG HUN IRL JPN KOR MAC MLT NLD PAK PAN ROU SAU SWE TUR TWN USA
    UZB ZAF`,
  ),
  ...rows({ iddZone: 'A', callFromAbroad: 'ZONE_2' }, 'NZL TJK'),
  ...rows({ iddZone: 'A', callFromAbroad: 'ZONE_4' }, 'BHR CAN EGY LIE LUX'),
  ...rows(
    { iddZone: 'A', callFromAbroad: 'ZONE_5' },
    'ANT ARG ASM BMU COL CRI CYP DOM GTM GUM ISL MEX MNG MUS PRI SVK TKM URY VNM',
  ),
  ...rows({ iddZone: 'A' }, 'CCK CXR GRL MNP MTQ NAM SMR STMA SYR TATA USAAK USAHI VEN VIR'),
  ...rows({ iddZone: 'B', callFromAbroad: 'ROAM_LIKE_HOME' }, 'LKA'),
  ...rows({ iddZone: 'B', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_C' }, 'FIN'),
  ...rows({ iddZone: 'B', callFromAbroad: 'ZONE_1' }, 'ARE AUST ESP EST FRA ITA LTU LVA PRT QAT RUS'),
  ...rows({ iddZone: 'B', callFromAbroad: 'ZONE_3' }, 'GHA HRV KAZ MKD SVN'),
  ...rows({ iddZone: 'B', callFromAbroad: 'ZONE_4' }, 'AUT AZE BGR CHE OMN SRB'),
  ...rows(
    { iddZone: 'B', callFromAbroad: 'ZONE_5' },
    `ABW AFG AIA ALB AND ARM ATG BEN BHS BIH BOL BRB BTN COD COG CPV CYM DMA ECU FJI GEO GIB GRD HTI
    IRN IRQ JAM JOR KEN KNA LBN LCA MAR MCO MLI MNE MOZ NCL NGA PER PRY PSE RWA SDN SEN SLV TCA TLS
    TON TTO TZN UGA UKR VCT VGB YEM`,
  ),
  ...rows(
    { iddZone: 'B' },
    `AGO BDI BFA BLZ BWA CMR COM DJI ERI ETH FRO FSM GAB GIN GLP GMB GNB GNQ GUY HND IODG ISR KGZ LBR
    LBY LSO MHL MMR MRT MSR MWI MYT NER PLW PRK PYF SLE SOM SPM SSD SWZ TGO WLF ZMB ZWE`,
  ),
  ...rows({ callFromAbroad: 'ZONE_3' }, 'BLR CHL'),
  ...rows({ callFromAbroad: 'ZONE_4' }, 'JEY'),
  ...rows({ callFromAbroad: 'ZONE_5' }, 'CIV CUB CWBO GGY IMN IMSH MAF MDA MDG MDV PNG SLB SUR SYC TUN VUT WSM'),
];
