/*
 * Lays out the row at the top of the table, with the buttons for leaving and for settings, the
 * connection icon and the game information. Both button handlers are plain functions outside the
 * component; they log the press and open a dialog. The close handler reads the store only when it
 * is pressed, so the row has no subscription to the game state.
 */
import { gameTableTopRowImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MixpanelEvents } from '../events';
import { openLeaveDialog } from '../leaveTable';
import { LOGS_TYPE } from '../vocabulary';
import { IconContainer } from './IconContainer';
import { PingTime } from './PingTime';
import { TopRowInfo } from './TopRowInfo';

function openSettings(): void {
  Logger.write(LOGS_TYPE.GT_SETTINGS, 'PRESSED', GAME_TABLE_MODAL.SETTINGS);
  updateGameTableModal(GAME_TABLE_MODAL.SETTINGS);
}

/**
 * Asks before the player leaves. A league has its own dialog if leaving costs one of the paid
 * games.
 */
function onClosePressed(): void {
  const { gameSearch, gameTable } = rootStore.getState();
  const isLeaderboard = gameSearch.gameState.battleType === BATTLE_TYPE.LEADERBOARD;
  // Both conditions must hold. The strict comparison with `true` means that a missing flag counts
  // as no penalty, and the ordinary FORFEIT dialog opens.
  const showLeaderboardForfeit =
    isLeaderboard && gameTable.gameConfig.isForFeitPeanalizeFlag === true;
  // Sent before the dialog opens, so it counts presses of the button and not games that were left.
  mixpanelEvent(MixpanelEvents.GAME_BOARD_CROSS_CLICKED, {
    matchId: gameTableVariables.BattleId,
    isLeaderboard,
    showLeaderboardForfeit,
  });
  const { LEADERBOARD_FORFEIT, FORFEIT } = GAME_TABLE_MODAL;
  const dialog = showLeaderboardForfeit ? LEADERBOARD_FORFEIT : FORFEIT;
  Logger.write(LOGS_TYPE.GT_SETTINGS, 'PRESSED', dialog);
  openLeaveDialog(dialog);
}

/**
 * `TopRowInfo` is positioned absolutely and takes no part in the row's layout. Therefore
 * `space-between` puts the close button at the left edge and the group at the right. The close
 * handler ignores its argument, so its `type` can be empty.
 */
export function GameTableTopRow() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.row, { marginTop: top + normalize(12) }]}>
      <IconContainer
        imageSource={gameTableTopRowImages.close}
        label="Leave the game"
        type=""
        onPress={onClosePressed}
      />
      <View style={styles.group}>
        <PingTime />
        <IconContainer
          imageSource={gameTableTopRowImages.setting}
          label="Settings"
          type={GAME_TABLE_MODAL.SETTINGS}
          onPress={openSettings}
        />
      </View>
      <TopRowInfo />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: normalize(18),
    // The list of prizes opens above the player cards.
    zIndex: 15,
  },
  group: { flexDirection: 'row' },
});
