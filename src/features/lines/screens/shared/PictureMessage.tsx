import type { PropsWithChildren } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { BulletPoint, Heading, SIZE, Text } from '@/kit';

interface PictureMessageProps {
  picture: ImageSourcePropType;
  pictureSize?: number;
  title?: string;
  text?: string;
}

/** The body of a page that has one thing to say, in the middle of the room that it gets. */
export function PictureMessage(props: PropsWithChildren<PictureMessageProps>) {
  const { picture, pictureSize = 220, title, text, children } = props;
  const side = SIZE(pictureSize);
  return (
    <View style={styles.message}>
      <Image aria-hidden source={picture} resizeMode="contain" style={{ width: side, height: side }} />
      {!!title && (
        <Heading gray size={20} textAlign="center">
          {title}
        </Heading>
      )}
      {!!text && (
        <Text gray size={15} textAlign="center" style={styles.text}>
          {text}
        </Text>
      )}
      {children}
    </View>
  );
}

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
  message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { lineHeight: 21 },
  bullets: { alignSelf: 'stretch', gap: 6, marginTop: 8, paddingHorizontal: 8 },
  bullet: { marginTop: 8 },
});
