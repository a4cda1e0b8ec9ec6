/*
 * Turns toast events from the UI event bus into a short banner over the board. `useTableToast`
 * keeps the name of the requested toast in local state; a caller passes that name to
 * `GameTableToast`, which picks the matching component. Both variants draw through `BaseToast`, so
 * position, animation and text style are set in one place. No timer runs here: a toast stays until
 * another event replaces it or, for final turns, until the store's list is empty.
 */
import { TOAST_ICON } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { useAppSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { entryAnimation, exitAnimation } from '@app/ui/entryAnimation';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { MixpanelEvents } from '../events';
import { TOAST } from '../vocabulary';
import { finalTurnMoversText } from './finalTurnMovers';

interface ToastProps {
  imageSource: ImageSourcePropType;
  imageWidth: number;
  imageHeight: number;
  toastText: string;
}

/**
 * Returns the toast that was requested last. An event with a `targetToast` replaces only that
 * toast. The toast about final turns also ends with the last of these turns.
 */
export function useTableToast(): string {
  const [shown, setShown] = useState<string>(TOAST.NONE);
  // The effect returns the result of `on`, which React calls as the clean-up on unmount. The
  // subscription is made once, so the handler uses the updater form to compare with the current
  // toast and not with the one of the first render. Example: while NO_MOVE_POSSIBLE is shown, an
  // event with type NONE and target FINAL_TURN changes nothing.
  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.TOAST, ({ type, targetToast }) =>
        setShown((current) => (targetToast && targetToast !== current ? current : type)),
      ),
    [],
  );
  // Reduced to a boolean, so that a change from one non-empty list to another does not render the
  // caller again.
  const hasFinalTurns = useAppSelector(
    ({ gameTable }) => !!gameTable.gameState.servVars?.playersListFinalTurn,
  );
  // The toast is masked during rendering, and the state keeps its value. No event is needed to
  // hide it when the list runs empty.
  return shown === TOAST.FINAL_TURN && !hasFinalTurns ? TOAST.NONE : shown;
}

/** Short message over the board. */
export function GameTableToast({ type }: { type: string }) {
  // Types without a component of their own, such as NONE, end in `null` below.
  if (type === TOAST.FINAL_TURN) {
    return <FinalTurn />;
  }
  return type === TOAST.NO_MOVE_POSSIBLE ? <NoMovePossible /> : null;
}

function NoMovePossible() {
  return (
    <BaseToast
      imageSource={TOAST_ICON.pawn}
      imageWidth={11.6}
      imageHeight={16}
      toastText="No moves are available"
    />
  );
}

function FinalTurn() {
  // The text is computed in the selector, so it follows the store while the toast is visible.
  const movers = useAppSelector(({ gameTable }) => finalTurnMoversText(gameTable));
  // The empty dependency list ties the log entry and the analytics event to mounting: a change of
  // the movers' text does not repeat them, but a toast that was hidden and appears again does.
  useEffect(() => {
    Logger.write('FINAL TURN');
    mixpanelEvent(MixpanelEvents.GAME_TABLE_FINAL_TURN);
  }, []);
  return (
    <BaseToast
      imageSource={TOAST_ICON.finalTurn}
      imageWidth={14.5}
      imageHeight={16}
      toastText={`Final Turn for ${movers}`}
    />
  );
}

/**
 * Callers give picture sizes in unscaled units, and `normalize` is applied only here. The board's
 * position is read during rendering without a subscription, so a later change shows up with the
 * next render.
 */
function BaseToast({ imageSource, imageWidth, imageHeight, toastText }: ToastProps) {
  const { GameBoardTop, GameBoardMargin } = gameTableVariables;
  return (
    <Animated.View
      entering={entryAnimation}
      exiting={exitAnimation}
      style={[styles.place, { top: GameBoardTop + GameBoardMargin + normalize(280) }]}
    >
      <View style={styles.toast}>
        <Image source={imageSource} width={normalize(imageWidth)} height={normalize(imageHeight)} />
        <Text
          role="alert"
          fontType="secondary"
          fontSize={14}
          weight="medium"
          lineHeight={normalize(18)}
          color={COLORS.purple5}
          textAlign="center"
        >
          {toastText}
        </Text>
      </View>
    </Animated.View>
  );
}

/**
 * `place` spans the width of the board area and centres its child, which lets the bubble be as
 * wide as its text. With `pointerEvents: 'none'`, touches reach the board below.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: normalize(20),
    right: normalize(20),
    alignItems: 'center',
    zIndex: 100,
    elevation: 40,
    pointerEvents: 'none',
  },
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(5),
    paddingHorizontal: normalize(20),
    paddingVertical: normalize(12),
    borderRadius: normalize(10),
    backgroundColor: COLORS.Night10,
    boxShadow: '0 6px 16px rgba(0, 0, 0, 0.45)',
  },
});
