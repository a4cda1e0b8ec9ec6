/*
 * Derives the id from the battle URL in the `gameSearch` state, not from the table's state, and
 * pins it to the bottom right corner as a small label.
 */
import { useAppSelector } from '@app/store/rootStore';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { extractBattleIdFromWsUrl } from '../screen/battleId';

/** Shows the id of the game, which support needs for questions about it. */
export function GameID() {
  // Until there is a URL, the id is extracted from an empty string.
  const battleId = useAppSelector(({ gameSearch }) =>
    extractBattleIdFromWsUrl(gameSearch.gameState.battleURL ?? ''),
  );
  return (
    <View style={styles.label}>
      <Text fontType="primary" fontSize={10} color={COLORS.White5}>
        {`Game #${battleId}`}
      </Text>
    </View>
  );
}

/**
 * Without `pointerEvents: 'none'` the label would take touches meant for what lies behind it.
 */
const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    bottom: normalize(14),
    right: normalize(10),
    pointerEvents: 'none',
  },
});
