/*
 * Offers two tab bars that share the selection and the box of a tab, and differ in what a tab
 * shows. The props of a bar pass through `withAppearance`, which prepares them for `CustomTab`.
 * That renders `PlainTab` or `PairTab`, and each tab compares its index with the selected one to
 * pick its colours. The selection isn't stored here: a press is only reported through
 * `onTabSelected`, and the caller passes the current index.
 */
import type { PictureSource } from '@app/assets/images';
import { normalize } from '@platform/core/screen';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Image } from '../Image';
import { Row } from '../layout';
import { Text } from '../Text';
import { TwoWord } from '../textRows';
import { COLORS, DEFAULT_LOBBY_THEME } from '../theme';
import { CustomTab, type TabTitle } from './CustomTab';

const colors = DEFAULT_LOBBY_THEME.lobby.tabs;

/**
 * Colours that both kinds of tab understand. `boxOf` fills in missing backgrounds, but each tab
 * has its own defaults for the text.
 */
interface TabAppearance {
  tabBGColor?: string;
  tabColor?: string;
  selectedTabBGColor?: string;
  selectedTabColor?: string;
}

interface BarProps<Title extends TabTitle> {
  /** Titles have to be unique. */
  tabTitles: readonly Title[];
  selectedTabIndex: number;
  onTabSelected: (index: number, item: Title) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * What a tab receives. The appearance travels inside the item, beside the fields of the title.
 */
type TabProps<Title, Details> = {
  item: Title & { appearance: Details };
  selectedIndex: number;
  index: number;
};

/**
 * Copies the colours and sizes into each title, because `CustomTab` passes nothing else to a tab.
 */
function withAppearance<Title extends TabTitle, Details extends TabAppearance>(
  { tabTitles, selectedTabIndex, onTabSelected, containerStyle }: BarProps<Title>,
  appearance: Details,
) {
  // Makes new title objects on each call, so a tab can't rely on the identity of its item to skip
  // a render.
  return {
    tabTitles: tabTitles.map((title) => ({ ...title, appearance })),
    selectedTabIndex,
    onTabSelected(index: number) {
      // Looks the title up in the original list, so the caller gets back its own object, without
      // the added `appearance`. An index outside the list is ignored.
      const title = tabTitles[index];
      if (title) {
        onTabSelected(index, title);
      }
    },
    containerStyle: [styles.bar, containerStyle],
    isScrollable: true,
  };
}

/**
 * Later styles win, so `selected` removes the line that `tab` draws. By default, a selected tab is
 * a white box without a line, and any other one is transparent with a line.
 */
function boxOf(isSelected: boolean, appearance: TabAppearance): StyleProp<ViewStyle> {
  const { tabBGColor = 'transparent', selectedTabBGColor = COLORS.White } = appearance;
  return isSelected
    ? [styles.tab, styles.selected, { backgroundColor: selectedTabBGColor }]
    : [styles.tab, { backgroundColor: tabBGColor }];
}

interface PlainTitle extends TabTitle {
  titleImage?: PictureSource;
}

interface PlainTabAppearance extends TabAppearance {
  /**
   * Applies to the title whether its tab is selected or not.
   */
  selectedFontSize?: number;
  /**
   * In design units, like `marginRight`: the tab scales both itself, so callers must not normalize
   * them first.
   */
  tabHeight?: number;
  marginRight?: number;
  /** Colour of the image while its tab is selected. */
  titleImageColor?: string;
  /**
   * Comes last in the tab's style, so it overrides the colours, the height and the margin.
   */
  tabStyle?: StyleProp<ViewStyle>;
  tabFontStyle?: StyleProp<TextStyle>;
  titleImageStyle?: StyleProp<ImageStyle>;
}

function PlainTab({ item, selectedIndex, index }: TabProps<PlainTitle, PlainTabAppearance>) {
  const { title, titleImage, appearance } = item;
  const { tabColor = COLORS.White, selectedTabColor = COLORS.Night100 } = appearance;
  const { selectedFontSize = 12, tabHeight = 36, marginRight = 8 } = appearance;
  const isSelected = index === selectedIndex;
  // Replaces the height and margin from `styles.tab`. The defaults, 36 and 8, equal the values
  // there, so both bars look alike unless a caller changes them.
  const size = { height: normalize(tabHeight), marginRight: normalize(marginRight) };
  return (
    <Row gap={normalize(6)} style={[boxOf(isSelected, appearance), size, appearance.tabStyle]}>
      {titleImage && (
        <Image
          source={titleImage}
          style={[styles.icon, appearance.titleImageStyle]}
          tintColor={isSelected ? appearance.titleImageColor : COLORS.White}
        />
      )}
      <Text
        color={isSelected ? selectedTabColor : tabColor}
        fontSize={selectedFontSize}
        lineHeight={normalize(20)}
        style={appearance.tabFontStyle}
        weight={isSelected ? 600 : 400}
      >
        {title}
      </Text>
    </Row>
  );
}

/** Row of tabs with a title and an optional image. */
export function Tabs<Title extends PlainTitle>(props: BarProps<Title> & PlainTabAppearance) {
  // Passes the same props in two roles: first as the description of the bar, then as the
  // appearance that each title carries. `PlainTab` reads just the appearance fields from it.
  return <CustomTab {...withAppearance(props, props)} TabItem={PlainTab} />;
}

interface PairTitle extends TabTitle {
  desc?: string;
}

interface PairTabAppearance extends TabAppearance {
  descColor?: string;
  selectedDescColor?: string;
}

function PairTab({ item, selectedIndex, index }: TabProps<PairTitle, PairTabAppearance>) {
  const { title, desc, appearance } = item;
  // While unselected, the two texts take their default colours from the theme of the lobby's tabs.
  // Once selected, both default to the same dark colour.
  const { tabColor = colors.title, selectedTabColor = COLORS.Night100 } = appearance;
  const { descColor = colors.desc, selectedDescColor = COLORS.Night100 } = appearance;
  const isSelected = index === selectedIndex;
  return (
    <TwoWord
      colorOne={isSelected ? selectedTabColor : tabColor}
      colorTwo={isSelected ? selectedDescColor : descColor}
      containerStyle={boxOf(isSelected, appearance)}
      textOne={title}
      textTwo={desc}
      weightOne={isSelected ? 'semibold' : 'regular'}
    />
  );
}

/** Row of tabs with a title and a short description. */
export function TabsTwoWord<Title extends PairTitle>(props: BarProps<Title> & PairTabAppearance) {
  return <CustomTab {...withAppearance(props, props)} TabItem={PairTab} />;
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginBottom: normalize(12) },
  tab: {
    height: normalize(36),
    marginRight: normalize(8),
    paddingHorizontal: normalize(12),
    borderWidth: 1,
    borderColor: COLORS.White2,
    borderRadius: normalize(8),
  },
  selected: { borderWidth: 0 },
  icon: { width: normalize(16), height: normalize(16) },
});
