/*
 * Offers another search or the way back to the lobby after a league game found no opponent. Both
 * buttons pass through `ifStillOpen`, which checks the dialog's own `info` at the moment of the
 * press. The retry itself comes from whoever opened the dialog, and `endWithoutMatch` supplies one
 * that clears the last search's state before it starts the next.
 */
import { lobbyImages } from '@app/assets/images';
import { trackInBothServices } from '@app/config/analytics';
import { cleanAndResetToHome } from '@app/server/closeSearchScreen';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { BouncyButton } from '@app/ui/BouncyButton';
import { BouncyButtonType } from '@app/ui/buttonColors';
import { LeaderboardPopup } from '@app/ui/dialogs/LeaderboardPopup';
import { isStillOpen } from '@app/ui/dialogs/question';
import { EmptyView } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { useEffect } from 'react';

/** Shown if no opponent was found for a league game, but the league is still running. */
export default function LeaderboardSearchTimeout({
  info,
  onClose,
}: LobbyDialogProps<'LEADERBOARD_SEARCH_TIMEOUT'>) {
  // Wraps a handler so that a press is ignored once this dialog is no longer the open one.
  // Otherwise a late second tap could start a search or reset the screen again.
  const ifStillOpen = (act: () => unknown) => () => isStillOpen(info) && act();
  useEffect(() => {
    trackInBothServices('LEADERBOARD_SEARCH_TIMEOUT');
  }, []);
  // The reset waits for a timer, so it runs after the handler and its `onClose` have finished.
  const goToLobby = () => {
    const source = 'GO_TO_LOBBY';
    trackInBothServices('LEADERBOARD_SEARCH_TIMEOUT_CLOSED', { source });
    onClose();
    setTimeout(cleanAndResetToHome);
  };
  const label = { fontSize: 20, weight: 'semibold' } as const;
  // The title falls back to an empty string if the configuration has none. "Search Again" does not
  // call `onClose` here; what happens to the dialog is up to `onRetry`.
  return (
    <LeaderboardPopup
      title={ConfigUtils.getLeaderboardConfig().searchTimeoutModal?.title ?? ''}
      imageSource={lobbyImages.exclamationTriangle}
      // `LobbyDialogHost` handles the back button: it closes this dialog and the search below it.
      blockHardwareBack={false}
    >
      <EmptyView isVertical space={30} />
      <BouncyButton buttonType={BouncyButtonType.WHITE_BLACK} onPress={ifStillOpen(goToLobby)}>
        <Text {...label} color={COLORS.Black}>
          Go to Lobby
        </Text>
      </BouncyButton>
      <EmptyView isVertical space={10} />
      <BouncyButton onPress={ifStillOpen(info.onRetry)}>
        <Text {...label}>Search Again</Text>
      </BouncyButton>
    </LeaderboardPopup>
  );
}
