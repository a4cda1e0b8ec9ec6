import { lobbyImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { useNetworkTracking } from '@app/connection/useNetworkTracking';
import { resetToHome } from '@app/navigation/actions';
import { cleanAndResetToHome } from '@app/server/closeSearchScreen';
import { minimiseSearch } from '@app/server/matchStatus';
import { playerSearch } from '@app/server/playerSearch';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore, useShallowSelector } from '@app/store/rootStore';
import { Close } from '@app/ui/Close';
import { AbsoluteView } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { TouchableView } from '@app/ui/TouchableView';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { DialogBackground } from '@device/dialogs/DialogBackground';
import { useBack } from '@device/screen/useBack';
import { useStateHolder } from '@device/tools/stateHolder';
import type { ScreenProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { MixpanelEvents } from '../events';
import { AfterJoinApiNetworkModal } from './AfterJoinApiNetworkModal';
import { BattleMatchmaking } from './BattleMatchmaking';
import { BeforeJoinApiNetworkModal } from './BeforeJoinApiNetworkModal';
import { ContestMatchmaking } from './contest/ContestMatchmaking';
import { HeaderView } from './HeaderView';
import { readSearch, type SearchParams } from './readSearch';
import { cancelAndShowLobby } from './searchEnd';
import { useSearch } from './useSearch';

/** Search screen: checks the connection, joins the battle or league game, waits for opponents. */
export default function MatchMaking({ route }: ScreenProps<'GameSearch'>) {
  const params: SearchParams = route.params ?? {};
  const { intent, connectionCheck, drop } = useSearch(params);
  const connection = useStateHolder(connectionCheck.state);
  const isLeaving = intent?.isLeaving ?? false;
  const isConnectionBad = connection.isVisible && intent?.stage === 'due';
  const battleId = params.battleId ?? '';
  const { battleTemplate, tile, isContest, isLeague, isInstant } = useShallowSelector((state) =>
    readSearch(params, state),
  );
  const isPlainBattle = !isContest && !isLeague;
  // League games are already paid for. Until a battle is joined, only the lobby's list has its fee.
  const isFree = isLeague || (battleTemplate?.entryFee ?? tile?.entryValue) === 0;
  // Contests and leagues can't be cancelled: their search continues, so there is no refund.
  const losesSeat =
    isPlainBattle &&
    Boolean(battleTemplate?.allUsersRequiredToStart ?? tile?.allUsersRequiredToStart);

  useNetworkTracking();
  // The back button works only after the search has ended. Until then, it does nothing.
  useBack(() => {
    if (!playerSearch.get().intent) {
      cleanAndResetToHome();
    }
  });
  useEffect(
    () => () => {
      // A refused join, for example, closes the screen while the cancel dialog is still open.
      if (rootStore.getState().modal.name === MODAL_TYPE.CANCEL_SEARCH) {
        updateDialogAction(MODAL_TYPE.NONE, {});
      }
    },
    [],
  );

  return (
    <DialogBackground
      style={styles.screen}
      dialogs={
        <>
          <BeforeJoinApiNetworkModal
            {...connection}
            isVisible={isConnectionBad}
            isFree={isFree}
            onRetry={connectionCheck.retry}
            onTimerEnd={connectionCheck.onTimerEnd}
            closeBeforeApiJoinModal={() => {
              drop();
              setTimeout(cleanAndResetToHome);
            }}
          />
          <AfterJoinApiNetworkModal
            isJoining={intent !== undefined && !isConnectionBad}
            losesSeat={losesSeat}
            showTip={losesSeat && !isFree}
            onSeatLost={() => drop(true)}
            onDropSearch={() => drop(losesSeat)}
          />
        </>
      }
    >
      <HeaderView battleId={battleId} isLeaderboardTournament={isLeague} />
      {isPlainBattle ? (
        <BattleMatchmaking battleId={battleId} isFreeGame={isFree} isLeaving={isLeaving} />
      ) : (
        <ContestMatchmaking />
      )}
      {isPlainBattle && (
        <Close
          absolutePosition={styles.close}
          accessibilityLabel="Cancel search"
          disabled={isLeaving}
          cancellationDelay={battleTemplate?.cancellationDelay}
          cancelText="Cancel in.."
          onPress={() =>
            updateDialogAction(MODAL_TYPE.CANCEL_SEARCH, {
              handleMatchmakingClose: (from) => cancelAndShowLobby(params, from),
            })
          }
        />
      )}
      {isContest &&
        isInstant &&
        ConfigUtils.getRaraAppConfig().minimizeInstantContestMatchmaking && (
          <AbsoluteView top={normalize(16)} left={normalize(16)}>
            <TouchableView
              accessibilityLabel="Back to the lobby"
              onPress={() => minimise(battleId)}
            >
              <Image source={lobbyImages.backButton} width={normalize(24)} height={normalize(24)} />
            </TouchableView>
          </AbsoluteView>
        )}
    </DialogBackground>
  );
}

/** Opens the lobby without ending the search. If a match is found, its table opens from there. */
function minimise(battleId: string | number): void {
  mixpanelEvent(MixpanelEvents.CONTEST_MINIMIZED);
  minimiseSearch(battleId);
  resetToHome();
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: DEFAULT_LOBBY_THEME.lobby.match_making.background },
  close: { top: normalize(12) },
});
