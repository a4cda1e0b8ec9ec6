/*
 * Asks the player to confirm leaving a game and shows what it costs. The costs are read from the
 * store once and decide which texts appear: the league or the opponent message, the penalty with
 * the resulting score, and the notice about a cancelled game. The leave button hands over to
 * `HandleForefeit`, while the continue button and a press on the backdrop just close the dialog.
 */
import { END_GAME_POPUP } from '@app/assets/images';
import { DEFAULT } from '@app/config/texts';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import type { TableDialogProps } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { Button } from '@app/ui/Button';
import { CustomReplaceText } from '@app/ui/CustomReplaceText';
import { GTPopupModal } from '@app/ui/dialogs/GTPopupModal';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HandleForefeit } from './HandleForefeit';
import { useCloseAtEnd } from './useCloseAtEnd';

/**
 * Returns what leaving costs. Called only when the dialog opens, so that its text doesn't change.
 */
function readCost() {
  // A missing penalty or score counts as 0, and so does the score if no player entry is found.
  // Without an own `playerId`, entry 0 is looked up. `losesGame` needs the flag to be exactly
  // true, so an absent flag means no.
  const { gameSearch, gameTable } = rootStore.getState();
  return {
    isLeague: gameSearch.gameState.battleType === BATTLE_TYPE.LEADERBOARD,
    penalty: gameTable.gameConfig.pointsDeductedOnForfeit ?? 0,
    losesGame: gameTable.gameConfig.isForFeitPeanalizeFlag === true,
    score: gameTable.players[gameTable.userInfo.playerId ?? 0]?.score ?? 0,
  };
}

export default function Forfeit({ onClose }: TableDialogProps<'FORFEIT'>) {
  // React gets the function itself and calls it for the initial state. Writing `readCost()` here
  // would read the store again at every render, only to drop the result.
  const [{ isLeague, penalty, losesGame, score }] = useState(readCost);
  useCloseAtEnd(onClose);
  // With a score of 45 and a penalty of 10, the texts end in [-10] and [35]. The result isn't held
  // at 0: a score of 5 gives [-5].
  const penaltyText = `Game leave penalty : [-${penalty}]`;
  const scoreText = `Your final score : [${score - penalty}]`;
  // A penalty of 0 hides the final score too, as leaving then doesn't change it. The notice about
  // the cancelled game has a condition of its own and can appear without a penalty in points.
  return (
    <GTPopupModal onBackdropPress={onClose}>
      <View style={styles.content}>
        <Image source={END_GAME_POPUP.logout} width={normalize(70)} height={normalize(70)} />
        <Text fontSize={20} weight="semibold" textAlign="center">
          {DEFAULT.wantToLeave}
        </Text>
        <Text fontSize={12} color={COLORS.White5} textAlign="center">
          {isLeague
            ? 'Your current score will be kept in the leaderboard'
            : DEFAULT.opponentWillBeWinner}
        </Text>
        {penalty !== 0 && (
          <>
            <CustomReplaceText parentStyle={styles.penalty} replaceWithStyle={styles.penaltyPoints}>
              {penaltyText}
            </CustomReplaceText>
            <CustomReplaceText parentStyle={styles.final} replaceWithStyle={styles.finalPoints}>
              {scoreText}
            </CustomReplaceText>
          </>
        )}
        {isLeague && losesGame && (
          <CustomReplaceText
            containerStyle={styles.centred}
            parentStyle={styles.final}
            replaceWithStyle={styles.penaltyPoints}
          >
            {DEFAULT.gameCancelledAsPenalty}
          </CustomReplaceText>
        )}
        <Button
          type="WHITE"
          text={DEFAULT.leaveTheGame}
          textColor={COLORS.Black}
          fontSize={16}
          height={normalize(48)}
          onPress={HandleForefeit}
          style={styles.button}
        />
        <Button
          text={DEFAULT.continuePlaying}
          fontSize={16}
          height={normalize(48)}
          onPress={onClose}
          style={styles.button}
        />
      </View>
    </GTPopupModal>
  );
}

/**
 * `content` centres its children at their own width, so the buttons need `stretch` to fill the
 * row.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: normalize(12), padding: normalize(24) },
  centred: { textAlign: 'center' },
  penalty: { fontSize: normalize(12), color: COLORS.White5 },
  penaltyPoints: { fontSize: normalize(14), fontWeight: '700', color: COLORS.Red3 },
  final: { fontSize: normalize(14), color: COLORS.White },
  finalPoints: { fontSize: normalize(16), fontWeight: '700' },
  button: { alignSelf: 'stretch' },
});
