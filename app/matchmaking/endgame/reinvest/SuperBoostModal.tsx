/*
 * Shows the offer in a sheet over the table, together with the result of the game. The data is
 * read once, when the dialog is mounted, and decides whether it stays open or closes itself at
 * once. The card inside reports a running transfer, and until that ends the player can't dismiss
 * the sheet. The help video closes the dialog, and its callback opens a new one, which reads the
 * offer again.
 */
import { endGameImports, horizontalLine, lobbyImages } from '@app/assets/images';
import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { type TableDialogProps, updateGameTableModal } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { ClosableSheet } from '@app/ui/dialogs/ClosableSheet';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { getVideoDetails, hasVideo } from '@platform/ui/video/videoDetails';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CrownAndRibbon } from '../CrownAndRibbon';
import { ownResultOf } from '../ownResult';
import { TextForCashFreeGames } from '../ResultText';
import { SuperBoost } from './SuperBoost';

const HELP_VIDEO = 'superBoostHelpMeChoose';
const REOPEN_DELAY_MS = 100;

/** Reads the offer when the dialog opens, because the table's data is cleared later. */
function readOffer(infoBattleId: string | undefined) {
  // The store is read directly and not through a selector, so later changes in it do not render
  // the dialog again.
  const state = rootStore.getState();
  const { showReInvestModal, showReInvestConfirmationModal } = state.gameTable.gameResult;
  const selfResult = ownResultOf(state);
  const { winAmount, showReinvest, dcsAmount } = selfResult;
  // The table's own battle ID comes first, and the one handed over with the dialog fills in when
  // that is empty. The offer needs a prize, credits and both flags: a prize of 90 with 0 credits
  // gives false, and so does a result that has not arrived.
  return {
    selfResult,
    showReInvestConfirmationModal,
    battleId: gameTableVariables.BattleId || infoBattleId,
    isVisible: Boolean(winAmount && showReInvestModal && showReinvest && dcsAmount),
  };
}

/** Dialog with the same offer as the `SuperBoost` card on the result screen. */
export default function SuperBoostModal({ onClose, info }: TableDialogProps<'SUPERBOOST'>) {
  // The function form runs only on the first render, so a later change of the info does not alter
  // the offer.
  const [offer] = useState(() => readOffer(info?.battleId));
  // The card gets the setter and uses it to lock the dialog.
  const [areActionsDisabled, disableActions] = useState(false);
  const { selfResult, battleId, isVisible } = offer;
  // Closing changes state outside this component, which must not happen during a render, so it
  // waits for the effect.
  useEffect(() => {
    if (!isVisible) {
      onClose();
    }
  }, [isVisible, onClose]);
  // Covers the time until the effect has closed the dialog. The hooks stand above this return
  // because they must run on every render.
  if (!isVisible) {
    return null;
  }

  // Only the player's ways to close go through this check. The card gets the plain callback, so it
  // can close the dialog whatever the lock says.
  const handleClose = () => {
    if (!areActionsDisabled) {
      onClose();
    }
  };
  const handleHelpMeChoose = () => {
    // During a transfer this does nothing, and the dialog stays open while the video plays.
    handleClose();
    // During a transfer the choice has been made, so don't open the dialog again after the video.
    const onCloseCallback = areActionsDisabled ? undefined : () => offerAgain(battleId);
    // The callback carries the battle ID, because the table may no longer have it when the video
    // ends.
    const data = { videoId: HELP_VIDEO, onCloseCallback };
    dispatchAction(updateDialogState({ type: PlatformModalType.VIDEO_PLAYER, data }));
  };
  return (
    <ClosableSheet onClose={handleClose} isClosable={!areActionsDisabled} sheetStyle={styles.sheet}>
      <Image source={endGameImports.maskGroup} resizeMode="cover" style={styles.backdrop} />
      <View style={styles.content}>
        <CrownAndRibbon resultType={selfResult.resultType} />
        <TextForCashFreeGames selfResult={selfResult} />
        <Image source={horizontalLine} width={normalize(150)} height={normalize(20)} />
        <View style={styles.card}>
          <SuperBoost
            fromSuperBoostModal
            battleId={battleId}
            showReInvestConfirmationModal={offer.showReInvestConfirmationModal}
            winAmount={selfResult.winAmount}
            extraReward={selfResult.dcsAmount}
            onClose={onClose}
            disableActions={disableActions}
          />
        </View>
      </View>
      {getVideoDetails(HELP_VIDEO).enabled && hasVideo(HELP_VIDEO) && (
        <TouchableView
          accessibilityLabel="Help me choose"
          onPress={handleHelpMeChoose}
          style={styles.help}
        >
          <Image source={lobbyImages.playButton} width={normalize(14)} height={normalize(14)} />
          <Text fontSize={10}>Help me choose</Text>
        </TouchableView>
      )}
    </ClosableSheet>
  );
}

/** Opens the dialog again after the help video, unless the player has left the result screen. */
function offerAgain(battleId: string | undefined): void {
  // The conditions are tested after the delay, so a player who leaves the table within those 100
  // ms does not get the dialog.
  setTimeout(() => {
    // The route alone is not enough, since the next game uses the same one. The result must still
    // be visible too.
    if (isRoute(ROUTE_NAMES.GameTable) && rootStore.getState().gameTable.endGameScreenVisible) {
      updateGameTableModal(GAME_TABLE_MODAL.SUPERBOOST, { battleId });
    }
  }, REOPEN_DELAY_MS);
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, width: SCREEN_WIDTH, height: normalize(200) },
  sheet: { padding: 0 },
  content: { alignItems: 'center', paddingBottom: normalize(24) },
  card: { alignSelf: 'stretch' },
  help: {
    position: 'absolute',
    top: normalize(12),
    right: normalize(12),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(5),
  },
});
