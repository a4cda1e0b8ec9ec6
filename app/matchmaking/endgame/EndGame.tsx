import { BATTLE_RESULT_TYPE, CLOSE_TYPE } from '@app/gametable/protocol/vocabulary';
import type { MatchmakingParams } from '@app/gametable/screen/matchmakingParams';
import { BATTLE_TYPE } from '@app/lobby/protocol/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { Button } from '@app/ui/Button';
import { ModalView } from '@app/ui/ModalView';
import { Text } from '@app/ui/Text';
import { DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import { CloseConnectionAndNavigateToLobby } from './leaveTable';

const RESULTS: Readonly<Record<number, string | undefined>> = {
  [BATTLE_RESULT_TYPE.WIN]: 'You won',
  [BATTLE_RESULT_TYPE.TIE]: "It's a tie",
  [BATTLE_RESULT_TYPE.CANCELLED]: 'The match has been cancelled',
};

/** Says how the game went and leads back to the lobby. */
export function EndGame({ matchmakingParams }: { matchmakingParams: MatchmakingParams }) {
  const resultType = useAppSelector(
    ({ gameTable: { gameResult, userInfo } }) =>
      gameResult.endGameInfo?.[userInfo.playerId ?? 0]?.resultType,
  );
  if (!resultType) {
    return null;
  }
  const isLeague = matchmakingParams.battleType === BATTLE_TYPE.LEADERBOARD;
  return (
    <ModalView rootStyle={styles.layer} containerStyle={styles.sheet}>
      <Text fontSize={20} weight="semibold" textAlign="center">
        {RESULTS[resultType] ?? 'You lost'}
      </Text>
      <Button
        text="Back to the lobby"
        fontSize={16}
        height={normalize(48)}
        onPress={() => CloseConnectionAndNavigateToLobby(CLOSE_TYPE.NO_RECONN, isLeague)}
      />
    </ModalView>
  );
}

const styles = StyleSheet.create({
  layer: { zIndex: 150 },
  sheet: {
    gap: normalize(24),
    padding: normalize(24),
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg,
  },
});
