import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import {
  AboveKeyboard,
  CS,
  GradientPage,
  LiveRegion,
  OfferButton,
  pageColumn,
  PageFooter,
  SearchInput,
  Text,
} from '@/kit';

import type { NamedCountry } from '../../state';
import { Unavailable } from '../parts/Unavailable';
import { CountryRow, ROW_HEIGHT } from './CountryRow';
import { listedCountries } from './order';

interface SelectCountryProps {
  /** Sorted by name. */
  initialCountries: readonly NamedCountry[];
  selectCountry: (country: NamedCountry) => void;
}

const placeOfRow = (_: unknown, index: number) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index });

export function SelectCountry({ initialCountries, selectCountry }: SelectCountryProps) {
  const list = useRef<FlatList<NamedCountry>>(null);
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useState<NamedCountry>();
  const countries = listedCountries(initialCountries, search);
  const hasRows = countries.length > 0;

  function searchFor(text: string) {
    setSearch(text);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  return (
    <GradientPage>
      <AboveKeyboard>
        <View style={styles.search}>
          <SearchInput white value={search} onChangeText={searchFor} onClear={() => searchFor('')} />
        </View>
        <FlatList
          ref={list}
          {...(hasRows && { role: 'radiogroup', 'aria-label': t('SelectIDDCountry.selectedCountry') })}
          data={countries}
          extraData={chosen}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <CountryRow country={item} selected={item.id === chosen?.id} onSelect={setChosen} />
          )}
          getItemLayout={placeOfRow}
          initialNumToRender={17}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={<Unavailable title={t('oops')} text={t('NoInternationalOffer.IDDServiceUnavailable')} />}
          style={CS.flex}
          contentContainerStyle={styles.rows}
        />
        <PageFooter>
          {hasRows && (
            <LiveRegion says={chosen?.name} style={styles.choice}>
              <Text bold uppercase gray size={12}>
                {t('SelectIDDCountry.selectedCountry')}
              </Text>
              <Text bold uppercase primary textAlign="right" numberOfLines={2} style={CS.flex}>
                {chosen?.name ?? '-'}
              </Text>
            </LiveRegion>
          )}
          <OfferButton text={t('next')} disabled={!chosen} onPress={() => chosen && selectCountry(chosen)} />
        </PageFooter>
      </AboveKeyboard>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  search: { ...pageColumn, paddingTop: 16, paddingBottom: 8 },
  rows: { ...pageColumn, flexGrow: 1 },
  choice: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 12 },
});
