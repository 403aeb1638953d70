/*
 * Lays pages side by side in a horizontal scroller, with tab bullets and a skip link below them.
 * The scroller's position decides which page is current: a bullet or the mouse merely scrolls it
 * through `turnTo`, and `onScroll` then works out `currentPage` from the offset. That state drives
 * the bullets, the hidden pages and the foot, which swaps bullets and link for one button on the
 * last page. Both the link and that button call `onSkip`.
 */
import { useRef, useState, type ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import {
  brandTextColor,
  Button,
  CS,
  FullButton,
  Link,
  pageColumn,
  useFrame,
  useReducedMotion,
  useThemeColors,
} from '@/kit';

import { useMousePaging } from './useMousePaging';

interface CarouselProps {
  /**
   * Each page needs a `key` of its own, because the wrapper around it reuses `page.key`.
   */
  children: readonly ReactElement[];
  /** Called by the skip link and by the last page's button. */
  onSkip: () => void;
  labelDone: string;
  skipLabel: string;
}

function Bullets({
  count,
  currentPage,
  onPress,
}: {
  count: number;
  currentPage: number;
  /**
   * Gets the page counted from 0, whereas the spoken label counts from 1: the second of three
   * bullets passes 1 and is read as page 2 of 3.
   */
  onPress: (page: number) => void;
}) {
  const { dark } = useThemeColors();
  const current = [styles.currentBullet, { backgroundColor: brandTextColor(dark) }];
  return (
    <View role="tablist" style={styles.bullets}>
      {Array.from({ length: count }, (_, page) => (
        <Button
          key={page}
          role="tab"
          aria-selected={page === currentPage}
          aria-label={t('pageOf', { page: page + 1, total: count })}
          onPress={() => onPress(page)}
          style={styles.bulletTarget}
        >
          <View style={[styles.bullet, page === currentPage && current]} />
        </Button>
      ))}
    </View>
  );
}

export function Carousel({ children: pages, onSkip, labelDone, skipLabel }: CarouselProps) {
  // The same width sizes the pages and divides the scroll offset. If the two differed,
  // `currentPage` would drift from what is on the screen.
  const { width } = useFrame();
  const { bottom } = useSafeAreaInsets();
  const rests = useReducedMotion();
  const pager = useRef<ScrollView>(null);
  const [currentPage, setCurrentPage] = useState(0);
  // In a browser, the pages in a `ScrollView` have no height of their own.
  const [height, setHeight] = useState<number>();

  // With three pages this holds for 0 and 1. An empty list gives 0 < -1, so the foot shows the
  // final button at once.
  const hasNextPage = currentPage < pages.length - 1;
  // Doesn't set `currentPage` itself. At a width of 390, page 2 means an offset of 780, and
  // `onScroll` reports the pages passed on the way. With reduced motion the pager jumps there.
  const turnTo = (page: number) => pager.current?.scrollTo({ x: page * width, animated: !rests });
  const mousePaging = useMousePaging(step => turnTo(currentPage + step));

  return (
    <View style={CS.flex}>
      <View {...mousePaging} style={[CS.flex, hasNextPage && styles.turnable]}>
        <ScrollView
          ref={pager}
          horizontal
          pagingEnabled
          tabIndex={0}
          bounces={false}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => setCurrentPage(Math.round(nativeEvent.contentOffset.x / width))}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={CS.flex}
        >
          {pages.map((page, position) => (
            <View key={page.key} aria-hidden={position !== currentPage} style={{ width, height }}>
              {page}
            </View>
          ))}
        </ScrollView>
      </View>
      <View style={[styles.foot, { marginBottom: bottom }]}>
        {hasNextPage ? (
          <>
            <Bullets count={pages.length} currentPage={currentPage} onPress={turnTo} />
            <Link
              role="button"
              text={skipLabel}
              onPress={onSkip}
              style={styles.skip}
              contentContainerStyle={styles.skipTarget}
            />
          </>
        ) : (
          <FullButton brightBlueButtonColors text={labelDone} onPress={onSkip} />
        )}
      </View>
    </View>
  );
}

/**
 * The foot has a fixed height, so the pages keep their size when the button replaces the bullets.
 * A bullet is 10 wide plus 17 on either side, which makes a target of 44 by 44; the current one
 * grows to 74.
 */
const styles = StyleSheet.create({
  turnable: { cursor: 'pointer' },
  foot: { ...pageColumn, height: 124, justifyContent: 'center' },
  bullets: { flexDirection: 'row', justifyContent: 'center' },
  bulletTarget: { height: 44, paddingHorizontal: 17, justifyContent: 'center', borderRadius: 22 },
  bullet: { width: 10, height: 10, borderRadius: 5, backgroundColor: currentTheme.inactive },
  currentBullet: { width: 40 },
  skip: { ...CS.textBold, ...CS.textUppercase, fontSize: 14 },
  skipTarget: { alignSelf: 'center', paddingHorizontal: 24 },
});
