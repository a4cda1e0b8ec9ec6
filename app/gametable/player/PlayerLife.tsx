/*
 * Shows a player's lives as three icons and as one text for screen readers. Both come from the
 * number of lost lives in the game table state, so a missed move or a departure changes them
 * together.
 */
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { gameTableColourBasedStyle } from './colours';
import { gameTableProfileViewType, type QuadrantNumber } from './quadrantLayout';
import { LIVES, livesLostOf, livesText } from './seating';

interface Props {
  userHome: QuadrantNumber;
  playerId: number;
  quadColor: number;
}

/** The row of lives. The rightmost one is lost first. */
export function PlayerLife({ userHome, playerId, quadColor }: Props) {
  // With 1 life lost, 1 < 3 and 1 < 2 give full icons and 1 < 1 does not, so only the last icon
  // changes.
  const lost = useAppSelector(({ gameTable }) => livesLostOf(playerId, gameTable));
  // Colour numbers start at 1. A number without an entry gives undefined, and the icons then have
  // no source.
  const icons = gameTableColourBasedStyle[quadColor - 1];
  return (
    <View
      accessible
      accessibilityLabel={livesText(Math.max(LIVES - lost, 0))}
      style={[styles.row, gameTableProfileViewType[userHome].playerLife]}
    >
      {[3, 2, 1].map((life) => (
        <Image
          key={life}
          source={lost < life ? icons?.life : icons?.life_lost}
          style={styles.life}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  life: { width: normalize(16), height: normalize(16), marginHorizontal: normalize(2) },
});
