import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { FooterPage, ListState } from '@/kit';
import type { ScreenProps } from '@/services/navigation';

import { articlesOf } from '../../state';
import { ArticleRows } from './ArticleRows';
import { MoreHelp } from './MoreHelp';

export function ArticlesList({ route }: ScreenProps) {
  const articles = articlesOf(route.params?.articles);
  return (
    <FooterPage contentContainerStyle={styles.page}>
      <View style={styles.list}>
        {articles.length > 0 ? (
          <ArticleRows articles={articles} />
        ) : (
          <ListState
            status="empty"
            emptyGlyph="search"
            emptyText={t('Community.searchResults.noResultKnowledgeBase')}
          />
        )}
      </View>
      <MoreHelp />
    </FooterPage>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 8 }, list: { flexGrow: 1 } });
