import { useQueuedTile } from '@platform/core/dialogQueue';
import { normalize, portraitWidth, SCREEN_HEIGHT } from '@platform/core/screen';
import { EarlyTapBlocker } from '@platform/ui/EarlyTapBlocker';
import { PopupWrap, usePopupController } from '@platform/ui/popups';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { MovableView } from '../MovableView';

const MARGIN = normalize(8);
const TAB_BAR = normalize(60);
const ENTRANCE = 500;

interface Props {
  /** What it shows, undefined for nothing. Another subject waits until the last one is long gone. */
  subject: unknown;
  /** This screen is to be left alone. */
  isHeldBack: boolean;
  width: number;
  height: number;
  onAppear?: () => void;
  /** Hears whether the tile is to be seen; what it holds may run on while it is not. */
  children: (isShown: boolean) => ReactNode;
}

/**
 * Floats above the lobby until it is over, closed or pressed. Of all tiles one is there at a time, at
 * the left edge: battles have their buttons at the right one.
 */
export function FloatingTile({ subject, isHeldBack, width, height, ...content }: Props) {
  const isVisible = useQueuedTile(subject) && !isHeldBack;
  return (
    <PopupWrap visible={isVisible} priority={-1}>
      <MovableView
        x={MARGIN}
        y={SCREEN_HEIGHT - height - TAB_BAR - MARGIN}
        maxX={portraitWidth - width}
        maxY={SCREEN_HEIGHT - height}
        style={{ width, height }}
      >
        <Arrival {...content} isVisible={isVisible} width={width} />
      </MovableView>
    </PopupWrap>
  );
}

type ArrivalProps = Pick<Props, 'width' | 'onAppear' | 'children'> & { isVisible: boolean };

function Arrival({ isVisible, width, onAppear, children }: ArrivalProps) {
  const { isAllowed } = usePopupController();
  const [isShown, setShown] = useState(false);
  // A dialog that lies over it for a while doesn't make it new.
  const isThere = isVisible && (isShown || isAllowed);
  if (isThere !== isShown) {
    setShown(isThere);
  }
  const appear = useEffectEvent(() => onAppear?.());
  useEffect(() => {
    if (isShown) {
      appear();
    }
  }, [isShown]);
  const entrance = useEntrance(isShown, width);
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, entrance]}>{children(isShown)}</Animated.View>
      {/* Anew each time that it comes into sight. */}
      <EarlyTapBlocker key={String(isAllowed)} />
    </>
  );
}

/** Slides in from its edge, each time anew. */
function useEntrance(isShown: boolean, width: number) {
  const arrived = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    if (!isShown) {
      arrived.setValue(0);
      return undefined;
    }
    const easing = Easing.out(Easing.cubic);
    const arrival = { toValue: 1, duration: ENTRANCE, easing, useNativeDriver: true };
    const movement = Animated.timing(arrived, arrival);
    movement.start();
    return () => movement.stop();
  }, [isShown, arrived]);
  const translateX = arrived.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return { opacity: arrived, transform: [{ translateX }] };
}
