import { useRef, useState, type ReactNode } from 'react';
import { Animated, I18nManager, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { TabView } from 'react-native-tab-view';

import { platform } from '@/config/platform';

import { Button } from '../buttons/Button';
import { onKeys } from '../buttons/keys';
import { VelmoraText } from '../text/VelmoraText';
import { useFrame } from '../theme/frame';
import { useReducedMotion } from '../theme/motion';
import { useThemeColors } from '../theme/ThemeColors';
import { cutOff } from './cutOff';

export interface Tab {
  /** Also the test id of the tab's title. */
  key: string;
  title: string;
  /** Puts a dot beside the title. Screen readers say this text for it. */
  dotLabel?: string;
  page: ReactNode;
}

interface TabsProps {
  tabs: readonly Tab[];
  /** The key of the tab that is open at first. If it is left out, that is the first tab. */
  start?: string;
  titleStyle?: StyleProp<TextStyle>;
  onChange?: (key: string) => void;
}

interface TabBarProps extends Pick<TabsProps, 'tabs' | 'titleStyle'> {
  shown: number;
  /** The index of the open tab, with fractions while the pages move. */
  position: Animated.AnimatedInterpolation<number>;
  width: number;
  onChoose: (index: number) => void;
}

function TabBar({ tabs, titleStyle, shown, position, width, onChoose }: TabBarProps) {
  const { colors } = useThemeColors();
  const titles = useRef<(View | null)[]>([]);
  const tabWidth = width / tabs.length;

  function step(by: number) {
    const index = (shown + by + tabs.length) % tabs.length;
    onChoose(index);
    titles.current[index]?.focus();
  }

  return (
    <View role="tablist" style={[styles.bar, { borderBottomColor: colors.textLightGray }]}>
      {tabs.map(({ key, title, dotLabel }, index) => (
        <Button
          key={key}
          ref={view => void (titles.current[index] = view)}
          role="tab"
          aria-selected={index === shown}
          aria-label={dotLabel ? `${title}, ${dotLabel}` : title}
          testID={key}
          activeOpacity={0.7}
          onPress={() => onChoose(index)}
          {...onKeys({ ArrowLeft: () => step(-1), ArrowRight: () => step(1), ' ': () => onChoose(index) })}
          style={styles.tab}
        >
          <VelmoraText bold primary={index === shown} gray={index !== shown} style={[styles.title, titleStyle]}>
            {title}
          </VelmoraText>
          {!!dotLabel && <View style={[styles.dot, { backgroundColor: colors.textPrimary }]} />}
        </Button>
      ))}
      <Animated.View
        style={[
          styles.indicator,
          { width: tabWidth, backgroundColor: colors.textPrimary },
          { transform: [{ translateX: Animated.multiply(position, I18nManager.isRTL ? -tabWidth : tabWidth) }] },
        ]}
      />
    </View>
  );
}

/** Shows one page at a time, below a bar with the titles. It fills its parent, and each page must scroll by itself. */
export function Tabs({ tabs, start, titleStyle, onChange }: TabsProps) {
  const [chosen, setChosen] = useState<number>();
  const shown =
    chosen ??
    Math.max(
      0,
      tabs.findIndex(({ key }) => key === start),
    );
  const { width } = useFrame();

  function choose(index: number) {
    const tab = tabs[index];
    if (!tab || index === shown) return;
    setChosen(index);
    onChange?.(tab.key);
  }

  return (
    <TabView
      navigationState={{ index: shown, routes: tabs.map(({ key }) => ({ key })) }}
      onIndexChange={choose}
      initialLayout={{ width }}
      style={cutOff}
      swipeEnabled={platform.isPhone}
      animationEnabled={!useReducedMotion()}
      renderTabBar={({ position, layout }) => (
        <TabBar {...{ tabs, titleStyle, shown, position }} width={layout.width} onChoose={choose} />
      )}
      renderScene={({ route }) => (
        // In a browser, the Tab key would otherwise move the focus into a hidden page.
        <View inert={route.key !== tabs[shown]?.key} style={styles.page}>
          {tabs.find(({ key }) => key === route.key)?.page}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth },
  tab: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 8,
  },
  title: { flexShrink: 1, textAlign: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  indicator: { position: 'absolute', start: 0, bottom: 0, height: 2 },
  page: { flex: 1 },
});
