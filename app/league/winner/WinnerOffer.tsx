/*
 * Draws one battle as a wide play button and leaves the join to PlayButton. The onSuccess function
 * is passed on as onStartSearch, so it belongs to the start of the search and not to the result of
 * a battle.
 */
import { PlayButton } from '@app/battles/join/PlayButton';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

interface Props {
  tile: BattleTile;
  source: string;
  /** The player goes on with it. */
  onSuccess: () => void;
}

/** A battle that the winner may play next. */
export const WinnerOffer = ({ tile, source, onSuccess }: Props) => (
  <View style={styles.place}>
    <PlayButton
      battleId={tile.battleID}
      textPrefix="Play for "
      fontSize={16}
      source={source}
      onStartSearch={onSuccess}
      buttonStyle={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  place: { alignSelf: 'stretch', marginTop: normalize(24), paddingHorizontal: normalize(16) },
  button: { width: '100%', height: normalize(48) },
});
