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

/** Rows are exchanged in steps of this many, which costs less than one at a time. */
const ROWS_PER_STEP = 2;

interface RowsProps<Row> {
  rows: readonly Row[];
  /** Height of a row, including the space below it. */
  rowHeight: number;
  /** Pass the same function each time, because a new one renders all rows again. */
  renderRow: (row: Row) => ReactElement;
}

interface Props<Row>
  extends RowsProps<Row>,
    Pick<ComponentProps<typeof ScrollView>, 'refreshControl' | 'contentContainerStyle'> {
  header: ReactNode;
  footer: ReactNode;
  /**
   * Called when less than half a screen is left below. Not called again until rows were added, or
   * the player has scrolled away from the end.
   */
  onEndNear: () => void;
}

/**
 * Scrolling list of rows with equal heights. Only rows near the screen are rendered. A row that
 * leaves this range is reused for another one, because slow phones drop frames when new components
 * are created.
 */
export function RowList<Row>({
  header,
  footer,
  onEndNear,
  refreshControl,
  contentContainerStyle,
  ...rows
}: Props<Row>) {
  const rowsRef = useRef<Shown>(null);
  const headHeight = useRef(0);
  /** In px: scroll position, visible height, and height of the content with `length` rows. */
  const extent = useRef({ top: 0, seen: 0, all: 0, length: 0 });
  const lengthAtEnd = useRef(0);
  const checkEnd = (change: Partial<typeof extent.current>) => {
    Object.assign(extent.current, change);
    const { top, seen, all, length } = extent.current;
    if (length !== rows.rows.length) {
      // Rows were added, and the new height isn't known yet.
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
        rowsRef.current?.moveTo(top - headHeight.current);
        checkEnd({ top });
      }}
      onLayout={({ nativeEvent }) => checkEnd({ seen: nativeEvent.layout.height })}
      onContentSizeChange={(_, all) => checkEnd({ all, length: rows.rows.length })}
      showsVerticalScrollIndicator={false}
    >
      <View
        onLayout={({ nativeEvent }) => {
          headHeight.current = nativeEvent.layout.height;
        }}
      >
        {header}
      </View>
      <Rows {...rows} ref={rowsRef} />
      {footer}
    </ScrollView>
  );
}

interface Shown {
  /** Renders the rows around this scroll position, which is measured from the first row. */
  moveTo(top: number): void;
}

function Rows<Row>({ ref, rows, rowHeight, renderRow }: RowsProps<Row> & { ref: Ref<Shown> }) {
  const [topIndex, setTopIndex] = useState(0);
  useImperativeHandle(
    ref,
    () => ({
      // Rows outside the screen are not urgent, so React can render them when it has time.
      moveTo: (top) =>
        startTransition(() =>
          setTopIndex(ROWS_PER_STEP * Math.floor(top / rowHeight / ROWS_PER_STEP)),
        ),
    }),
    [rowHeight],
  );
  const rowsPerScreen = Math.ceil(SCREEN_HEIGHT / rowHeight);
  const count = 3 * rowsPerScreen;
  const first = Math.max(0, Math.min(topIndex - rowsPerScreen, rows.length - count));

  return (
    <View style={{ height: rows.length * rowHeight }}>
      {Array.from({ length: Math.min(count, rows.length) }, (_, slot) => {
        // Slot n shows the row whose index modulo `count` is n, so most slots keep their row.
        const index = first + ((((slot - first) % count) + count) % count);
        return (
          <Slot
            // biome-ignore lint/suspicious/noArrayIndexKey: the index identifies a slot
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
