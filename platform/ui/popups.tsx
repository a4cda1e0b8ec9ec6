import {
  type ComponentType,
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useId,
  useMemo,
  useState,
} from 'react';
import { View } from 'react-native';

interface Popups {
  /** Priorities of the popups that want to be seen, by id. */
  shown: ReadonlyMap<string, number>;
  change(id: string, priority: number | undefined): void;
}

const PopupsContext = createContext<Popups | undefined>(undefined);
const AllowedContext = createContext(true);

/** Gathers the popups below it: only those of the highest priority among them are seen. */
export function PopupProvider({ children }: { children?: ReactNode }) {
  const [shown, setShown] = useState<ReadonlyMap<string, number>>(new Map());
  // The same function always: each popup calls it anew whenever it differs.
  const change = useCallback(
    (id: string, priority: number | undefined) =>
      setShown((before) => {
        const after = new Map(before);
        if (priority === undefined) {
          after.delete(id);
        } else {
          after.set(id, priority);
        }
        return after;
      }),
    [],
  );
  const popups = useMemo(() => ({ shown, change }), [shown, change]);
  return <PopupsContext value={popups}>{children}</PopupsContext>;
}

interface PopupWrapProps {
  /** A hidden popup holds back no other. */
  visible?: boolean;
  priority?: number;
  children?: ReactNode;
}

/** Hides its content rather than removing it, so that what runs inside goes on. */
export function PopupWrap({ visible = true, priority = 0, children }: PopupWrapProps) {
  const id = useId();
  const popups = useContext(PopupsContext);
  const change = popups?.change;
  useEffect(() => {
    change?.(id, visible ? priority : undefined);
    return () => change?.(id, undefined);
  }, [change, id, visible, priority]);

  const highest = popups ? Math.max(priority, ...popups.shown.values()) : priority;
  const isAllowed = visible && priority === highest;
  return (
    <AllowedContext value={isAllowed}>
      <View style={{ display: isAllowed ? 'contents' : 'none' }}>{children}</View>
    </AllowedContext>
  );
}

/** For windows inside a popup, which don't vanish with the view around them. */
export function usePopupController(): { isAllowed: boolean } {
  return { isAllowed: useContext(AllowedContext) };
}

export function withWrap<Props extends object>(Popup: ComponentType<Props>) {
  return function WrappedPopup(props: Props) {
    return (
      <PopupWrap>
        <Popup {...props} />
      </PopupWrap>
    );
  };
}
