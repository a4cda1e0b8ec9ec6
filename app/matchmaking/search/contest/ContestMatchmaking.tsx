import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { StyleSheet, View } from 'react-native';
import { ContestFooterView } from './ContestFooterView';
import { ContestMap } from './ContestMap';

/** The search for the players of a contest or a league, who come from all over the country. */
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
