import { type ReactNode, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native';

interface Props extends ViewProps {
  refreshing: boolean;
  onRefresh?: () => void;
  /** The scrollable list. `ScrollView` adds it by itself. */
  children?: ReactNode;
}

const MIN_PULL_DISTANCE = 70;

interface Position {
  pageX: number;
  pageY: number;
}

/**
 * Returns a touch handler that calls `act` with the position of the first finger. In browsers the
 * touch event itself has no position.
 */
const byFinger =
  (act: (position: Position) => void) =>
  ({ nativeEvent: { touches } }: GestureResponderEvent) =>
    touches[0] && act(touches[0]);

/**
 * Pull to refresh, which React Native for the web lacks: calls `onRefresh` when the player has dragged
 * the list down far enough with a finger or the mouse, and lets go.
 */
export function RefreshControl({ refreshing, onRefresh, children, style }: Props) {
  const list = useRef<View>(null);
  const start = useRef<Position>(undefined);
  const [isPulled, setPulled] = useState(false);

  function begin({ pageX, pageY }: Position): void {
    const scroller = (list.current as unknown as HTMLElement | null)?.firstElementChild;
    start.current = scroller && scroller.scrollTop <= 0 ? { pageX, pageY } : undefined;
  }

  function move({ pageX, pageY }: Position): void {
    if (start.current) {
      const down = pageY - start.current.pageY;
      setPulled(down > MIN_PULL_DISTANCE && down > 2 * Math.abs(pageX - start.current.pageX));
    }
  }

  function end(): void {
    start.current = undefined;
    if (isPulled) {
      setPulled(false);
      onRefresh?.();
    }
  }

  const mouse = {
    onMouseDown: (event: Position) => begin(event),
    onMouseMove: (event: Position) => move(event),
    onMouseUp: end,
    onMouseLeave: end,
  };
  return (
    <View
      {...mouse}
      onTouchCancel={end}
      onTouchEnd={end}
      onTouchMove={byFinger(move)}
      onTouchStart={byFinger(begin)}
      ref={list}
      style={style}
    >
      {children}
      {(refreshing || isPulled) && (
        <View style={styles.sign}>
          <ActivityIndicator accessibilityLabel="Refreshing" color="#FFFFFF" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sign: { position: 'absolute', top: 12, alignSelf: 'center', pointerEvents: 'none' },
});
