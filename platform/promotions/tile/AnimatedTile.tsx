/*
 * Floats a small picture over a screen once an asynchronous check has allowed it for the given
 * `source`. That key also selects the picture and the press action, and goes along with each
 * tracking event. Pressing the picture or the maximize icon runs the same action, while the close
 * icon records the closing and leaves the removal to the caller.
 */
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { openRoute } from '@platform/core/navigation';
import { StoryRoutes } from '@platform/core/routes';
import { normalize, portraitHeight, portraitWidth } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { LineIcon } from '@platform/ui/LineIcon';
import { DimmingSurface } from '@platform/ui/touchables';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MovableView } from '../MovableView';
import { trackTile } from './events';
import {
  CLICK_TYPE,
  canTileBeDisplayed,
  getOnClickType,
  getTileLink,
  getVideoId,
  markClosedInSession,
} from './tileConfig';

/**
 * Used for the tile's style and for its movement limits, so both change together.
 */
const WIDTH = normalize(120);
const HEIGHT = normalize(160);

interface Props {
  /** Key of the tile in the remote configuration. */
  source?: string;
  /** Replaces the default action, which opens stories or a video. */
  onPress?: () => void;
  /** Called when the player closes the tile. The caller has to remove the tile. */
  onClosePressed?: () => void;
  /**
   * If false, the tile stays at `positionX` and `positionY`.
   */
  shouldTileBeMovable?: boolean;
  positionX?: number;
  positionY?: number;
  /** Edges of the area in which the player can move the tile. */
  minX?: number;
  maxX?: number;
  minY?: number;
  maxY?: number;
}

/** Small animated image that floats over a screen. A press opens stories or a video. */
export function AnimatedTile({
  source = '',
  onPress,
  onClosePressed,
  shouldTileBeMovable = false,
  positionX = 0,
  positionY = 0,
  minX = 0,
  maxX = portraitWidth,
  minY = 0,
  maxY = portraitHeight,
}: Props) {
  const [isVisible, setVisible] = useState(false);
  useEffect(() => {
    // Starts as false without a `source`, so the result of the check is then ignored. The cleanup
    // sets it to false too, so an answer that arrives after unmounting or for an earlier `source`
    // can't show the tile.
    let isMounted = Boolean(source);
    void canTileBeDisplayed(source).then((canBeDisplayed) => {
      if (isMounted && canBeDisplayed) {
        setVisible(true);
      }
    });
    return () => {
      isMounted = false;
    };
  }, [source]);
  // Reads the latest `source` without being a dependency of the effect below, so a new `source`
  // alone doesn't send the event again.
  const trackVisible = useEffectEvent(() => trackTile('VISIBLE', source));
  useEffect(() => {
    if (isVisible) {
      trackVisible();
    }
  }, [isVisible]);
  if (!isVisible) {
    return null;
  }

  // The click is tracked before the action is chosen, so presses handled by the caller's `onPress`
  // count too. Without `onPress`, each type other than `story` opens the video player.
  const press = () => {
    trackTile('CLICK', source);
    if (onPress) {
      onPress();
    } else if (getOnClickType(source) === CLICK_TYPE.story) {
      openRoute(StoryRoutes.STORY_SCREEN, { source });
    } else {
      const data = { videoId: getVideoId(source) };
      dispatchAction(updateDialogState({ type: PlatformModalType.VIDEO_PLAYER, data }));
    }
  };
  // The closing is recorded before the caller is told, so it is already marked when the caller
  // reacts. `isVisible` stays true here.
  const close = () => {
    markClosedInSession(source);
    trackTile('CLOSE', source);
    onClosePressed?.();
  };
  // The limits apply to the tile's left and top edges, so its own size is subtracted. If the area
  // ends at 360 and the tile is 120 wide, `maxX` becomes 240 and the right edge stops at 360.
  return (
    <MovableView
      x={positionX}
      y={positionY}
      minX={minX}
      maxX={maxX - WIDTH}
      minY={minY}
      maxY={maxY - HEIGHT}
      disabled={!shouldTileBeMovable}
    >
      <DimmingSurface accessibilityLabel="Stories" onPress={press} style={styles.tile}>
        <Image source={{ uri: getTileLink(source) }} style={StyleSheet.absoluteFill} />
      </DimmingSurface>
      <View style={styles.icons}>
        <DimmingSurface accessibilityLabel="Close stories" onPress={close} style={styles.icon}>
          <LineIcon name="x" size={normalize(26)} />
        </DimmingSurface>
        <DimmingSurface accessibilityLabel="Open stories" onPress={press} style={styles.icon}>
          <LineIcon name="maximize" size={normalize(26)} color="#FFFFFF" />
        </DimmingSurface>
      </View>
    </MovableView>
  );
}

/**
 * The row of icons covers the top of the tile; `box-none` lets presses between the two icons reach
 * the tile below.
 */
const styles = StyleSheet.create({
  tile: {
    width: WIDTH,
    height: HEIGHT,
    borderRadius: normalize(10),
    overflow: 'hidden',
    backgroundColor: COLORS.white5,
  },
  icons: {
    position: 'absolute',
    top: 0,
    width: WIDTH,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  icon: { margin: normalize(4) },
});
