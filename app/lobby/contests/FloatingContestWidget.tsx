import { kindOf } from '@app/battles/cards/battleState';
import { mixpanelEvent } from '@app/config/analytics';
import { useRestrictedRoutesHook } from '@app/navigation/restrictedRoutes';
import { MessageType } from '@app/protocol/lobby/vocabulary';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { execVibration } from '@app/store/vibration';
import { normalize, SCREEN_HEIGHT, SCREEN_WIDTH } from '@platform/core/screen';
import { sendAction } from '@platform/core/store';
import { MovableView } from '@platform/promotions/MovableView';
import { PopupWrap, usePopupController } from '@platform/ui/popups';
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { MixpanelEvents } from '../events';
import { ContestTile } from './ContestTile';

const WIDTH = normalize(162);
const HEIGHT = normalize(236);
const MARGIN = normalize(8);
const TAB_BAR = normalize(60);
const FADE = 500;
const VIBRATION = 200;

const dropTile = () => sendAction(LOBBY_ACTIONS.SET_TEMPLATE_ID_FOR_WIDGET, '');

/** The contest that the server points at floats above the lobby for as long as it can be joined. */
export default function FloatingContestWidget() {
  const battleId = useAppSelector(({ cashGame }) => cashGame.activeTemplateIdForWidget);
  const { tile, isInstant, isSomebodyWaiting } = useShallowSelector((state) => ({
    tile: state.cashGame.battles[battleId],
    isInstant: kindOf(state, Number(battleId)).isInstant,
    isSomebodyWaiting: Boolean(state.cashGame.battlesStatus[battleId]?.value),
  }));
  const { isInRestrictedRoute } = useRestrictedRoutesHook('NOTIFS');
  const [isOpen, setOpen] = useState(false);
  const canBeJoined = Boolean(tile) && (isInstant ? isSomebodyWaiting : isOpen);
  const isVisible = canBeJoined && !isInRestrictedRoute;

  useEffect(() => {
    if (!canBeJoined) {
      dropTile();
      // The next one's timer says so itself.
      setOpen(false);
    }
  }, [canBeJoined]);

  const close = () => {
    mixpanelEvent(MixpanelEvents.CONTEST_WIDGET_CLOSED);
    dropTile();
  };
  return (
    // A league's tile goes first: both have the same place.
    <PopupWrap visible={isVisible} priority={-2}>
      <MovableView
        x={SCREEN_WIDTH - WIDTH - MARGIN}
        y={SCREEN_HEIGHT - HEIGHT - TAB_BAR - MARGIN}
        maxX={SCREEN_WIDTH - WIDTH}
        maxY={SCREEN_HEIGHT - HEIGHT}
        style={styles.place}
      >
        {tile && (
          <SlidingTile
            tile={tile}
            isInstant={isInstant}
            isVisible={isVisible}
            onClose={close}
            onStartSearch={dropTile}
            onTimerStart={() => setOpen(true)}
            onTimerEnd={() => setOpen(false)}
          />
        )}
      </MovableView>
    </PopupWrap>
  );
}

function SlidingTile(props: ComponentProps<typeof ContestTile>) {
  const { tile, isInstant } = props;
  const hasAppeared = useAppearance(props.isVisible);
  const entrance = useEntrance(hasAppeared);

  // biome-ignore lint/correctness/useExhaustiveDependencies: told of each appearance
  useEffect(() => {
    if (hasAppeared) {
      gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.CONTEST_FLOATING_TILE_SEEN);
      mixpanelEvent(MixpanelEvents.CONTEST_WIDGET_SHOWN, {
        isInstant,
        battleId: String(tile.battleID),
      });
      execVibration(VIBRATION);
    }
  }, [hasAppeared]);

  return (
    <Animated.View style={[StyleSheet.absoluteFill, entrance]}>
      <ContestTile {...props} isVisible={hasAppeared} />
    </Animated.View>
  );
}

/** Whether the player has seen it since it became visible; a league's tile may stand in its place. */
function useAppearance(isVisible: boolean): boolean {
  const { isAllowed } = usePopupController();
  const [isSettled, setSettled] = useState(false);
  const [hasAppeared, setAppeared] = useState(false);
  // By then a league's tile that comes in the same moment is known too.
  useEffect(() => setSettled(isVisible), [isVisible]);
  const appears = isVisible && (hasAppeared || (isSettled && isAllowed));
  if (appears !== hasAppeared) {
    setAppeared(appears);
  }
  return appears;
}

/** Slides in from the right, each time anew. */
function useEntrance(isVisible: boolean) {
  const opacity = useRef(new Animated.Value(0)).current;
  const translateX = useRef(new Animated.Value(WIDTH)).current;
  useEffect(() => {
    if (!isVisible) {
      opacity.setValue(0);
      translateX.setValue(WIDTH);
      return undefined;
    }
    const useNativeDriver = true;
    const arrival = Animated.parallel([
      Animated.timing(opacity, { toValue: 1, duration: FADE, useNativeDriver }),
      Animated.spring(translateX, { toValue: 0, speed: 0.25, bounciness: 1.5, useNativeDriver }),
    ]);
    arrival.start();
    return () => arrival.stop();
  }, [isVisible, opacity, translateX]);
  return { opacity, transform: [{ translateX }] };
}

const styles = StyleSheet.create({ place: { width: WIDTH, height: HEIGHT } });
