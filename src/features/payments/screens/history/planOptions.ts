import type {
  CreditDetail,
  FormattedCatalog,
  GroupedCatalog,
  NamedCharacteristic,
  OptionCharacteristic,
  PaidItem,
} from '@/platform';

interface PaidPlanOption {
  readonly name: string;
  readonly type?: string;
  readonly characteristic: OptionCharacteristic;
  /** A list only for the 5G pass. */
  readonly characteristics: OptionCharacteristic | NamedCharacteristic | readonly NamedCharacteristic[];
}

type Catalog = (GroupedCatalog & Pick<FormattedCatalog, 'allOptions'>) | null | undefined;

const PASS_5G = 'PASS_5G_DATA';

export const isPowerPass = ({ type }: PaidItem) => type === 'SACHET_DATA' || type === 'SACHET_VOICE';

const groupOf = (name: string, catalog: Catalog) =>
  Object.entries(catalog?.allOptions ?? {}).find(([, group]) => group.some(offering => offering.name === name))?.[0];

const offeringOf = ({ label, value }: CreditDetail, catalog: Catalog) =>
  catalog?.OPTION?.find(({ productSpecification }) =>
    productSpecification.characteristics?.some(
      ({ name, characteristicValues }) => name === label && characteristicValues.some(given => given.value === value),
    ),
  );

/** A plan's payment lists only allowances, such as 5 GB. This finds the options in the catalogue that include them. */
function optionsOfCredits(credits: readonly CreditDetail[], catalog: Catalog) {
  const options: PaidPlanOption[] = [];
  const of5gPass: NamedCharacteristic[] = [];
  for (const credit of credits) {
    const name = offeringOf(credit, catalog)?.name;
    if (!name) continue;
    const type = groupOf(name, catalog);
    const record = { name: credit.label, unit: type === 'SMS' ? 'SMS' : 'VOLUME', value: credit.value };
    const characteristic = { unit: type === 'VOICE' ? 'DURATION' : record.unit, value: credit.value };

    if (type !== PASS_5G) {
      options.push({ name, type, characteristic, characteristics: record });
      continue;
    }
    if (of5gPass.length === 0) options.push({ name, type, characteristic, characteristics: of5gPass });
    of5gPass.push(record);
  }
  return options;
}

function optionsOfItem(item: PaidItem, catalog: Catalog): PaidPlanOption[] {
  const { name, type, value = '', unit = null } = item;
  const volume = { unit: 'VOLUME', value };

  if (type && (isPowerPass(item) || type.includes('ADD_ON'))) {
    return [{ name, type: 'DEFAULT', characteristic: volume, characteristics: { name: type, ...volume } }];
  }
  // The roaming day passes are the only top-ups whose code has no "TZ".
  if (type && (name.includes('TZ') || type.includes('ROAMING_'))) {
    return [{ name, type, characteristic: volume, characteristics: { name, unit, value } }];
  }
  if (!item.subscriptionOuid) return optionsOfCredits(item.detail ?? [], catalog);
  if (!catalog?.OPTION?.some(offering => offering.name === name)) return [];
  return [{ name, type: groupOf(name, catalog), characteristic: { unit: 'SPEED', value }, characteristics: volume }];
}

/** Returns what a payment bought as the options of a plan card. For a plan this needs the catalogue. */
export const formatPlanOptions = (paidItems: readonly PaidItem[], catalog: Catalog) =>
  paidItems.flatMap(item => optionsOfItem(item, catalog));
