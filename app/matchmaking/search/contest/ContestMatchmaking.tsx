import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { StyleSheet, View } from 'react-native';
import { ContestFooterView } from './ContestFooterView';
import { ContestMap } from './ContestMap';

/** Content of the search screen for contests and leagues: a map of India with the players. */
export function ContestMatchmaking() {
  const playerCount = useAppSelector(({ gameSearch: { gameState } }) =>
    gameState.battleType === BATTLE_TYPE.CONTEST
      ? gameState.contestDetails?.playerCount
      : gameState.players?.length,
  );
  return (
    <View style={styles.body}>
      <ContestMap playerCount={playerCount || 1} />
      <ContestFooterView />
    </View>
  );
}

const styles = StyleSheet.create({ body: { flex: 1, width: '100%' } });
