/*
 * Shows banners in a paged row that moves on by itself while the screen is in front. `page` is the
 * shared state: both the timer and the player's swipes set it, the dashes are drawn from it, and
 * each change of it starts the next wait.
 */
import { Image } from '@app/ui/Image';
import { COLORS } from '@app/ui/theme';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

interface Props {
  /**
   * Each URL is also a React key, so none may occur twice.
   */
  pictures: readonly string[];
  /** Milliseconds; without them it stays until it is moved. */
  interval?: number;
}

/**
 * One page of the scroll view: offsets are multiples of it, and dividing by it gives the page
 * back.
 */
export const BANNER_WIDTH = SCREEN_WIDTH - normalize(16);

/** Pictures side by side, one at a time; a dash for each says where one is. */
export function BannerCarousel({ pictures, interval }: Props) {
  const list = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && interval && pictures.length > 1) {
      // Wraps around: with three pictures, page 2 leads to (2 + 1) % 3 = 0.
      const next = (page + 1) % pictures.length;
      const timer = setTimeout(() => {
        list.current?.scrollTo({ x: next * BANNER_WIDTH, animated: true });
        setPage(next);
      }, interval);
      // A swipe to another page or a loss of focus cancels the pending move, so a banner chosen by
      // hand stays for a full interval.
      return () => clearTimeout(timer);
    }
  }, [isFocused, interval, page, pictures.length]);
  return (
    <View>
      <ScrollView
        ref={list}
        horizontal
        onMomentumScrollEnd={({ nativeEvent }) =>
          setPage(Math.round(nativeEvent.contentOffset.x / BANNER_WIDTH))
        }
        pagingEnabled
        showsHorizontalScrollIndicator={false}
      >
        {pictures.map((uri) => (
          <Image key={uri} aspectRatio={40 / 28} source={{ uri }} width={BANNER_WIDTH} />
        ))}
      </ScrollView>
      <View style={styles.dashes}>
        {pictures.map((uri, index) => (
          <View key={uri} style={[styles.dash, index === page && styles.current]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dashes: {
    position: 'absolute',
    bottom: normalize(8),
    alignSelf: 'center',
    flexDirection: 'row',
    gap: normalize(6),
  },
  dash: { width: normalize(20), height: normalize(2), backgroundColor: COLORS.White3 },
  current: { backgroundColor: COLORS.White },
});
