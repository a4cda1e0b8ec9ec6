import { SCREEN_WIDTH } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

interface Props<Entry> {
  lessMarketingData: readonly Entry[];
  renderItem: (info: { item: Entry; index: number }) => ReactElement;
  isAutoScroll: boolean;
  /** Milliseconds until the next page. */
  autoScrollTimer: number;
  /** Shows a short line for each page. The line of the current page is brighter. */
  showDash?: boolean;
  /** Width of a page. */
  width?: number;
}

/** After this time without a scroll event, the list has stopped. */
const SCROLL_END_MS = 120;

/** Pages side by side that change automatically, except while the player touches them. */
export function FlatListCarousel<Entry>({
  lessMarketingData: entries,
  renderItem,
  isAutoScroll,
  autoScrollTimer,
  showDash,
  width = SCREEN_WIDTH,
}: Props<Entry>) {
  const list = useRef<FlatList<Entry>>(null);
  const [page, setPage] = useState(0);
  const [isHeld, setHeld] = useState(false);
  const isFocused = useIsFocused();
  const count = entries.length;
  useEffect(() => {
    if (isAutoScroll && isFocused && !isHeld) {
      const timer = setTimeout(() => {
        const next = page < count - 1 ? page + 1 : 0;
        list.current?.scrollToOffset({ offset: next * width, animated: true });
        setPage(next);
      }, autoScrollTimer);
      return () => clearTimeout(timer);
    }
  }, [isAutoScroll, isFocused, isHeld, page, count, width, autoScrollTimer]);

  // Browsers don't report the end of scrolling, so wait until no more scroll events arrive.
  const scrollEndTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(scrollEndTimer.current), []);
  function handleScroll(offset: number): void {
    clearTimeout(scrollEndTimer.current);
    scrollEndTimer.current = setTimeout(() => setPage(Math.round(offset / width)), SCROLL_END_MS);
  }

  const pauseAutoScroll = () => setHeld(true);
  const resumeAutoScroll = () => setHeld(false);
  return (
    <View>
      <FlatList
        data={entries}
        decelerationRate="fast"
        disableIntervalMomentum
        getItemLayout={(_, index) => ({ length: width, offset: index * width, index })}
        horizontal
        keyExtractor={(_, index) => String(index)}
        onScroll={({ nativeEvent }) => handleScroll(nativeEvent.contentOffset.x)}
        onScrollBeginDrag={pauseAutoScroll}
        onScrollEndDrag={resumeAutoScroll}
        onTouchCancel={resumeAutoScroll}
        onTouchEnd={resumeAutoScroll}
        onTouchStart={pauseAutoScroll}
        overScrollMode="never"
        pagingEnabled
        ref={list}
        renderItem={(info) => <View style={{ width }}>{renderItem(info)}</View>}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        style={{ width }}
      />
      {showDash && (
        <View style={styles.dashes}>
          {entries.map((_, index) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines are all alike.
              key={index}
              style={[styles.dash, index === page && styles.current]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The negative margin places the lines on the lower edge of the pages.
  dashes: { flexDirection: 'row', justifyContent: 'center', marginTop: -9, marginBottom: 8 },
  dash: {
    width: 16,
    height: 1,
    marginHorizontal: 2.5,
    borderRadius: 2,
    backgroundColor: COLORS.white,
    opacity: 0.2,
  },
  current: { opacity: 1 },
});
