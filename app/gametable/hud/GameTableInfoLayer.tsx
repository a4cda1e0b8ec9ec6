/*
 * Waits for `START_COUNTDOWN`, counts the seconds down over a dark backdrop and then marks the
 * game as running in the store. `GameStartsInComponent` owns the timers and reports start and end
 * through its two callbacks, which the layer turns into store updates. The countdown ends when its
 * last timer fires, or when a new state number arrives and the game is already running. After that
 * the layer renders nothing until it is mounted again.
 */
import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { updateTable } from '@app/store/table/updateTable';
import { Text } from '@app/ui/Text';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FtuxTips } from './ftux/FtuxTips';
import { GameFtux } from './ftux/GameFtux';

/** Covers the table before the game starts, with a countdown and with hints for new players. */
export function GameTableInfoLayer() {
  const [isShown, setShown] = useState(true);
  if (!isShown) {
    return null;
  }
  const onTimerStart = () => {
    if (rootStore.getState().gameTable.gameConfig.ftuxFlag) {
      updateTable('PRE_GAME_FTUX', { showPreGameFtux: true });
    }
  };
  const onTimerEnd = () => {
    setShown(false);
    updateTable('PRE_GAME_FTUX', { showPreGameFtux: false });
    const { gameState } = rootStore.getState().gameTable;
    // A game that ended during the countdown stays over.
    if (gameState.gameState !== GAME_STATES_ENUM.FINISHED) {
      // The spread keeps the other fields of the game state, as read just now and not when the
      // countdown began.
      updateTable('GAME_STATE', {
        gameState: { ...gameState, gameState: GAME_STATES_ENUM.RUNNING },
      });
    }
  };
  return (
    <View style={styles.layer}>
      <GameStartsInComponent onTimerStart={onTimerStart} onTimerEnd={onTimerEnd} />
      <GameFtux />
    </View>
  );
}

interface Props {
  onTimerStart: () => void;
  onTimerEnd: () => void;
}

function GameStartsInComponent({ onTimerStart, onTimerEnd }: Props) {
  // An object and not a number, so that a second event with the same delay is a new value and
  // restarts the timers.
  const [count, setCount] = useState<{ from: number } | null>(null);
  const [seconds, setSeconds] = useState(0);
  const hasFtux = useAppSelector(({ gameTable }) => gameTable.gameConfig.ftuxFlag === true);
  // As effect events, `begin` and `end` use the callbacks of the latest render, although the
  // listener is registered once.
  const begin = useEffectEvent(onTimerStart);
  const end = useEffectEvent(() => {
    setCount(null);
    onTimerEnd();
  });

  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.START_COUNTDOWN, ({ startDelay }) => {
        // Rounded up to whole seconds: 2500 ms gives 3, so the countdown then lasts 3000 ms.
        const from = Math.ceil(startDelay / 1000);
        setCount({ from });
        setSeconds(from);
        begin();
      }),
    [],
  );
  // With `from` 3, timers at 1000 and 2000 ms show 2 and 1, and the one at 3000 ms calls `end`.
  useEffect(() => {
    if (!count) {
      return;
    }
    // All timers start now. If one started the next, their delays on a slow phone would add up.
    const steps = Array.from({ length: count.from - 1 }, (_, step) =>
      setTimeout(() => setSeconds(count.from - step - 1), 1000 * (step + 1)),
    );
    // With `from` 0 there are no steps, and the countdown still stays for one second.
    steps.push(setTimeout(end, 1000 * Math.max(count.from, 1)));
    // Also runs when `end` sets `count` to null, so an early end cancels the remaining timers and
    // `onTimerEnd` isn't called a second time.
    return () => steps.forEach(clearTimeout);
  }, [count]);

  // After a reconnection the game may already be running.
  const stateNumber = useAppSelector(({ gameTable }) => gameTable.gameStateNumber);
  // The check of `count` keeps a state that arrives before the countdown from closing the layer.
  const endIfRunning = useEffectEvent(() => {
    const { gameState = 0 } = rootStore.getState().gameTable.gameState;
    if (count && gameState >= GAME_STATES_ENUM.RUNNING) {
      end();
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies(stateNumber): check each new state
  useEffect(() => endIfRunning(), [stateNumber]);

  if (!count) {
    return null;
  }
  return (
    <View style={[styles.backdrop, hasFtux && styles.below]}>
      <FtuxTips />
      <Text fontSize={16} weight={600} textAlign="center">
        Game starts in
      </Text>
      <Text fontSize={36} weight={600} textAlign="center">
        {seconds}
      </Text>
    </View>
  );
}

/**
 * The layer lets touches through to the table, even under the backdrop.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 20, pointerEvents: 'none' },
  backdrop: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: normalize(16),
    paddingBottom: normalize(8),
    backgroundColor: 'rgba(0,0,0,0.9)',
  },
  below: { justifyContent: 'flex-end' },
});
