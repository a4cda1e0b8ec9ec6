/*
 * Puts a player's emoji button and panel on the table and sends what is tapped there.
 * `useCarousel` decides whether the panel is open, and `useInFlight` hides the button and blocks
 * toggling while a throw is on its way to this player. A tap in the panel closes it, then emits
 * the chat event, records it and informs the walkthrough.
 */
import { mixpanelEvent } from '@app/config/analytics';
import { useAppSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { entryAnimation, exitAnimation } from '@app/ui/entryAnimation';
import { COLORS } from '@app/ui/theme';
import { JsUtils } from '@app/utils/JsUtils';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { MixpanelEvents } from '../../events';
import { ContentBubble } from '../../hud/ContentBubble';
import { getPlayerPosition, isOut, usePlayerPosition } from '../../player/seating';
import { ChatController } from '../../protocol/ChatController';
import { EmojiWalkthroughController } from '../EmojiWalkthroughController';
import { getArrowPosition, getEmoCarouselStyle, getPlayerChatStyle } from '../emojiLayout';
import { type EmojiKey, EmojiType } from '../types';
import { EmoCarousel } from './EmoCarousel';
import { EmoChat } from './EmoChat';
import { useCarousel } from './useCarousel';
import { useInFlight } from './useInFlight';

const BUTTON_IN = FadeIn.duration(50);
const BUTTON_OUT = FadeOut.duration(650);

/** Shows the emoji at once, and sends it to the other players. */
function send({ id, type }: EmojiKey, fromPlayerId: number, panelPlayerId: number): void {
  const toPlayerId = type === EmojiType.THROWABLE ? panelPlayerId : null;
  // Keeps just these two fields, whatever else the object passed in may carry.
  const emoji = { id, type };
  ChatController.getInstance().emitEmoChatEvent({ fromPlayerId, emoji, toPlayerId }, true);
  mixpanelEvent(
    MixpanelEvents.EMOJI_TAPPED,
    JsUtils.flattenObject({
      emoji,
      fromPlayerPosition: getPlayerPosition(fromPlayerId),
      toPlayerPosition: toPlayerId === null ? null : getPlayerPosition(toPlayerId),
      game_id: gameTableVariables.BattleId,
    }),
  );
  EmojiWalkthroughController.getInstance().onEmojiTap(panelPlayerId);
}

/**
 * A player's emoji button and the panel that it opens. Hidden once the player is out of the game.
 */
export function PlayerChatView({ playerId }: { playerId: number }) {
  // `Panel` is a separate component so that it unmounts when the player is out. Its hooks then
  // remove their subscriptions, and an open panel is closed through the cleanup in `useCarousel`.
  const isDead = useAppSelector(({ gameTable }) => isOut(playerId, gameTable));
  return isDead ? null : <Panel playerId={playerId} />;
}

function Panel({ playerId }: { playerId: number }) {
  const homePlayer = useAppSelector(({ gameTable }) => gameTable.userInfo.playerId ?? 0);
  const { playerQuadrant } = usePlayerPosition(playerId);
  const isInFlight = useInFlight(playerId, homePlayer);
  const { isOpen, toggle, close } = useCarousel({
    playerId,
    isHome: playerId === homePlayer,
    isBlocked: isInFlight,
  });
  // The panel closes first, so its closing is recorded before the tap.
  const onEmojiPress = (emoji: EmojiKey) => {
    close();
    send(emoji, homePlayer, playerId);
  };
  // Button and panel are siblings, so the panel can stay or fade out independently of the button.
  return (
    <>
      {!isInFlight && (
        <Animated.View
          entering={BUTTON_IN}
          exiting={BUTTON_OUT}
          style={[styles.button, getPlayerChatStyle(playerQuadrant)]}
        >
          <EmoChat playerId={playerId} onPress={toggle} />
        </Animated.View>
      )}
      {isOpen && (
        <Animated.View
          entering={entryAnimation}
          exiting={exitAnimation}
          style={[styles.carousel, getEmoCarouselStyle(playerQuadrant)]}
        >
          <ContentBubble
            {...getArrowPosition(playerQuadrant)}
            backgroundColor={COLORS.purple5}
            content={<EmoCarousel playerId={playerId} onEmojiPress={onEmojiPress} />}
          />
        </Animated.View>
      )}
    </>
  );
}

/**
 * The panel has the higher `zIndex`, so it covers emoji buttons that it overlaps.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', zIndex: 20 },
  carousel: { position: 'absolute', zIndex: 22 },
});
