/*
 * Warns a league player before leaving, with a picture of the paid games in which the last one is
 * stamped as the penalty. The dialog hands `ForfeitWarningInfo` to the popup as its picture and
 * lays `WarningTag` over the edge. The picture is fixed and doesn't depend on how many games the
 * player has left. Leaving goes through `HandleForefeit`, while going back and a press on the
 * backdrop just call `onClose`.
 */
import { leaderboardImages, lobbyImages } from '@app/assets/images';
import { DEFAULT } from '@app/config/texts';
import type { TableDialogProps } from '@app/store/dialogs';
import { BouncyButton } from '@app/ui/BouncyButton';
import { BouncyButtonType } from '@app/ui/buttonColors';
import { CustomReplaceText } from '@app/ui/CustomReplaceText';
import { LeaderboardPopup } from '@app/ui/dialogs/LeaderboardPopup';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { HandleForefeit } from './HandleForefeit';
import { useCloseAtEnd } from './useCloseAtEnd';

/**
 * The numbers are labels and keys, and the stamp goes to the one that equals the length of the
 * array. They must therefore count up from 1: with [1, 2, 3] game 3 is stamped, with a 4 added it
 * would be game 4.
 */
const GAMES = [1, 2, 3];

/** Leave dialog for league games in which leaving costs the player one of the paid games. */
export default function LeaderboardForfeit({ onClose }: TableDialogProps<'LEADERBOARD_FORFEIT'>) {
  useCloseAtEnd(onClose);
  // Each button repeats its text as the accessibility label, so a new wording has to be entered in
  // both places. `WarningTag` is the last child because React Native draws later siblings above
  // earlier ones.
  return (
    <LeaderboardPopup
      title="Are you sure you want to leave the game?"
      handleBackdropPress={onClose}
      imageView={<ForfeitWarningInfo />}
    >
      <View style={styles.buttons}>
        <BouncyButton
          accessibilityLabel="Leave the game"
          buttonType={BouncyButtonType.WHITE_BLACK}
          onPress={HandleForefeit}
        >
          <Text fontSize={20} weight="semibold" color={COLORS.Black}>
            Leave the game
          </Text>
        </BouncyButton>
        <BouncyButton
          accessibilityLabel="Go Back to the game"
          buttonType={BouncyButtonType.GREEN_BLACK}
          onPress={onClose}
        >
          <Text fontSize={20} weight="semibold">
            Go Back to the game
          </Text>
        </BouncyButton>
      </View>
      <WarningTag />
    </LeaderboardPopup>
  );
}

/**
 * Spreads the games evenly over a row. The stamp is a child of the last game's column and so moves
 * with it. As it is positioned absolutely, it neither widens that column nor shifts the other
 * games.
 */
function ForfeitWarningInfo() {
  return (
    <View style={styles.panel}>
      <CustomReplaceText
        containerStyle={styles.centred}
        parentStyle={styles.info}
        replaceWithStyle={styles.emphasis}
      >
        {DEFAULT.gameCancelledAsPenalty}
      </CustomReplaceText>
      <View style={styles.games}>
        {GAMES.map((game) => (
          <View key={game} style={styles.game}>
            <Image source={lobbyImages.roundTick} width={normalize(16)} height={normalize(16)} />
            <Text fontSize={14} weight="medium" color={COLORS.Black}>
              {`Game ${game}`}
            </Text>
            {game === GAMES.length && (
              <View style={styles.stamp}>
                <Image
                  source={leaderboardImages.penalty}
                  width={normalize(76)}
                  height={normalize(52)}
                />
              </View>
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The outer view spans the whole width just to centre the tag, which is only as wide as its
 * content. It is raised by 16, half of the tag's height of 32, so the tag lies half above and half
 * below the top of its container.
 */
function WarningTag() {
  return (
    <View style={styles.edge}>
      <View style={styles.tag}>
        <Image
          source={lobbyImages.exclamationTriangle}
          tintColor={PALETTE.alarm}
          width={normalize(16)}
          height={normalize(16)}
        />
        <Text fontSize={14} weight="bold" color={PALETTE.alarm}>
          Warning
        </Text>
      </View>
    </View>
  );
}

/**
 * Shared by the panel and the tag. It is fully opaque, so nothing behind the tag shows through
 * where the two overlap.
 */
const PALE_RED = 'rgba(253, 235, 235, 1)';

/**
 * `stamp` sets no `left` or `right`, so the column's `alignItems` centres it. Its shift of 24
 * equals the top margin of `games`: of its height of 52, 24 fill the gap below the text and 28
 * cover the game.
 */
const styles = StyleSheet.create({
  panel: {
    alignSelf: 'stretch',
    padding: normalize(16),
    borderRadius: normalize(10),
    backgroundColor: PALE_RED,
  },
  centred: { textAlign: 'center' },
  info: { fontSize: normalize(14), fontWeight: '500', color: COLORS.Black },
  emphasis: { fontWeight: '700' },
  games: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginTop: normalize(24),
  },
  game: { alignItems: 'center', gap: normalize(6) },
  stamp: { position: 'absolute', top: -normalize(24) },
  buttons: { gap: normalize(10), marginTop: normalize(30) },
  edge: { position: 'absolute', top: -normalize(16), left: 0, right: 0, alignItems: 'center' },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(6),
    paddingHorizontal: normalize(16),
    height: normalize(32),
    borderRadius: normalize(16),
    backgroundColor: PALE_RED,
  },
});
