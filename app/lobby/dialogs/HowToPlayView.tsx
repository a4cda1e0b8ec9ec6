/*
 * Shows screen-wide pages side by side, with dots and two arrows below. The scroll position
 * decides which page is current: the arrows and the timer only scroll, and `onScroll` derives
 * `page` from the offset. A new `page` moves the bright dot and runs the effect that times the
 * next turn, so a swipe takes the same path as an arrow.
 */
import { lobbyImages, type PictureSource } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

const PAGE_MS = 5000;

export interface Caption {
  title: string;
  text: string;
}

interface Props {
  pages: readonly PictureSource[];
  /** Text under each image. An image without a caption fills its page. */
  captions?: readonly Caption[];
  /**
   * Only halves the vertical margin around the arrows, from 32 to 16, for the dialog that also has
   * a start button below.
   */
  fromSearch?: boolean;
}

/**
 * Pages with images. They turn automatically every 5 s, until the player goes back to an earlier
 * page.
 */
export function HowToPlayView({ pages, captions = [], fromSearch = false }: Props) {
  const [page, setPage] = useState(0);
  const list = useRef<ScrollView>(null);
  /** Highest page that has been open, or infinity once the player has gone back. */
  const highestPage = useRef(-1);
  // With no pages this is -1, and `goTo` then refuses every target.
  const last = pages.length - 1;

  const goTo = (next: number) => {
    // Targets outside the list are ignored, so the arrows do nothing at the ends and the timer of
    // the last page has no effect. With five pages `last` is 4, and a turn to 5 is refused.
    if (next >= 0 && next <= last) {
      list.current?.scrollTo({ x: next * SCREEN_WIDTH, animated: true });
    }
  };

  // Lets the timer call the latest `goTo` without naming it as a dependency. As a dependency it
  // would run the effect after every render, and a second run on the same page would look like
  // going back and stop the turning.
  const turnTo = useEffectEvent(goTo);
  useEffect(() => {
    // The mark starts at -1, so page 0 counts as new. Pages 0, 1, 2 raise it to 2; going back to 1
    // gives 2 >= 1, the mark becomes infinite, and no later page starts a timer.
    if (highestPage.current >= page) {
      highestPage.current = Number.POSITIVE_INFINITY;
      return undefined;
    }
    highestPage.current = page;
    const timer = setTimeout(() => turnTo(page + 1), PAGE_MS);
    // Stops the old timer if the page changes first or the view unmounts, so a page reached by
    // hand also gets its full time.
    return () => clearTimeout(timer);
  }, [page]);

  // Rounding makes a page current once it is more than half in view: on a screen 400 wide, an
  // offset of 210 gives 0.525 and so page 1. The many scroll events that leave `page` unchanged do
  // not run the effect again.
  return (
    <View style={styles.viewer}>
      <ScrollView
        ref={list}
        horizontal
        pagingEnabled
        disableIntervalMomentum
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) =>
          setPage(Math.round(nativeEvent.contentOffset.x / SCREEN_WIDTH))
        }
      >
        {pages.map((picture, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pages never change their order.
          <Page key={index} picture={picture} caption={captions[index]} />
        ))}
      </ScrollView>
      <Row
        gap={normalize(16)}
        contentGravity="center"
        style={{ marginVertical: normalize(fromSearch ? 16 : 32) }}
      >
        <Arrow label="Previous page" onPress={() => goTo(page - 1)} />
        <Row gap={normalize(8)}>
          {pages.map((_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: as above.
            <View key={index} style={index === page ? styles.currentDot : styles.dot} />
          ))}
        </Row>
        <Arrow label="Next page" isTurned onPress={() => goTo(page + 1)} />
      </Row>
    </View>
  );
}

/**
 * The caption decides the layout. With one, the image sits in a card and its height follows its
 * width at 1.4 to 1, so 280 wide gives 200 high.
 */
function Page({ picture, caption }: { picture: PictureSource; caption?: Caption }) {
  if (!caption) {
    return (
      <View style={styles.page}>
        <Image source={picture} width="100%" height="100%" />
      </View>
    );
  }
  return (
    <View style={[styles.page, styles.captioned]}>
      <View style={styles.card}>
        <Image source={picture} width="100%" aspectRatio={1.4} />
        <View style={styles.caption}>
          <Text fontSize={20} lineHeight={normalize(26)} weight="semibold" textAlign="center">
            {caption.title}
          </Text>
          <Text fontSize={14} lineHeight={normalize(21)} textAlign="center" color={COLORS.White7}>
            {caption.text}
          </Text>
        </View>
      </View>
    </View>
  );
}

interface ArrowProps {
  label: string;
  /**
   * Rotates the one arrow image by 180°, which serves for the opposite direction.
   */
  isTurned?: boolean;
  onPress: () => void;
}

function Arrow({ label, isTurned = false, onPress }: ArrowProps) {
  return (
    <TouchableView
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.arrow, isTurned && styles.turned]}
    >
      <Image source={lobbyImages.pageScrollArrow} width={normalize(18)} height={normalize(18)} />
    </TouchableView>
  );
}

/**
 * Round shapes have a radius of half their width: 38 and 19 for the arrows, 8 and 4 for the
 * current dot, 6 and 3 for the others.
 */
const styles = StyleSheet.create({
  viewer: { flex: 1 },
  // Browsers wrap each page in another element. `flexGrow` makes the page fill it.
  page: { flexGrow: 1, width: SCREEN_WIDTH, paddingHorizontal: normalize(32) },
  captioned: { justifyContent: 'center' },
  card: {
    borderRadius: normalize(10),
    borderWidth: 1,
    borderColor: COLORS.purple7,
    backgroundColor: PALETTE.panel,
    overflow: 'hidden',
  },
  caption: {
    // Room for three lines, so that all cards have the same height.
    minHeight: normalize(148),
    gap: normalize(8),
    paddingHorizontal: normalize(16),
    paddingVertical: normalize(20),
  },
  arrow: {
    width: normalize(38),
    height: normalize(38),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(19),
    borderWidth: 1,
    borderColor: COLORS.purple7,
    backgroundColor: COLORS.purple6,
  },
  turned: { transform: [{ rotate: '180deg' }] },
  currentDot: {
    width: normalize(8),
    height: normalize(8),
    borderRadius: normalize(4),
    backgroundColor: COLORS.White,
  },
  dot: {
    width: normalize(6),
    height: normalize(6),
    borderRadius: normalize(3),
    backgroundColor: COLORS.White2,
  },
});
