/*
 * Draws the header picture of the result: a ribbon that depends on the result type and, for
 * celebrated results, two looping animations behind it. As a side effect, a win can also lead to a
 * request for an app review.
 */
import endGameScreenCrown from '@app/assets/animations/endGameScreen_crown.json';
import endGameScreenStars from '@app/assets/animations/endGameScreen_stars.json';
import { IS_FREE_APP } from '@app/config/environment';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { isIos } from '@device/phone/platform';
import { normalize } from '@platform/core/screen';
import { InAppReview } from '@platform/services/InAppReview';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isCelebrated, ribbonSrc } from './resultLook';

/** Slower than normal, because the animation repeats for as long as the result is shown. */
export const CELEBRATION_SPEED = 0.7;

/** Shows the result as a ribbon, with a crown and stars after a win or a tie. */
export function CrownAndRibbon({ resultType }: { resultType?: number }) {
  const hasWon = resultType === BATTLE_RESULT_TYPE.WIN;
  // Depends on hasWon alone, so rendering the same result again doesn't repeat the request.
  useEffect(() => {
    // Only a win asks for a review, not every celebrated result. The paid app asks on iOS only,
    // the free app on all platforms.
    if (hasWon && (IS_FREE_APP || isIos())) {
      InAppReview.requestToShow();
    }
  }, [hasWon]);
  return (
    <View style={styles.box}>
      {isCelebrated(resultType) && (
        <>
          <LottieView
            source={endGameScreenStars}
            autoPlay
            loop
            speed={CELEBRATION_SPEED}
            style={styles.stars}
          />
          <LottieView
            source={endGameScreenCrown}
            autoPlay
            loop
            speed={CELEBRATION_SPEED}
            style={styles.crown}
          />
        </>
      )}
      <Image
        {...ribbonSrc(resultType)}
        width={normalize(194)}
        height={normalize(70)}
        style={resultType === BATTLE_RESULT_TYPE.CANCELLED && styles.cross}
      />
    </View>
  );
}

/**
 * Before scaling, the box is 138 high and the ribbon takes the lowest 70, so it starts at 68. The
 * crown reaches from 0 to 100 and is overlapped by the ribbon, which is rendered later. The
 * animations are absolute, so they don't move the ribbon.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    width: normalize(194),
    height: normalize(138),
  },
  stars: {
    position: 'absolute',
    top: normalize(-20),
    width: normalize(150),
    height: normalize(150),
  },
  crown: { position: 'absolute', top: 0, width: normalize(100), height: normalize(100) },
  cross: { marginBottom: normalize(10) },
});
