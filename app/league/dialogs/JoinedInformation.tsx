/*
 * A bottom sheet that appears after joining a league, with the league's image, the number of games
 * per entry, an optional tip and a timer. The league comes from the store by its id, and the title
 * and tip come from the leaderboard config. The league's status decides the main button: a live
 * league offers the join button, any other one just a button that closes the sheet.
 */
import { lobbyImages } from '@app/assets/images';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { BouncyButton } from '@app/ui/BouncyButton';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { TournamentJoinCTA } from '../join/TournamentJoinCTA';
import { useLeague } from '../leagues';
import { TournamentTimer } from '../timer/TournamentTimer';
import { isLive } from '../timer/timerState';
import { EntryPlate, LeagueSheet } from './LeagueSheet';

/** Confirms the player's first entry to a league, and shows how many games an entry has. */
export default function JoinedInformation({
  info: { tournamentId },
  onClose,
}: LobbyDialogProps<'TOURNAMENT_JOINED_INFORMATION'>) {
  const { status, totalMatches = 0, desc } = useLeague(tournamentId);
  // With no `joinedModal` in the config both texts are empty. An empty tip removes its whole row,
  // icon included, while an empty title still renders an empty text.
  const { titleText = '', tipText = '' } = ConfigUtils.getLeaderboardConfig().joinedModal ?? {};

  // Without a status there is no league to describe, so the dialog closes itself. Effects run
  // after rendering, so the first render must cope with a missing league: hence the defaults of 0
  // games and an empty image address.
  useEffect(() => {
    if (!status) {
      onClose();
    }
  }, [status, onClose]);

  // Both versions of the button end in `onClose`: the join button gets it as its click callback,
  // the other one calls it directly.
  return (
    <LeagueSheet onClose={onClose}>
      <Image
        source={{ uri: desc?.tournamentImage ?? '' }}
        width={normalize(96)}
        height={normalize(120)}
      />
      <Text fontSize={24} weight="semibold" textAlign="center" color={PALETTE.background}>
        {titleText}
      </Text>
      <EntryPlate games={totalMatches} />
      {tipText !== '' && (
        <Row gap={normalize(8)} style={styles.tip}>
          <Image
            source={lobbyImages.popupTip}
            tintColor={COLORS.Black}
            width={normalize(20)}
            height={normalize(20)}
          />
          <Text fontSize={14} weight="semibold" color={PALETTE.background} style={styles.tipText}>
            {tipText}
          </Text>
        </Row>
      )}
      <View style={styles.action}>
        {isLive(status) ? (
          <TournamentJoinCTA
            tournamentId={tournamentId}
            largeButton
            source="JoinedInfoModal"
            OnClickCallback={onClose}
          />
        ) : (
          <BouncyButton onPress={onClose}>
            <Text weight="semibold" fontSize={16}>
              Okay, Got it
            </Text>
          </BouncyButton>
        )}
      </View>
      <Row contentGravity="center" style={styles.timer}>
        <TournamentTimer tournamentId={tournamentId} prefix="League " />
      </Row>
    </LeagueSheet>
  );
}

/**
 * `flexShrink` lets a long tip wrap beside its icon instead of running out of the row. `minHeight`
 * keeps room for the timer, so the sheet doesn't change its height if the timer has less to draw.
 */
const styles = StyleSheet.create({
  tip: { marginBottom: normalize(20), paddingHorizontal: normalize(24) },
  tipText: { flexShrink: 1 },
  action: { alignSelf: 'stretch' },
  timer: { minHeight: normalize(28), marginTop: normalize(4) },
});
