import { SCREEN_HEIGHT } from '@platform/core/screen';
import {
  type ComponentProps,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  startTransition,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/** So many rows come at once, which costs less than one by one. */
const STEP = 2;

interface RowsProps<Row> {
  rows: readonly Row[];
  /** Of each of them, with the room between two. */
  rowHeight: number;
  /** Another function draws all rows anew. */
  renderRow: (row: Row) => ReactElement;
  /** Once for each length of the list. */
  onEndNear: () => void;
}

interface Props<Row>
  extends RowsProps<Row>,
    Pick<ComponentProps<typeof ScrollView>, 'refreshControl' | 'contentContainerStyle'> {
  header: ReactNode;
  footer: ReactNode;
}

/**
 * A list of any length whose rows are equally high. Only those near the screen exist, and each that
 * leaves it comes back with new content: slow phones drop frames where a list makes rows anew.
 */
export function RowList<Row>({
  header,
  footer,
  refreshControl,
  contentContainerStyle,
  ...rows
}: Props<Row>) {
  const shown = useRef<Shown>(null);
  const headHeight = useRef(0);
  return (
    <ScrollView
      refreshControl={refreshControl}
      contentContainerStyle={contentContainerStyle}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) =>
        shown.current?.moveTo(nativeEvent.contentOffset.y - headHeight.current)
      }
      showsVerticalScrollIndicator={false}
    >
      <View
        onLayout={({ nativeEvent }) => {
          headHeight.current = nativeEvent.layout.height;
        }}
      >
        {header}
      </View>
      <Rows {...rows} ref={shown} />
      {footer}
    </ScrollView>
  );
}

interface Shown {
  /** Below the upper edge of the first row. */
  moveTo(top: number): void;
}

function Rows<Row>({
  ref,
  rows,
  rowHeight,
  renderRow,
  onEndNear,
}: RowsProps<Row> & { ref: Ref<Shown> }) {
  const [atTop, setAtTop] = useState(0);
  useImperativeHandle(
    ref,
    () => ({
      // Rows beyond the edge can wait for a frame that has time for them.
      moveTo: (top) => startTransition(() => setAtTop(STEP * Math.floor(top / rowHeight / STEP))),
    }),
    [rowHeight],
  );
  const fitting = Math.ceil(SCREEN_HEIGHT / rowHeight);
  const count = 3 * fitting;
  const first = Math.max(0, Math.min(atTop - fitting, rows.length - count));
  const isEndNear = rows.length > 0 && first + count >= rows.length;

  const tellEnd = useEffectEvent(onEndNear);
  // biome-ignore lint/correctness/useExhaustiveDependencies(rows.length): a longer list ends elsewhere
  useEffect(() => {
    if (isEndNear) {
      tellEnd();
    }
  }, [isEndNear, rows.length]);

  return (
    <View style={{ height: rows.length * rowHeight }}>
      {Array.from({ length: Math.min(count, rows.length) }, (_, slot) => {
        // Each slot keeps its place among the others, whichever row it shows.
        const index = first + ((((slot - first) % count) + count) % count);
        return (
          <Slot
            // biome-ignore lint/suspicious/noArrayIndexKey: that is what a slot is
            key={slot}
            top={index * rowHeight}
            row={rows[index]}
            renderRow={renderRow as (row: unknown) => ReactElement}
          />
        );
      })}
    </View>
  );
}

interface SlotProps {
  top: number;
  row: unknown;
  renderRow: (row: unknown) => ReactElement;
}

const Slot = memo(({ top, row, renderRow }: SlotProps) => (
  <View style={[styles.slot, { top }]}>{renderRow(row)}</View>
));

const styles = StyleSheet.create({ slot: { position: 'absolute', left: 0, right: 0 } });
