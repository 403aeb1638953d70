import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { BulletList, FooterPage, Heading, Text } from '@/kit';
import { back, type ScreenProps } from '@/services/navigation';
import { isRecord } from '@/services/records';

import { termsOf } from './terms';

/** Has its own script, because no other page needs the code that writes numbers as words. */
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
            <BulletList points={bullets} />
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
  text: { lineHeight: 20 },
});
