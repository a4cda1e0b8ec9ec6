/*
 * Shows one tip at a time in a box, with its position such as "2 / 5", and changes it every four
 * seconds. After the last tip the first one follows again.
 */
import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const TIP_MS = 4000;

/** Shows the tips one after the other while the player waits. */
export function TipsView({ tipList }: { tipList: readonly string[] }) {
  const [index, setIndex] = useState(0);
  // Each new `index` runs this effect again and so sets the timer for the next step: with three
  // tips the index goes 0, 1, 2, 0. Depending on the length instead of the array keeps a new array
  // of equal length from restarting the wait.
  useEffect(() => {
    // A single tip needs no timer, and for an empty list the remainder by 0 would turn the index
    // into NaN.
    if (tipList.length < 2) {
      return undefined;
    }
    const timer = setTimeout(() => setIndex((index + 1) % tipList.length), TIP_MS);
    return () => clearTimeout(timer);
  }, [index, tipList.length]);
  return (
    <Row gap={normalize(8)} style={styles.box}>
      <View style={styles.badge}>
        <Image source={lobbyImages.gameTips} width={normalize(70)} height={normalize(16)} />
      </View>
      <Image source={lobbyImages.mathcmakingTips} width={normalize(18)} height={normalize(16)} />
      <Text fontSize={12} lineHeight={normalize(16)} flex={1}>
        {tipList[index]}
      </Text>
      <Text fontSize={10} color={COLORS.White5}>
        {`${index + 1} / ${tipList.length}`}
      </Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  box: {
    marginTop: normalize(8),
    marginHorizontal: normalize(18),
    minHeight: normalize(40),
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(8),
    borderRadius: normalize(10),
    borderWidth: 1,
    borderColor: COLORS.purple7,
    backgroundColor: COLORS.purple8,
  },
  // Centred between both edges, because `left: '50%'` ignores the padding on phones.
  badge: { position: 'absolute', top: -normalize(8), left: 0, right: 0, alignItems: 'center' },
});
