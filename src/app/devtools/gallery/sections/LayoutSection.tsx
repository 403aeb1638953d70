import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { t } from '@/i18n';
import {
  BulletList,
  BulletPoint,
  Contact,
  CS,
  Frame,
  FullButton,
  KeyboardAwareScroll,
  ListState,
  LogoBackground,
  Notice,
  RefreshControl,
  SecondaryFullButton,
  Separator,
  Shimmer,
  StatusEmblem,
  Tabs,
  Text,
  TextInput,
  useThemeColors,
  WarningFrame,
} from '@/kit';
import { showWebPage } from '@/services/openWebPage';

import { PhonePicker } from '../PhonePicker';
import { doNothing, Specimen } from '../Specimen';

const REFRESH_DURATION = 1200;

function FoldingFrame() {
  const [isFolded, setFolded] = useState(false);
  return (
    <Frame
      title="Your plan"
      toggleTitle={isFolded ? 'More' : 'Less'}
      onToggleFolded={() => setFolded(!isFolded)}
      style={CS.ph15}
    >
      {!isFolded && (
        <Frame.Content style={CS.pv15}>
          <Text>20 GB, renewed every 30 days</Text>
        </Frame.Content>
      )}
    </Frame>
  );
}

function RefreshingList() {
  const { colors } = useThemeColors();
  const [refreshes, setRefreshes] = useState(0);
  const [isRefreshing, setRefreshing] = useState(false);

  useEffect(() => {
    if (!isRefreshing) return;
    const timer = setTimeout(() => setRefreshing(false), REFRESH_DURATION);
    return () => clearTimeout(timer);
  }, [isRefreshing]);

  function refresh() {
    setRefreshes(refreshes + 1);
    setRefreshing(true);
  }

  return (
    <View style={[styles.list, { borderColor: colors.textLightGray }]}>
      <ScrollView
        nestedScrollEnabled
        contentContainerStyle={CS.mainContainerCenter}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      >
        <Text gray>Pull down. Refreshes: {refreshes}</Text>
      </ScrollView>
    </View>
  );
}

function FormWithFooter() {
  const { colors } = useThemeColors();
  return (
    <View style={[styles.list, { borderColor: colors.textLightGray }]}>
      <KeyboardAwareScroll
        nestedScrollEnabled
        contentContainerStyle={CS.p15}
        footer={<FullButton medium text="Save" onPress={doNothing} marginStyle={CS.m15} />}
      >
        <TextInput placeholder="Nickname" />
      </KeyboardAwareScroll>
    </View>
  );
}

export function LayoutSection() {
  return (
    <>
      <Specimen legend="LogoBackground">
        <View style={styles.edgeToEdge}>
          <LogoBackground title="Hello!" description="Your line, **your way**." infoBtn onPressInfoBtn={doNothing} />
        </View>
      </Specimen>
      <Specimen legend="PhonePicker">
        <PhonePicker hasVisibleSubscriptions number="0606060606" onPress={doNothing} />
      </Specimen>
      <Specimen legend="Frame">
        <FoldingFrame />
        <Frame title="Loading" isLoading isLoadingForToggling style={CS.ph15} />
      </Specimen>
      <Specimen legend="WarningFrame">
        <WarningFrame
          text="Your line is suspended."
          Button={<FullButton medium whiteButtonColors text="Top up" onPress={doNothing} />}
        />
      </Specimen>
      <Specimen legend="Contact and Separator">
        <Contact icon="phone" value="+60 12-345 6789" />
        <Separator noMargin />
        <View style={CS.flexRow}>
          <Contact icon="user" value="Aina" />
          <Separator direction="vertical" noMargin crossAxisMargin={12} />
          <Contact icon="location" value="Kuala Lumpur" />
        </View>
      </Specimen>
      <Specimen legend="BulletPoint">
        <View>
          <BulletPoint text="Unused data is carried over, for as long as the plan is renewed in time." />
          <BulletPoint link subtext="Read the **terms**" onPressLink={doNothing} />
        </View>
      </Specimen>
      <Specimen legend="BulletList">
        <BulletList points={['A pass starts as soon as it is bought.', 'It ends with the plan at the latest.']} />
      </Specimen>
      <Specimen legend="Shimmer">
        <Shimmer height={56} />
        <Shimmer height={16} width="60%" />
      </Specimen>
      <Specimen legend="ListState">
        <ListState status="loading" placeholders={{ count: 2, height: 48 }} onRetry={doNothing} />
        <ListState compact status="failed" onRetry={doNothing} />
        <ListState compact status="empty" emptyText="Nothing here yet" onRetry={doNothing} />
      </Specimen>
      <Specimen legend="Notice">
        <Notice
          visual={<StatusEmblem status="pending" />}
          title="On its way"
          text="There is **no need** to pay again."
        />
      </Specimen>
      <Specimen legend="Tabs">
        <View style={styles.tabs}>
          <Tabs
            tabs={[
              { key: 'first', title: 'First', page: <Text style={CS.p15}>Swipe, or tap a title.</Text> },
              { key: 'second', title: 'Second', dotLabel: 'New', page: <Text style={CS.p15}>Another page.</Text> },
            ]}
          />
        </View>
      </Specimen>
      <Specimen legend="RefreshControl">
        <RefreshingList />
      </Specimen>
      <Specimen legend="KeyboardAwareScroll">
        <FormWithFooter />
      </Specimen>
      <Specimen legend="InAppWebView">
        <SecondaryFullButton
          text="Open a web page"
          onPress={() => showWebPage(`${AppConfig.WEBSITE_URL}/terms`, t('termsandconditions'))}
        />
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  edgeToEdge: { marginHorizontal: -20 },
  tabs: { height: 110 },
  list: { height: 150, borderWidth: 1, borderRadius: 10 },
});
