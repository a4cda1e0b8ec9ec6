/*
 * Draws the content of an emoji panel: a row of tabs above pages that can be swiped sideways. The
 * selected index links the two, since a pressed tab scrolls the pages and a finished swipe selects
 * the tab. Each page reads its sorted emojis when it mounts, and a tapped cell hands its key up to
 * the owner of the panel.
 */
import { mixpanelEvent } from '@app/config/analytics';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { JsUtils } from '@app/utils/JsUtils';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../../events';
import { getPlayerPosition } from '../../player/seating';
import { EmojiUtils } from '../EmojiUtils';
import type { Emoji, EmojiKey } from '../types';
import { ChipScroll } from './Chips';
import { type CarouselType, getCarouselTypes, getSortedCarouselData } from './carousel';

const COLUMNS = 5;

interface Props {
  /**
   * The player whose panel this is, which for a throw is the target and not the sender.
   */
  playerId: number;
  onEmojiPress: (emoji: EmojiKey) => void;
}

/** Tabs with the emojis that the home player can show, or can throw at an opponent. */
export function EmoCarousel({ playerId, onEmojiPress }: Props) {
  const isHome = useAppSelector(({ gameTable }) => gameTable.userInfo.playerId === playerId);
  // Computed once per mount, so the list can't change under `index` while the panel is open.
  const [types] = useState(() => getCarouselTypes(isHome));
  const [index, setIndex] = useState(0);
  const pages = useRef<ScrollView>(null);
  const carouselType = types[index];
  // Runs on opening and again for each newly selected tab, so every tab viewed is reported.
  useEffect(() => {
    mixpanelEvent(MixpanelEvents.EMOJI_CAROUSEL_OPENED, {
      carouselType,
      playerPosition: getPlayerPosition(playerId),
    });
  }, [carouselType, playerId]);
  // Selects the tab at once, without waiting for the scroll. A swipe takes the opposite way: its
  // final offset divided by `WIDTH` gives the index, so an offset of one `WIDTH` selects tab 1.
  const open = (next: number) => {
    setIndex(next);
    pages.current?.scrollTo({ x: next * WIDTH });
  };
  return (
    <View style={styles.panel}>
      <ChipScroll chipTexts={types} selectedIndex={index} onPress={open} />
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        onMomentumScrollEnd={({ nativeEvent }) =>
          setIndex(Math.round(nativeEvent.contentOffset.x / WIDTH))
        }
        showsHorizontalScrollIndicator={false}
        style={styles.pages}
      >
        {types.map((type) => (
          <EmoCarouselTab key={type} carouselType={type} onEmojiPress={onEmojiPress} />
        ))}
      </ScrollView>
      <LinearGradient colors={['rgba(17, 24, 53, 0)', COLORS.purple5]} style={styles.fade} />
    </View>
  );
}

interface TabProps {
  carouselType: CarouselType;
  onEmojiPress: (emoji: EmojiKey) => void;
}

function EmoCarouselTab({ carouselType, onEmojiPress }: TabProps) {
  // Sorted and divided into rows only on mount. Emojis loaded later appear when the panel is
  // opened again.
  const [rows] = useState(() =>
    JsUtils.zipArray(getSortedCarouselData(carouselType), COLUMNS, 'column'),
  );
  return (
    <ScrollView
      contentContainerStyle={styles.rows}
      showsVerticalScrollIndicator={false}
      style={styles.tab}
    >
      {rows.map((row) => (
        <View key={JsUtils.hashArrayById(row, ({ id }) => id)} style={styles.row}>
          {row.map((emoji) => (
            <EmojiCell key={emoji.id} emoji={emoji} onEmojiPress={onEmojiPress} />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Passes on only `id` and `type`, not the whole emoji with its animation and preview.
 */
function EmojiCell({ emoji, onEmojiPress }: { emoji: Emoji } & Pick<TabProps, 'onEmojiPress'>) {
  return (
    <TouchableView
      accessibilityLabel={EmojiUtils.nameOf(emoji)}
      onPress={() => onEmojiPress(JsUtils.pickKeys(emoji, ['id', 'type']))}
    >
      <Image source={emoji.preview} style={styles.emoji} />
    </TouchableView>
  );
}

/**
 * Before scaling, five cells of 40, four gaps of 11 and a padding of 10 on both sides add up to
 * 264. Change these together with `COLUMNS`, or a row no longer fills the page exactly.
 */
const WIDTH = normalize(264);
const CELL = normalize(40);
const GAP = normalize(11);
const ROW = normalize(40, 'height');

/**
 * The pages are 2.2 rows high, so part of a third row can show. The fade lies over the bottom edge
 * and ignores touches, which therefore reach the cells below it.
 */
const styles = StyleSheet.create({
  panel: { width: WIDTH, paddingTop: normalize(5) },
  pages: { height: 2.2 * ROW },
  tab: { width: WIDTH },
  rows: { paddingVertical: normalize(4) },
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: normalize(10) },
  emoji: { width: CELL, height: ROW },
  fade: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: normalize(20, 'height'),
    borderBottomLeftRadius: 9,
    borderBottomRightRadius: 9,
    pointerEvents: 'none',
  },
});
