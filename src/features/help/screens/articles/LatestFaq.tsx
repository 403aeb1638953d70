import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Button, Heading, ListState, Separator, Text, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useHasFailed } from '@/services/store';

import { articlesSelector, fetchArticles } from '../../state';
import { ArticleRows } from './ArticleRows';

const SHOWN = 5;

export function LatestFaq() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const articles = useAppSelector(articlesSelector);
  const hasFailed = useHasFailed('fetchArticles');
  const unreadStatus = hasFailed ? 'failed' : 'loading';

  return (
    <View testID="questions">
      <Heading size={16} mb={12} textAlign="center" color={currentTheme.white}>
        {t('HelpCenter.faq.title')}
      </Heading>
      <View style={[styles.card, { backgroundColor: colors.backgroundLight }]}>
        {articles?.length ? (
          <>
            <ArticleRows articles={articles.slice(0, SHOWN)} />
            <Separator noMargin />
            <Button activeOpacity={0.7} onPress={() => navigate('articlesList', { articles })} style={styles.more}>
              <Text bold primary uppercase size={13} textAlign="center">
                {t('HelpCenter.faq.moreIssues')}
              </Text>
            </Button>
          </>
        ) : (
          <ListState
            compact
            status={articles ? 'empty' : unreadStatus}
            placeholders={{ count: SHOWN + 1, height: 16, gap: 33 }}
            emptyText={t('Community.searchResults.noResultKnowledgeBase')}
            onRetry={() => dispatch(fetchArticles())}
            style={styles.state}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, borderRadius: 10, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)' },
  more: { minHeight: 48, justifyContent: 'center' },
  state: { marginVertical: 16 },
});
