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
  /** The list, which hands itself over. */
  children?: ReactNode;
}

const ENOUGH = 70;

interface Position {
  pageX: number;
  pageY: number;
}

/** In browsers only the single fingers have a place, not the event. */
const byFinger =
  (act: (place: Position) => void) =>
  ({ nativeEvent: { touches } }: GestureResponderEvent) =>
    touches[0] && act(touches[0]);

/** Browsers know no pull for more, so a finger or a mouse that draws the list down is followed. */
export function RefreshControl({ refreshing, onRefresh, children, style }: Props) {
  const list = useRef<View>(null);
  const start = useRef<Position>(undefined);
  const [isPulled, setPulled] = useState(false);

  function begin({ pageX, pageY }: Position): void {
    const scroller = (list.current as unknown as HTMLElement | null)?.firstElementChild;
    start.current = scroller && scroller.scrollTop <= 0 ? { pageX, pageY } : undefined;
  }

  function follow({ pageX, pageY }: Position): void {
    if (start.current) {
      const down = pageY - start.current.pageY;
      setPulled(down > ENOUGH && down > 2 * Math.abs(pageX - start.current.pageX));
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
    onMouseMove: (event: Position) => follow(event),
    onMouseUp: end,
    onMouseLeave: end,
  };
  return (
    <View
      {...mouse}
      onTouchCancel={end}
      onTouchEnd={end}
      onTouchMove={byFinger(follow)}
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
