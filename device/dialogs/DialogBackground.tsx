import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { moveFocusInto, outOfReach } from '../screen/readerFocus';

type ChangeCount = (by: 1 | -1) => void;

const CoverContext = createContext<ChangeCount | undefined>(undefined);

interface Props {
  /** Rendered above the children. May contain dialogs that use `useDialogFocus`. */
  dialogs: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Part of the app that its dialogs can cover. While one of them is open, screen readers, switches and
 * keyboards can't reach the children. Dialogs in a `ModalWindow` need no `DialogBackground`.
 */
export function DialogBackground({ dialogs, style, children }: Props) {
  const [openCount, setOpenCount] = useState(0);
  const [change] = useState(() => (by: 1 | -1) => setOpenCount((count) => count + by));
  return (
    <>
      {/* A dialog among the children must not hide itself. */}
      <CoverContext value={undefined}>
        <View {...outOfReach(openCount > 0)} style={style}>
          {children}
        </View>
      </CoverContext>
      <CoverContext value={change}>{dialogs}</CoverContext>
    </>
  );
}

/**
 * Hides what a dialog covers from screen readers, and moves their focus into the dialog. Returns the
 * `ref` for the dialog's outermost view.
 */
export function useDialogFocus(isOpen = true) {
  const view = useRef<View>(null);
  const changeCount = useContext(CoverContext);
  // A layout effect, so that the children can be reached again when the focus returns to them.
  useLayoutEffect(() => {
    if (!isOpen || !view.current) {
      return;
    }
    const returnFocus = moveFocusInto(view.current);
    changeCount?.(1);
    return () => {
      changeCount?.(-1);
      returnFocus();
    };
  }, [isOpen, changeCount]);
  return view;
}
