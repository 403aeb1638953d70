import { StyleSheet } from 'react-native';

import { t, translator } from '@/i18n';
import { Button } from '@/kit/buttons/Button';
import { HeaderIcon } from '@/kit/icons/HeaderIcon';
import { back } from '@/services/navigation';

import { InReachWhileInFront } from './InReachWhileInFront';

export function ButtonBack({ color }: { color: string }) {
  return (
    <InReachWhileInFront>
      <Button aria-label={t('back')} onPress={back} activeOpacity={0.6} style={styles.button}>
        <HeaderIcon name="arrow-back" size={22} color={color} reversed={translator.rtl()} />
      </Button>
    </InReachWhileInFront>
  );
}

const styles = StyleSheet.create({ button: { marginStart: 6, borderRadius: 22 } });
