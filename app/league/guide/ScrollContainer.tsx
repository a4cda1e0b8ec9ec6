import { createContext, type RefObject, useContext, useMemo, useRef } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';

interface ScrollOperations {
  scrollToBottom(): void;
  scrollToY(y: number): void;
  /** Brings this view, which lies inside, to so far below the upper edge. */
  scrollToView(view: RefObject<View | null>, below: number): void;
}

const Context = createContext<ScrollOperations | undefined>(undefined);

/** Moves the nearest scroll container around the caller. */
export function useScrollContainerContext(): ScrollOperations {
  const operations = useContext(Context);
  if (!operations) {
    throw new Error('useScrollContainerContext must be used inside a ScrollContainer');
  }
  return operations;
}

/** A scroll view that lets what is inside scroll it. */
export function ScrollContainer({ children, ...rest }: ScrollViewProps) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const operations = useMemo<ScrollOperations>(() => {
    const scrollToY = (y: number) => scroller.current?.scrollTo({ y, animated: true });
    return {
      scrollToBottom: () => scroller.current?.scrollToEnd({ animated: true }),
      scrollToY,
      scrollToView(view, below) {
        if (content.current) {
          view.current?.measureLayout(content.current, (_x, y) =>
            scrollToY(Math.max(0, y - below)),
          );
        }
      },
    };
  }, []);
  return (
    <Context value={operations}>
      <ScrollView ref={scroller} {...rest}>
        <View ref={content}>{children}</View>
      </ScrollView>
    </Context>
  );
}
