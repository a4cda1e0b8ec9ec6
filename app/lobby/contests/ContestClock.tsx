/*
 * Puts a clock icon and the `ContestTimer` of a battle side by side in a red pill; the time itself
 * comes from `ContestTimer`.
 */
import { lobbyImages } from '@app/assets/images';
import { ContestTimer } from '@app/battles/timers/ContestTimer';
import { Image } from '@app/ui/Image';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

interface Props {
  battleId: number;
  /**
   * Sizes the icon as well as the digits, so the two stay in proportion. With 10, the icon is
   * `normalize(10)` wide and high.
   */
  fontSize: number;
}

/** Countdown until a contest closes for new players. */
export function ContestClock({ battleId, fontSize }: Props) {
  return (
    <View style={styles.pill}>
      <Image
        source={lobbyImages.clock}
        width={normalize(fontSize)}
        height={normalize(fontSize)}
        tintColor={COLORS.White}
      />
      <ContestTimer battleId={battleId} fontSize={fontSize} fontWeight="semibold" />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(4),
    paddingHorizontal: normalize(8),
    paddingVertical: normalize(3),
    borderRadius: normalize(14),
    backgroundColor: '#AE1D28',
  },
});
