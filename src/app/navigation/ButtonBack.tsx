import { Pressable, StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { Icon } from '@/kit/icons/Icon';
import { back } from '@/services/navigation';

export function ButtonBack({ color }: { color: string }) {
  return (
    <Pressable role="button" aria-label={t('back')} onPress={back} style={styles.button}>
      <Icon name="arrow-back" size={22} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, marginStart: 6, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
