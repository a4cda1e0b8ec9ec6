import { SCREEN_HEIGHT } from '@platform/core/screen';
import {
  type ComponentProps,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  startTransition,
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
}

interface Props<Row>
  extends RowsProps<Row>,
    Pick<ComponentProps<typeof ScrollView>, 'refreshControl' | 'contentContainerStyle'> {
  header: ReactNode;
  footer: ReactNode;
  /** Less than half a screen is left; once for each length of the list while the player stays there. */
  onEndNear: () => void;
}

/**
 * A list of any length whose rows are equally high. Only those near the screen exist, and each that
 * leaves it comes back with new content: slow phones drop frames where a list makes rows anew.
 */
export function RowList<Row>({
  header,
  footer,
  onEndNear,
  refreshControl,
  contentContainerStyle,
  ...rows
}: Props<Row>) {
  const shown = useRef<Shown>(null);
  const headHeight = useRef(0);
  /** `all` is the height with so many rows. */
  const extent = useRef({ top: 0, seen: 0, all: 0, length: 0 });
  const lengthAtEnd = useRef(0);
  const watchEnd = (change: Partial<typeof extent.current>) => {
    Object.assign(extent.current, change);
    const { top, seen, all, length } = extent.current;
    if (length !== rows.rows.length) {
      // More have come, and nobody has measured them yet.
      return;
    }
    const isNear = all - top - seen < seen / 2;
    if (isNear && length > 0 && length !== lengthAtEnd.current) {
      onEndNear();
    }
    lengthAtEnd.current = isNear ? length : 0;
  };
  return (
    <ScrollView
      refreshControl={refreshControl}
      contentContainerStyle={contentContainerStyle}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        const top = nativeEvent.contentOffset.y;
        shown.current?.moveTo(top - headHeight.current);
        watchEnd({ top });
      }}
      onLayout={({ nativeEvent }) => watchEnd({ seen: nativeEvent.layout.height })}
      onContentSizeChange={(_, all) => watchEnd({ all, length: rows.rows.length })}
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

function Rows<Row>({ ref, rows, rowHeight, renderRow }: RowsProps<Row> & { ref: Ref<Shown> }) {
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
