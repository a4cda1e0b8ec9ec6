import { SCREEN_WIDTH } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

interface Props<Entry> {
  lessMarketingData: readonly Entry[];
  renderItem: (info: { item: Entry; index: number }) => ReactElement;
  isAutoScroll: boolean;
  /** Milliseconds. */
  autoScrollTimer: number;
  /** A short line for each page. */
  showDash?: boolean;
  /** Of a page. */
  width?: number;
}

/** Milliseconds without movement after which a list lies still. */
const REST = 120;

/** Pages side by side that turn by themselves, as long as nobody holds them. */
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

  // Browsers don't say when a list has come to rest.
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  function follow(offset: number): void {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => setPage(Math.round(offset / width)), REST);
  }

  const hold = () => setHeld(true);
  const letGo = () => setHeld(false);
  return (
    <View>
      <FlatList
        data={entries}
        decelerationRate="fast"
        disableIntervalMomentum
        getItemLayout={(_, index) => ({ length: width, offset: index * width, index })}
        horizontal
        keyExtractor={(_, index) => String(index)}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        onScrollBeginDrag={hold}
        onScrollEndDrag={letGo}
        onTouchCancel={letGo}
        onTouchEnd={letGo}
        onTouchStart={hold}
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
  // On the foot of the pages.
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
