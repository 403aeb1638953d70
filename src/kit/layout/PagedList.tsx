import { FlatList, StyleSheet, View, type FlatListProps } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { CommonStyles } from '../theme/CommonStyles';
import { useThemeColors } from '../theme/ThemeColors';
import { pageColumn } from './FooterPage';
import { Separator } from './Separator';
import { PAGE_SIZE, type usePages } from './usePages';

type ListInputs = 'keyExtractor' | 'renderItem' | 'ListEmptyComponent' | 'refreshControl' | 'windowSize';

interface PagedListProps<Item> extends Pick<FlatListProps<Item>, ListInputs> {
  pages: ReturnType<typeof usePages<Item>>;
}

const RowSeparator = () => <Separator noMargin />;

/** A list that fills its page, with lines between the rows. It shows ten more rows whenever its end is reached. */
export function PagedList<Item>({ pages: { shown, isLoadingMore, onEndReached }, ...list }: PagedListProps<Item>) {
  const { colors } = useThemeColors();
  const isEmpty = shown.length === 0;
  return (
    <FlatList
      // The first rows need a new `FlatList`: one that was empty before notices them too late to report their end.
      key={isEmpty ? 'placeholder' : 'rows'}
      {...list}
      data={shown}
      initialNumToRender={PAGE_SIZE}
      tabIndex={0}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
      ItemSeparatorComponent={RowSeparator}
      ListFooterComponent={
        <View style={styles.footer}>{isLoadingMore && <ActivityIndicator color={colors.textPrimary} />}</View>
      }
      style={CommonStyles.flex}
      contentContainerStyle={[styles.content, isEmpty && styles.stretched]}
    />
  );
}

const styles = StyleSheet.create({
  content: { ...pageColumn, paddingTop: 4 },
  // Not with rows: in a tall window the content would keep its height, and the list wouldn't report its end again.
  stretched: { flexGrow: 1, paddingTop: 16 },
  // The height is fixed, so that the list doesn't jump when the spinner comes and goes.
  footer: { height: 48, justifyContent: 'center' },
});
