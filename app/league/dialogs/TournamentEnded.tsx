/*
 * A popup that tells the player the league is over and offers one way on, to the lobby. Its texts
 * come from the leaderboard config, and the opener decides through `info.showTip` whether the tip
 * appears. Pressing the button records the event, closes the dialog and then resets the app to the
 * home screen, in that order.
 */
import { lobbyImages } from '@app/assets/images';
import { trackInBothServices } from '@app/config/analytics';
import { cleanAndResetToHome } from '@app/server/closeSearchScreen';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { BouncyButton } from '@app/ui/BouncyButton';
import { LeaderboardPopup } from '@app/ui/dialogs/LeaderboardPopup';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/** Shown if the league ends while the player is still searching for an opponent. */
export default function TournamentEnded({ info, onClose }: LobbyDialogProps<'LEADERBOARD_ENDED'>) {
  // A config without `leaderboardEndedModal` gives empty texts. The tip row depends on `showTip`
  // alone, so it then shows just its icon.
  const { title = '', tip = '' } = ConfigUtils.getLeaderboardConfig().leaderboardEndedModal ?? {};
  const goToLobby = () => {
    const source = 'GO_TO_LOBBY';
    trackInBothServices('LB_ENDED_CLOSED', { source });
    onClose();
    // A timeout without a delay runs after the current call stack has finished. `onClose` has
    // therefore returned before the reset to home begins, and the two don't run inside the same
    // press handler.
    setTimeout(cleanAndResetToHome);
  };
  return (
    <LeaderboardPopup
      title={title}
      imageSource={lobbyImages.exclamationTriangle}
      // `LobbyDialogHost` handles the back button: it closes this dialog and the search below it.
      blockHardwareBack={false}
    >
      {info.showTip && (
        <Row gap={normalize(8)} contentGravity="center" style={styles.tip}>
          <Image
            source={lobbyImages.popupTip}
            tintColor={COLORS.Green4}
            width={normalize(20)}
            height={normalize(20)}
          />
          <Text weight={700} color={COLORS.Green4}>
            {tip}
          </Text>
        </Row>
      )}
      <BouncyButton onPress={goToLobby} style={styles.button}>
        <Text weight={600} fontSize={20}>
          Go to lobby
        </Text>
      </BouncyButton>
    </LeaderboardPopup>
  );
}

const styles = StyleSheet.create({
  tip: {
    marginTop: normalize(16),
    padding: normalize(10),
    borderRadius: normalize(10),
    backgroundColor: '#D9F0DF',
  },
  button: { marginTop: normalize(40) },
});
