import { lobbyImages } from '@app/assets/images';
import { trackInBothServices } from '@app/config/analytics';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { TableDialogProps } from '@app/store/dialogs';
import { LeaderboardPopup } from '@app/ui/dialogs/LeaderboardPopup';
import { PALETTE } from '@device/views/palette';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendForfeitAction } from '../../protocol/actions';
import { CurrentScore } from './CurrentScore';
import { ForfeitActionButton } from './ForfeitActionButton';
import { searchAgain } from './searchAgain';

const KEEP_SCORE = 1;

/** Analytics events by action id. */
const ANALYTICS_EVENTS = {
  [KEEP_SCORE]: 'LEADERBOARD_KEEP_THIS_SCORE_CLICKED',
  2: 'LEADERBOARD_SEARCH_AGAIN_CLICKED',
} as const;

/**
 * Asks the remaining player what to do after the opponent has left a league game: keep the score,
 * or cancel the game and search again.
 *
 * - The server sends the actions and a time limit (`info`). After the limit it chooses by itself.
 * - The dialog stays open until the server confirms the choice with a `CASA` event. `casaActive`
 *   means that the player goes straight into a new search.
 * - After a reconnection the server sends `info` again if it has received no choice. The dialog
 *   then sends the player's choice once more.
 */
export default function LeaderboardOpponentForfeit({
  info,
  onClose,
}: TableDialogProps<'LEADERBOARD_OPPONENT_FORFEIT'>) {
  const { timer = 0, forfeitActions = [], isInWinningZone = false } = info ?? {};
  const [choice, setChoice] = useState<{ actionId: number; isOwn: boolean } | null>(null);
  const { title = '', desc = '' } = ConfigUtils.getLeaderboardConfig().opponentForfeitModal ?? {};

  const close = useEffectEvent(onClose);
  useEffect(() => {
    trackInBothServices('LEADERBOARD_OPPONENT_FORFEIT');
    return uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.CASA, ({ tournamentId, casaActive }) => {
      if (casaActive) {
        searchAgain(tournamentId, () => close());
      } else {
        close();
      }
    });
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies(info): new `info` asks again
  useEffect(() => {
    if (choice?.isOwn) {
      sendForfeitAction(choice.actionId);
    }
  }, [choice, info]);

  /** `fromTimer`: the time is over. The server chooses by itself, so nothing is sent. */
  const choose = (actionId: number, fromTimer: boolean) => {
    setChoice({ actionId, isOwn: !fromTimer });
    const event = ANALYTICS_EVENTS[actionId as keyof typeof ANALYTICS_EVENTS];
    if (event) {
      trackInBothServices(event, { onProgress: fromTimer });
    }
  };

  return (
    <LeaderboardPopup
      imageSource={lobbyImages.exclamationTriangle}
      imageTint={PALETTE.alarm}
      title={title}
      titleStyle={{ color: PALETTE.alarm }}
      description={desc}
    >
      <View style={styles.score}>
        <CurrentScore />
      </View>
      {forfeitActions.map((action) => (
        <ForfeitActionButton
          key={action.actionId}
          userForfeitAction={action}
          timer={timer}
          onPress={() => choose(action.actionId, false)}
          onProgressEnd={() => choose(action.actionId, true)}
          disableButton={choice !== null && choice.actionId !== action.actionId}
          endProgressAnimation={choice !== null}
          isLoading={choice?.actionId === action.actionId}
          showInWinningZoneTag={isInWinningZone && action.actionId === KEEP_SCORE}
        />
      ))}
    </LeaderboardPopup>
  );
}

const styles = StyleSheet.create({
  score: { alignItems: 'center', marginTop: normalize(20), marginBottom: normalize(4) },
});
