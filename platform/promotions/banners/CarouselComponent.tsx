import { SCREEN_WIDTH } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';

interface Props<Item> {
  itemList: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  /** Called with the index of the visible page, also for the first one. */
  onActiveIndexChange: (index: number) => void;
  showDots?: boolean;
  /** Width of a page. */
  width?: number;
}

/** Pages side by side that the player swipes through. */
export function CarouselComponent<Item>({
  itemList,
  renderItem,
  onActiveIndexChange,
  showDots,
  width = SCREEN_WIDTH,
}: Props<Item>) {
  /** Scroll position in pages. Has fractions during a swipe. */
  const position = useSharedValue(0);
  const lastIndex = useRef(-1);
  const reportIndex = useEffectEvent(onActiveIndexChange);
  useEffect(() => {
    if (lastIndex.current < 0) {
      lastIndex.current = 0;
      reportIndex(0);
    }
  }, []);

  function handleScroll(offset: number): void {
    position.set(offset / width);
    const index = Math.round(offset / width);
    if (index !== lastIndex.current) {
      lastIndex.current = index;
      onActiveIndexChange(index);
    }
  }

  return (
    <View style={styles.column}>
      <ScrollView
        horizontal
        onScroll={({ nativeEvent }) => handleScroll(nativeEvent.contentOffset.x)}
        pagingEnabled
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        style={{ width }}
      >
        {itemList.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pages keep their order.
          <View key={index} style={{ width, flexGrow: 1 }}>
            {renderItem(item, index)}
          </View>
        ))}
      </ScrollView>
      {showDots && itemList.length > 1 && (
        <View style={styles.dots}>
          {itemList.map((_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the dots are all alike.
            <Dot index={index} key={index} position={position} />
          ))}
        </View>
      )}
    </View>
  );
}

/** Dot for one page. It is brightest while its page is visible. */
function Dot({ index, position }: { index: number; position: SharedValue<number> }) {
  const glow = useAnimatedStyle(() => ({
    opacity: interpolate(
      position.get(),
      [index - 1, index, index + 1],
      [0.3, 1, 0.3],
      Extrapolation.CLAMP,
    ),
  }));
  return <Animated.View style={[styles.dot, glow]} />;
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center', marginTop: 18 },
  dot: {
    width: 9,
    height: 9,
    marginHorizontal: 8,
    borderRadius: 4.5,
    backgroundColor: COLORS.white,
  },
});
