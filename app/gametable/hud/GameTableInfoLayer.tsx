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

/** The start countdown, over everything else until the game runs. */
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
  const [seconds, setSeconds] = useState<number | null>(null);
  const hasFtux = useAppSelector(({ gameTable }) => gameTable.gameConfig.ftuxFlag === true);
  const begin = useEffectEvent(onTimerStart);
  const end = useEffectEvent(onTimerEnd);

  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.START_COUNTDOWN, ({ startDelay }) => {
        setSeconds(Math.ceil(startDelay / 1000));
        begin();
      }),
    [],
  );
  useEffect(() => {
    if (seconds === null) {
      return;
    }
    const step = setTimeout(() => {
      if (seconds > 1) {
        setSeconds(seconds - 1);
      } else {
        setSeconds(null);
        end();
      }
    }, 1000);
    return () => clearTimeout(step);
  }, [seconds]);

  if (seconds === null) {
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
