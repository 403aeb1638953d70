import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { ActivityIndicator, Button, Heading, IconRound, Text, useFrame } from '@/kit';
import { useAppDispatch, useIsLoading } from '@/services/store';

import { openHelpTopic, type HelpTopic } from '../../state';

const TOPICS = [
  { topic: 'ACTIVITY', title: 'HelpCenter.helpCategories.2', glyph: 'activity' },
  { topic: 'TROUBLESHOOT', title: 'HelpCenter.helpCategories.6', glyph: 'troubleshoot' },
  { topic: 'PLANS', title: 'HelpCenter.helpCategories.3', glyph: 'chooseaplan_slider' },
  { topic: 'WALLET', title: 'HelpCenter.helpCategories.4', glyph: 'wallet' },
] as const;

const DISC = 35;

export function HelpCategories() {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('openHelpTopic');
  const [asked, setAsked] = useState<HelpTopic>();
  // At this size the longest word still fits its column.
  const fontSize = Math.min(14, useFrame().width / 30);

  function open(topic: HelpTopic) {
    setAsked(topic);
    dispatch(openHelpTopic(topic));
  }

  return (
    <View testID="topics">
      <Heading gray size={16} mb={8}>
        {t('HelpCenter.helpCategories.title')}
      </Heading>
      <View style={styles.grid}>
        {TOPICS.map(({ topic, title, glyph }, index) => {
          const isBusy = isLoading && topic === asked;
          return (
            <Button
              key={topic}
              aria-busy={isBusy}
              activeOpacity={0.7}
              onPress={() => open(topic)}
              style={[styles.topic, index % 2 === 0 && styles.beforeAnother]}
            >
              <View style={styles.disc}>
                {isBusy ? (
                  <ActivityIndicator aria-hidden />
                ) : (
                  <IconRound name={glyph} size={20} bgSize={DISC} gradient bgColor={currentTheme.gradient.pastelBlue} />
                )}
              </View>
              <Text bold gray style={[styles.title, { fontSize }]}>
                {t(title)}
              </Text>
            </Button>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  topic: { width: '50%', minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8 },
  beforeAnother: { paddingEnd: 10 },
  disc: { width: DISC, alignItems: 'center' },
  title: { flex: 1 },
});
