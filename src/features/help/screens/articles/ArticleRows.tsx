import { StyleSheet } from 'react-native';

import { Icon, Text, Touchable, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';

import type { HelpArticle } from '../../state';
import { RuledRows } from '../RuledRows';

export function ArticleRows({ articles }: { articles: readonly HelpArticle[] }) {
  const { colors } = useThemeColors();
  return (
    <RuledRows>
      {articles.map(({ id, title, body }) => (
        <Touchable
          key={id ?? title}
          onPress={() => navigate('articlesDetails', { title, subtitle: body })}
          style={styles.row}
        >
          <Text gray style={styles.title}>
            {title}
          </Text>
          <Icon name="arrow-right" size={18} color={colors.textPrimary} />
        </Touchable>
      ))}
    </RuledRows>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  title: { flex: 1, lineHeight: 20 },
});
