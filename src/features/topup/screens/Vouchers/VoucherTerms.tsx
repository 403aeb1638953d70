import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { CS, FooterPage, Heading, Text } from '@/kit';
import { back, type ScreenProps } from '@/services/navigation';
import { isRecord } from '@/services/records';

import { termsOf } from './terms';

function Bullets({ lines }: { lines: readonly string[] }) {
  return (
    <View role="list" style={styles.section}>
      {lines.map(line => (
        <View key={line} role="listitem" style={styles.bullet}>
          <Text aria-hidden primary bold style={styles.text}>
            •
          </Text>
          <Text gray style={[CS.flex, styles.text]}>
            {line}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** In a script of its own: no other page needs numbers in words. */
export function VoucherTerms({ route }: ScreenProps) {
  const item = route.params?.item;

  const isMissing = !isRecord(item);
  useEffect(() => {
    if (isMissing) back();
  }, [isMissing]);
  if (isMissing) return null;

  return (
    <FooterPage contentContainerStyle={styles.page}>
      {termsOf(item).map(({ heading, text, bullets }) => (
        <View key={heading} style={styles.section}>
          <Heading gray size={17}>
            {heading}
          </Heading>
          {bullets ? (
            <Bullets lines={bullets} />
          ) : (
            <Text gray style={styles.text}>
              {text}
            </Text>
          )}
        </View>
      ))}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24 },
  section: { gap: 8 },
  bullet: { flexDirection: 'row', gap: 10 },
  text: { lineHeight: 22 },
});
