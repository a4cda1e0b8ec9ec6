import type { ComponentType, ReactNode } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { TouchableView } from '../TouchableView';

export interface TabTitle {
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

export function CustomTab<Title extends TabTitle>({
  tabTitles,
  selectedTabIndex,
  TabItem,
  containerStyle,
  onTabSelected,
  isScrollable = false,
}: Props<Title>): ReactNode {
  const row = (
    <View accessibilityRole="tablist" style={containerStyle}>
      {tabTitles.map((item, index) => (
        <TouchableView
          key={item.title}
          accessibilityRole="tab"
          accessibilityLabel={item.desc ? `${item.title}, ${item.desc}` : item.title}
          aria-selected={index === selectedTabIndex}
          onPress={() => onTabSelected(index, item)}
        >
          <TabItem item={item} selectedIndex={selectedTabIndex} index={index} />
        </TouchableView>
      ))}
    </View>
  );
  return isScrollable ? (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      {row}
    </ScrollView>
  ) : (
    row
  );
}
