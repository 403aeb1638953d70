import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { FooterPage, Heading, ListState } from '@/kit';
import type { ScreenProps } from '@/services/navigation';
import { textOrNone } from '@/services/records';
import { useAppSelector } from '@/services/store';

import { canUseHelpDeskSelector } from '../../state';
import { Html } from '../content/Html';
import { openFromArticle } from '../content/links';
import { HelpCategories } from './HelpCategories';
import { MoreHelp } from './MoreHelp';

export function ArticlesDetails({ route }: ScreenProps) {
  const canUseHelpDesk = useAppSelector(canUseHelpDeskSelector);
  const title = textOrNone(route.params?.title);
  const html = textOrNone(route.params?.subtitle);
  return (
    <FooterPage contentContainerStyle={styles.page}>
      <View style={styles.article}>
        {!!title && (
          <Heading gray size={18} textAlign="center">
            {title}
          </Heading>
        )}
        {!!html && <Html html={html} onPressLink={openFromArticle} />}
        {!title && !html && (
          <ListState
            status="empty"
            emptyGlyph="search"
            emptyText={t('Community.searchResults.noResultKnowledgeBase')}
          />
        )}
      </View>
      {canUseHelpDesk && <HelpCategories />}
      <MoreHelp />
    </FooterPage>
  );
}

const styles = StyleSheet.create({ page: { gap: 16 }, article: { flexGrow: 1, gap: 16, paddingTop: 4 } });
