/*
 * Shows a message and one button over the table if the fair play status is one of the two
 * violations, and renders nothing for any other status. The button leads away from the table in a
 * way that depends on the severity: a hard violation logs the player out, a soft one closes the
 * connection and goes to the lobby.
 */
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { CloseConnectionAndNavigateToLobby } from '@app/gametable/leaveTable';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { BouncyButton } from '@app/ui/BouncyButton';
import { BouncyButtonType } from '@app/ui/buttonColors';
import { Text } from '@app/ui/Text';
import { logoutUser } from '@platform/core/actions/auth';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { StyleSheet, View } from 'react-native';
import { FAIR_PLAY_STATUS } from '../vocabulary';
import { type FairPlayStatus, getFairplayMainText } from './endGameConfig';

interface Props {
  fairplayStatus: FairPlayStatus;
  /** The player is out of a league game whose result is still to come. */
  awaitingResult: boolean;
  showGratification: boolean;
}

/** Covers the table between the last move and the next screen. */
export function EndGameHighlight({ fairplayStatus }: Props) {
  const isViolated =
    fairplayStatus === FAIR_PLAY_STATUS.VIOLATED_SOFT ||
    fairplayStatus === FAIR_PLAY_STATUS.VIOLATED_HARD;
  if (!isViolated) {
    return null;
  }
  return (
    <View style={styles.veil}>
      <Text fontSize={20} weight="semibold" textAlign="center">
        {getFairplayMainText(fairplayStatus)}
      </Text>
      <BouncyButton
        accessibilityLabel="Okay, got it"
        buttonType={BouncyButtonType.BLACK_WHITE}
        onPress={() => handleCtaClick(fairplayStatus)}
      >
        <Text fontSize={16} weight="semibold">
          Okay, got it
        </Text>
      </BouncyButton>
    </View>
  );
}

/**
 * Reached only from the button, which exists only for the two violations. Whatever is not hard is
 * therefore soft.
 */
function handleCtaClick(fairplayStatus: FairPlayStatus): void {
  if (fairplayStatus === FAIR_PLAY_STATUS.VIOLATED_HARD) {
    dispatchAction(logoutUser());
    return;
  }
  // Read when the button is pressed, not when the message appears. The second argument below is
  // true for league games only.
  const { battleType } = rootStore.getState().gameSearch.gameState;
  CloseConnectionAndNavigateToLobby(CLOSE_TYPE.NO_RECONN, battleType === BATTLE_TYPE.LEADERBOARD);
}

/**
 * The veil fills its parent, not necessarily the screen, and its zIndex puts it above siblings
 * with a lower one.
 */
const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 150,
    justifyContent: 'center',
    gap: normalize(32),
    padding: normalize(24),
    backgroundColor: 'rgba(23, 12, 41, 0.93)',
  },
});
