import { useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { t, translator } from '@/i18n';
import {
  ActivityIndicator,
  brandTextColor,
  CS,
  EmphasizedSubText,
  GradientPage,
  Icon,
  ListItemOption,
  pageColumn,
  SearchInput,
  useThemeColors,
} from '@/kit';
import { afterPaint } from '@/services/afterPaint';
import { navigate } from '@/services/navigation';
import { showWebPage } from '@/services/openWebPage';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { canUseHelpDeskSelector, fetchArticles, searchArticles } from '../../state';
import { HelpCentreLink } from '../HelpCentreLink';
import { HelpCategories } from './HelpCategories';
import { LatestFaq } from './LatestFaq';
import { MoreHelp } from './MoreHelp';

function Band() {
  const { dark, colors } = useThemeColors();
  const picture = dark ? currentTheme.backgroundRoundedDark : currentTheme.backgroundRounded;
  return (
    <View aria-hidden style={styles.band}>
      <View style={[styles.ground, { backgroundColor: dark ? colors.header : currentTheme.brightBlue }]} />
      <Image source={picture} resizeMode="stretch" style={styles.picture} />
    </View>
  );
}

function Search() {
  const dispatch = useAppDispatch();
  const isSearching = useIsLoading('searchArticles');
  const [search, setSearch] = useState('');
  return (
    <View>
      <SearchInput
        white
        small
        noShadow
        placeholder={t('AddOn.search')}
        onChangeText={setSearch}
        onSubmit={() => dispatch(searchArticles(search))}
        style={styles.searchText}
      />
      {isSearching && <ActivityIndicator style={styles.searching} />}
    </View>
  );
}

function MyTickets() {
  const { dark, colors } = useThemeColors();
  return (
    <ListItemOption
      icon="my-issue"
      iconBackground={dark ? currentTheme.white : currentTheme.gradient.navy}
      title={t('HelpCenter.myIssueReports.title')}
      additionalRight={<Icon name="arrow-right" size={18} color={colors.textPrimary} />}
      onPress={() => navigate('myIssue')}
      style={styles.tickets}
    />
  );
}

function CoverageLink() {
  const { dark } = useThemeColors();
  if (!AppConfig.WEBSITE_URL) return null;
  const url = `${AppConfig.WEBSITE_URL}/support/network-checker`;
  return (
    <EmphasizedSubText
      gray
      textAlign="center"
      emphType="link"
      emphStyle={[CS.textBold, CS.textLink, { color: brandTextColor(dark) }]}
      text={t('HelpCenter.coverage')}
      onPressLink={() => showWebPage(url, t('HelpCenter.checkCoverage'))}
      style={styles.coverage}
    />
  );
}

export function HelpCenter() {
  const dispatch = useAppDispatch();
  const canUseHelpDesk = useAppSelector(canUseHelpDeskSelector);
  const { locale } = translator;

  // The tab stays open for the whole session. So the articles are read again when the customer's e-mail address
  // arrives, or when the language changes.
  useEffect(() => afterPaint(() => dispatch(fetchArticles())), [dispatch, canUseHelpDesk, locale]);

  return (
    <GradientPage>
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled">
        {canUseHelpDesk && <Band />}
        <View style={styles.content}>
          {canUseHelpDesk ? (
            <>
              <Search />
              <LatestFaq />
              <MyTickets />
              <HelpCategories />
            </>
          ) : (
            <HelpCentreLink />
          )}
          <MoreHelp />
          <CoverageLink />
        </View>
      </ScrollView>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', width: '100%', height: 240 },
  // Makes the white heading readable until the picture has loaded, which may take a moment in a browser.
  ground: { height: '70%' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  content: { ...pageColumn, gap: 20, paddingTop: 16, paddingBottom: 28 },
  searchText: { paddingEnd: 44 },
  searching: { position: 'absolute', top: 0, bottom: 0, end: 14 },
  tickets: { marginBottom: 4 },
  coverage: { lineHeight: 22 },
});
