import { StyleSheet, View } from 'react-native';

import { BulletPoint } from '@/kit';

export function Bullets({ texts }: { texts: readonly string[] }) {
  return (
    <View style={styles.bullets}>
      {texts.map(text => (
        <BulletPoint key={text} text={text} textStyle={styles.text} bulletPointStyle={styles.bullet} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { lineHeight: 21 },
  bullets: { alignSelf: 'stretch', gap: 6, marginTop: 8, paddingHorizontal: 8 },
  bullet: { marginTop: 8 },
});
