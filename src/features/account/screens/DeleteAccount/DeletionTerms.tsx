import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { CS, FullButton, Text } from '@/kit';
import { navigate } from '@/services/navigation';

import { EmailConfirmation } from './EmailConfirmation';
import { Emblem, Layout, Title } from './parts';

const NOTES = [1, 2, 3, 4, 5] as const;

export function DeletionTerms() {
  const [isConfirming, setConfirming] = useState(false);

  function askForReason() {
    setConfirming(false);
    navigate('reportIssueDeleteAccount');
  }

  return (
    <Layout
      footer={
        <>
          <Text gray size={12} textAlign="center" style={styles.line}>
            {t('deleteAccount.agreeTerms')}
          </Text>
          <FullButton
            secondaryButtonColors
            testID="DeleteAccountButton"
            text={t('proceed')}
            onPress={() => setConfirming(true)}
          />
        </>
      }
    >
      <Title>{t('deleteAccount.confirmDelete')}</Title>
      <Emblem />
      <Text bold gray size={12} mt={8}>
        {t('deleteAccount.notesTitle')}
      </Text>
      <View role="list" style={styles.notes}>
        {NOTES.map(number => (
          <View key={number} role="listitem" style={styles.note}>
            <Text gray size={12} style={[styles.line, styles.number]}>
              {number}.
            </Text>
            <Text gray size={12} style={[styles.line, CS.flex]}>
              {t(`deleteAccount.note${number}`)}
            </Text>
          </View>
        ))}
      </View>
      <EmailConfirmation opened={isConfirming} onConfirm={askForReason} onCancel={() => setConfirming(false)} />
    </Layout>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 10 },
  note: { flexDirection: 'row', gap: 4 },
  number: { width: 16 },
  line: { lineHeight: 19 },
});
