/*
 * Lays the emoji layer over the whole table screen. Player ids and quadrants come from the table's
 * state, and each id gets a slot for throws, a slot for emojis at the player's card and a chat
 * view. The throw slots all share one position, while the card slots follow the player's quadrant.
 * Mounting also starts a fetch of the emojis.
 */
import { useShallowSelector } from '@app/store/rootStore';
import { normalize, SCREEN_HEIGHT, SCREEN_WIDTH } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { QuadrantNumber } from '../player/quadrantLayout';
import { animationLayerStyle, getSelfEmojiPosition, throwSlotStyle } from './emojiLayout';
import { fetchAndInitializeEmojis } from './emojiStore';
import { PlayerChatView } from './panel/PlayerChatView';
import { EmoAnimator } from './play/EmoAnimator';
import { ThrowableAnimator } from './play/ThrowableAnimator';

/** Emoji layer of the table: an emoji button for each player, and the animations of sent emojis. */
export function GameEmoji() {
  // Object keys are strings, so they are turned back into numbers. The result is a new array on
  // each run, which is why it has to be compared by its items.
  const playerIds = useShallowSelector(({ gameTable }) =>
    Object.keys(gameTable.players).map(Number),
  );
  const quadrants = useShallowSelector(({ gameTable }) => gameTable.playerQuadMap);
  // The download after the sign-in may have failed.
  useEffect(() => void fetchAndInitializeEmojis(), []);
  // A player who has no quadrant yet is placed in quadrant 1.
  const quadrantOf = (playerId: number) => (quadrants[playerId] ?? 1) as QuadrantNumber;
  return (
    <View style={styles.layer}>
      <View style={[styles.animations, animationLayerStyle()]}>
        {playerIds.map((playerId) => (
          <View key={`throw ${playerId}`} style={[styles.spot, throwSlotStyle()]}>
            <ThrowableAnimator playerId={playerId} />
          </View>
        ))}
        {playerIds.map((playerId) => (
          <View
            key={`face ${playerId}`}
            style={[styles.spot, getSelfEmojiPosition(quadrantOf(playerId))]}
          >
            <EmoAnimator playerId={playerId} />
          </View>
        ))}
      </View>
      {playerIds.map((playerId) => (
        <PlayerChatView key={playerId} playerId={playerId} />
      ))}
    </View>
  );
}

/**
 * The layer covers the screen, so "box-none" lets touches through to the table except on its
 * children. The animations take no touches at all.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: SCREEN_WIDTH,
    height: SCREEN_HEIGHT,
    zIndex: 16,
    pointerEvents: 'box-none',
  },
  animations: {
    position: 'absolute',
    left: 0,
    marginHorizontal: normalize(2),
    zIndex: 21,
    pointerEvents: 'none',
  },
  spot: { position: 'absolute' },
});
