import { TapBlocker } from '@device/dialogs/TapBlocker';
import { announce } from '@device/screen/announce';
import { createStateHolder, useStateHolder } from '@device/tools/stateHolder';
import { useQueuedTile } from '@platform/core/dialogQueue';
import { normalize, portraitWidth, SCREEN_HEIGHT } from '@platform/core/screen';
import { PopupWrap, usePopupController } from '@platform/ui/popups';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { MovableView } from '../MovableView';

const MARGIN = normalize(8);
const TAB_BAR = normalize(60);
const ENTRANCE_MS = 500;

interface Props {
  /**
   * Identifies the content of the tile. Undefined hides the tile. A new subject appears at least 5
   * s after the previous tile has closed.
   */
  subject: unknown;
  /** True if tiles without priority have to make room for this one. */
  hasPriority?: boolean;
  /** Hides the tile on the current screen. */
  isHeldBack: boolean;
  width: number;
  height: number;
  onAppear?: () => void;
  /**
   * Text that the screen reader says when the tile appears, and when the text changes. It isn't repeated
   * when the player returns to the screen. Undefined while there is no tile.
   */
  announcement?: string;
  /**
   * Renders the content. `isShown` is false while the tile is hidden: the content stays mounted
   * then.
   */
  children: (isShown: boolean) => ReactNode;
}

/** Keys of the tiles with priority that are visible or waiting. */
const priorityTiles = createStateHolder({ keys: [] as readonly object[] });

/** Returns whether this tile has to make room for another one. */
function useMakesRoom(hasPriority: boolean): boolean {
  const [ownKey] = useState(() => ({}));
  useEffect(() => {
    if (hasPriority) {
      priorityTiles.update({ keys: [...priorityTiles.get().keys, ownKey] });
      return () =>
        priorityTiles.update({ keys: priorityTiles.get().keys.filter((key) => key !== ownKey) });
    }
  }, [hasPriority, ownKey]);
  // A tile that has just lost its priority is still in the list, and must not close itself.
  const { keys } = useStateHolder(priorityTiles);
  return !hasPriority && keys.some((key) => key !== ownKey);
}

/**
 * Tile that floats above the lobby until it is closed or pressed. Only one tile is visible at a
 * time. It starts at the left edge, because the buttons of the battles are at the right edge.
 */
export function FloatingTile({
  subject,
  hasPriority = false,
  isHeldBack,
  width,
  height,
  ...content
}: Props) {
  const makesRoom = useMakesRoom(hasPriority && subject !== undefined);
  const isVisible = useQueuedTile(makesRoom ? undefined : subject) && !isHeldBack;
  return (
    <PopupWrap visible={isVisible} priority={-1}>
      <MovableView
        x={MARGIN}
        y={SCREEN_HEIGHT - height - TAB_BAR - MARGIN}
        maxX={portraitWidth - width}
        maxY={SCREEN_HEIGHT - height}
        style={{ width, height }}
      >
        <TileContent {...content} isVisible={isVisible} width={width} />
      </MovableView>
    </PopupWrap>
  );
}

type TileContentProps = Pick<Props, 'width' | 'onAppear' | 'announcement' | 'children'> & {
  isVisible: boolean;
};

function TileContent({ isVisible, width, onAppear, announcement, children }: TileContentProps) {
  const { isAllowed } = usePopupController();
  const [isShown, setShown] = useState(false);
  // A tile that has appeared stays "shown" while a dialog covers it, so that it doesn't slide in
  // again.
  const shouldShow = isVisible && (isShown || isAllowed);
  if (shouldShow !== isShown) {
    setShown(shouldShow);
  }
  const appear = useEffectEvent(() => onAppear?.());
  useEffect(() => {
    if (isShown) {
      appear();
    }
  }, [isShown]);
  useAnnouncement(announcement, isShown);
  const entrance = useEntrance(isShown, width);
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, entrance]}>{children(isShown)}</Animated.View>
      {/* The key starts a new blocker each time the tile becomes visible again. */}
      <TapBlocker blocks="earlyTaps" key={String(isAllowed)} />
    </>
  );
}

function useAnnouncement(text: string | undefined, isShown: boolean): void {
  const lastText = useRef<string>(undefined);
  useEffect(() => {
    if (text === undefined) {
      lastText.current = undefined;
    } else if (isShown && text !== lastText.current) {
      lastText.current = text;
      announce(text);
    }
  }, [text, isShown]);
}

/** Returns a style that slides the tile in from the left each time it appears. */
function useEntrance(isShown: boolean, width: number) {
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    if (!isShown) {
      progress.setValue(0);
      return undefined;
    }
    const easing = Easing.out(Easing.cubic);
    const timing = { toValue: 1, duration: ENTRANCE_MS, easing, useNativeDriver: true };
    const movement = Animated.timing(progress, timing);
    movement.start();
    return () => movement.stop();
  }, [isShown, progress]);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return { opacity: progress, transform: [{ translateX }] };
}
