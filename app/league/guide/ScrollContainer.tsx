import { createContext, type RefObject, useContext, useMemo, useRef } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';

interface ScrollOperations {
  scrollToBottom(): void;
  scrollToY(y: number): void;
  /** Scrolls until this view, which is part of the content, is `distance` below the top. */
  scrollToView(view: RefObject<View | null>, distance: number): void;
}

const Context = createContext<ScrollOperations | undefined>(undefined);

/** Returns functions that scroll the nearest `ScrollContainer` around the component. */
export function useScrollContainerContext(): ScrollOperations {
  const operations = useContext(Context);
  if (!operations) {
    throw new Error('useScrollContainerContext must be used inside a ScrollContainer');
  }
  return operations;
}

/** Scroll view whose content can scroll it, with `useScrollContainerContext`. */
export function ScrollContainer({ children, ...rest }: ScrollViewProps) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const operations = useMemo<ScrollOperations>(() => {
    const scrollToY = (y: number) => scroller.current?.scrollTo({ y, animated: true });
    return {
      scrollToBottom: () => scroller.current?.scrollToEnd({ animated: true }),
      scrollToY,
      scrollToView(view, distance) {
        if (content.current) {
          view.current?.measureLayout(content.current, (_x, y) =>
            scrollToY(Math.max(0, y - distance)),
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
