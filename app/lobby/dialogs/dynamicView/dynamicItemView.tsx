/*
 * Turns the server's tree of nodes into elements by recursion: `dynamicItemView` draws one node,
 * and for rows and columns `renderAll` calls it again for each child. Leaves receive their `data`,
 * while containers use the node's own `style`, `gap` and `list`. The flag `isCarousal` travels
 * down the tree and tells columns and texts with images that they stand in a paged row.
 */
import { COLORS } from '@app/ui/theme';
import { SCREEN_WIDTH } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import * as leaves from './leaves';
import type { DynamicNode } from './nodes';

interface Item {
  item: DynamicNode;
  /**
   * Position among the siblings, used as the React key; the root gets 0.
   */
  index: number;
}

/**
 * Renders a node of the server's description with all its children, or nothing if its type is
 * unknown.
 */
export function dynamicItemView({ item, index }: Item, isCarousal = false): ReactNode {
  switch (item.type) {
    case 'PREVIEW':
      // The empty object spares the leaves a check for a node that came without data.
      return <leaves.Preview key={index} data={item.data ?? {}} />;
    case 'IMAGE':
      return <leaves.Picture key={index} data={item.data ?? {}} />;
    case 'TEXT_WITH_IMAGE':
      return <leaves.TextWithImage key={index} data={item.data ?? {}} isCarousal={isCarousal} />;
    case 'BUTTON':
      return <leaves.ActionButton key={index} data={item.data ?? {}} />;
    case 'HEADER':
      return <leaves.Header key={index} data={item.data ?? {}} />;
    case 'DESCRIPTION':
      return <leaves.Description key={index} data={item.data ?? {}} />;
    case 'POINT':
      return <leaves.BulletPoint key={index} data={item.data ?? {}} />;
    case 'LINK':
      return <leaves.Link key={index} data={item.data ?? {}} />;
    case 'SPACE':
      return <leaves.SpaceGap key={index} data={item.data ?? {}} />;
    case 'DIVIDER':
      return (
        <View key={index} style={[styles.divider, item.style]}>
          <View style={[styles.line, { borderStyle: item.borderStyle ?? 'solid' }]} />
        </View>
      );
    // The children do not get the flag, so a column inside a plain row keeps its own width, even
    // if the row stands in a carousel.
    case 'ROW':
      return (
        <View key={index} style={item.style}>
          <ScrollView horizontal nestedScrollEnabled contentContainerStyle={{ gap: item.gap }}>
            {renderAll(item.list)}
          </ScrollView>
        </View>
      );
    // Scrolling snaps by one screen width, so the children get the flag that makes a column
    // exactly that wide.
    case 'ROW_CAROUSAL':
      return (
        <View key={index} style={item.style}>
          <ScrollView
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            snapToInterval={SCREEN_WIDTH}
            contentContainerStyle={{ gap: item.gap }}
          >
            {renderAll(item.list, true)}
          </ScrollView>
        </View>
      );
    // Passes the flag on unchanged to its children. The node's style comes after the page width
    // and can override it.
    case 'COLUMN':
      return (
        <View key={index} style={[isCarousal && styles.page, item.style]}>
          <ScrollView
            nestedScrollEnabled
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{ gap: item.gap }}
          >
            {renderAll(item.list, isCarousal)}
          </ScrollView>
        </View>
      );
    // A type that is not listed is left out, and its siblings are still drawn.
    default:
      return null;
  }
}

/**
 * A missing list gives no children. For an image, an unknown type and a link the result is an
 * element, null and an element, with the keys 0 and 2.
 */
const renderAll = (list: readonly DynamicNode[] = [], isCarousal = false) =>
  list.map((item, index) => dynamicItemView({ item, index }, isCarousal));

const styles = StyleSheet.create({
  page: { width: SCREEN_WIDTH },
  // Phones draw dashed borders only on all four sides. This container hides all but the top one.
  divider: { height: 1, overflow: 'hidden' },
  line: { height: 6, borderWidth: 2, borderRadius: 10, borderColor: COLORS.White2 },
});
