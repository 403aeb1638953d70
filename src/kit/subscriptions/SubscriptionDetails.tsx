/*
 * Lists a plan's options and allowances as bullet points, followed by its bonuses.
 * `getSubscriptionItems` selects and sorts the items, and `itemText` picks a catalogue text for
 * each by its type, name and bandwidth.
 */
import { StyleSheet, View } from 'react-native';

import { VlmrLibrary } from '@/platform';
import { formatValue } from '@/services/format/formatValue';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { BulletPoint } from '../layout/BulletPoint';
import { getSubscriptionItems, isSpeed, type ItemInputs } from './subscriptionItems';
import { catalogEntry } from './SummaryRows';

/** Returns the base kind of a type, such as "DATA" for "HOTSPOTDATA". Any other type stays as it is. */
function formatDataVoiceSMSLabel(type: string, suffix = '') {
  const kind = ['DATA', 'VOICE', 'SMS'].find(word => type.includes(word));
  return kind ? kind + suffix : type;
}

interface SubscriptionItemProps {
  type?: string;
  name?: string;
  value?: string;
  unit?: string | null;
  /** The speed that remains after the customer has used up her data. */
  bandwidth?: string;
  validity?: string;
}

/**
 * The order of the checks matters: a DATA item with a bandwidth reads as unlimited, even if its
 * name marks it as a speed.
 */
function itemText({ type = 'DEFAULT', name, value, unit, bandwidth, validity }: SubscriptionItemProps) {
  if (type === 'DEFAULT') return catalogEntry(name, { value: formatValue(value, unit) });
  if (bandwidth && type === 'DATA') return catalogEntry('UNLIMITED', { value: bandwidth });
  if (isSpeed({ type, name })) return catalogEntry('SPEED_CREDIT_DETAIL', { value: formatValue(value, 'SPEED') });

  // Only the unit comes from the base kind. `HOTSPOTDATA` is measured like `DATA`, but its text is
  // still `HOTSPOTDATA_CREDIT_DETAIL`.
  const kind = type === 'ROAMING' ? 'VOLUME' : VlmrLibrary.getUnitMapping(formatDataVoiceSMSLabel(type));
  const amount = formatValue(value, kind, { unit: 'min' });
  // Compares the formatted amount, so this special text depends on `formatValue` writing exactly
  // `1GB`.
  const code = type === 'SACHET_DATA' && amount === '1GB' ? 'TZDATASP24H1GBCOVID19' : `${type}_CREDIT_DETAIL`;
  return catalogEntry(code, { value: amount, validity });
}

const SubscriptionItem = (props: SubscriptionItemProps) => <BulletPoint text={itemText(props)} />;

interface SubscriptionDetailsProps extends Pick<ItemInputs, 'options' | 'planCharacteristics'> {
  bonus?: readonly { name?: string }[];
}

/** Lists a plan and its bonuses. */
export function SubscriptionDetails({ options, planCharacteristics, bonus = [] }: SubscriptionDetailsProps) {
  // An empty object passes this check: a plan without allowances of its own still lists its
  // options and bonuses.
  if (!planCharacteristics) return <ActivityIndicator style={styles.spinner} />;
  return (
    <View>
      {getSubscriptionItems({ options, planCharacteristics }).map(({ type, name, characteristic }, position) => (
        <SubscriptionItem key={position} type={type} name={name} {...characteristic} />
      ))}
      {bonus.map(({ name }, position) => (
        <BulletPoint key={position} text={catalogEntry(name)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { height: 100 } });
