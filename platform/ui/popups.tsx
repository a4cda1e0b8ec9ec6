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
  /** Priority of each popup that is open, by id. */
  shown: ReadonlyMap<string, number>;
  change(id: string, priority: number | undefined): void;
}

const PopupsContext = createContext<Popups | undefined>(undefined);
const AllowedContext = createContext(true);

/** Of all open popups among its descendants, shows only those with the highest priority. */
export function PopupProvider({ children }: { children?: ReactNode }) {
  const [shown, setShown] = useState<ReadonlyMap<string, number>>(new Map());
  // `useCallback`, because each popup would register again if this function changed.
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
  /** A popup that isn't visible doesn't hide any other. */
  visible?: boolean;
  priority?: number;
  children?: ReactNode;
}

/**
 * Shows its content while no popup with a higher priority is open. Otherwise the content is hidden
 * but stays mounted, so that its state and timers continue.
 */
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

/**
 * Returns whether the surrounding popup is shown. Modal windows inside a popup have to check this,
 * because they stay visible when the view around them is hidden.
 */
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
