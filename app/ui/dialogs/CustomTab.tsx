/*
 * Row of tabs whose look is left to the caller's `TabItem`. The selection isn't stored here: a
 * press reports index and item, and the row changes once the caller passes a new
 * `selectedTabIndex`. A scrollable row also scrolls once, when the position of the first selected
 * tab is known.
 */
import { normalize } from '@platform/core/screen';
import { type ComponentType, type ReactNode, useRef } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { TouchableView } from '../TouchableView';

export interface TabTitle {
  /**
   * Also the React key of the tab, so titles must differ within a row.
   */
  title: string;
  /** Shown beside the title. */
  desc?: string;
}

interface Props<Title extends TabTitle> {
  tabTitles: readonly Title[];
  selectedTabIndex: number;
  /** Renders the content of one tab. */
  TabItem: ComponentType<{ item: Title; selectedIndex: number; index: number }>;
  containerStyle?: StyleProp<ViewStyle>;
  onTabSelected: (index: number, item: Title) => void;
  isScrollable?: boolean;
}

/** Part of the previous tab that stays visible beside the selected one. */
const SHOWN_BEFORE = normalize(40);

export function CustomTab<Title extends TabTitle>({
  tabTitles,
  selectedTabIndex,
  TabItem,
  containerStyle,
  onTabSelected,
  isScrollable = false,
}: Props<Title>): ReactNode {
  const scrollView = useRef<ScrollView>(null);
  // A ref instead of state, because setting it needs no new render.
  const hasScrolled = useRef(false);
  /** Makes the first selected tab visible. The player can only select others that are visible. */
  const showFirstSelected = ({ nativeEvent }: LayoutChangeEvent) => {
    // The layout handler is passed to whichever tab is selected, so without this check a later
    // selection could make the row jump.
    if (!hasScrolled.current) {
      hasScrolled.current = true;
      // The position is relative to the row. If the row isn't scrollable, the ref is null and
      // nothing happens.
      scrollView.current?.scrollTo({ x: nativeEvent.layout.x - SHOWN_BEFORE, animated: false });
    }
  };
  const row = (
    <View accessibilityRole="tablist" style={containerStyle}>
      {tabTitles.map((item, index) => (
        <TouchableView
          key={item.title}
          accessibilityRole="tab"
          accessibilityLabel={item.desc ? `${item.title}, ${item.desc}` : item.title}
          aria-selected={index === selectedTabIndex}
          onLayout={index === selectedTabIndex ? showFirstSelected : undefined}
          onPress={() => onTabSelected(index, item)}
        >
          <TabItem item={item} selectedIndex={selectedTabIndex} index={index} />
        </TouchableView>
      ))}
    </View>
  );
  return isScrollable ? (
    <ScrollView ref={scrollView} horizontal showsHorizontalScrollIndicator={false}>
      {row}
    </ScrollView>
  ) : (
    row
  );
}
