import { FlatList, StyleSheet } from 'react-native';

import { GradientPage } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { BannerButton } from '../../components/content/Banner';
import { dealsSelector, whatsNewSelector, type ContentItem } from '../../state';
import { dashboardColumn } from '../Dashboard/measures';

interface ContentListProps {
  items?: readonly ContentItem[];
  detailsRoute: 'whatsNewDetails' | 'dealsDetails';
  withoutTitles?: boolean;
}

function ContentList({ items, detailsRoute, withoutTitles }: ContentListProps) {
  return (
    <GradientPage>
      <FlatList
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <BannerButton
            item={item}
            withoutTitle={withoutTitles}
            onPress={() => navigate(detailsRoute, { data: item })}
          />
        )}
        contentContainerStyle={[dashboardColumn, styles.list]}
      />
    </GradientPage>
  );
}

export function WhatsNewList() {
  return <ContentList items={useAppSelector(whatsNewSelector)} detailsRoute="whatsNewDetails" />;
}

export function DealsList() {
  return <ContentList items={useAppSelector(dealsSelector)} detailsRoute="dealsDetails" withoutTitles />;
}

const styles = StyleSheet.create({ list: { gap: 24, paddingVertical: 24 } });
