import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { Text } from '@/kit';
import { fieldValueSelector, type FormName } from '@/services/forms';
import { useAppSelector } from '@/services/store';

import type { Draft } from '../../state';
import { CopyableText } from '../CopyableText';

/** What the customer has typed before the help desk refused it. She can take it along to the help desk's own pages. */
export function UnsentText({ form }: { form: FormName<Draft> }) {
  const message = useAppSelector(state => fieldValueSelector(state, form, 'message'));
  if (!message) return null;
  return (
    <>
      <Text gray textAlign="center" style={styles.text}>
        {t('HelpCenter.outside.unsent')}
      </Text>
      <CopyableText text={message} size={14} />
    </>
  );
}

const styles = StyleSheet.create({ text: { maxWidth: 300, lineHeight: 22 } });
