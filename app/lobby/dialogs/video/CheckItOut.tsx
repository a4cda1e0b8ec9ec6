/*
 * Keeps a place below a video and fades a button into it once the parent sets `isShown`. The
 * button is mounted only then, which starts the `entering` animation and means that it can't be
 * pressed earlier.
 */
import { BouncyButton } from '@app/ui/BouncyButton';
import { BouncyButtonType } from '@app/ui/buttonColors';
import { Text } from '@app/ui/Text';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

/** Button below a video. It appears when the video has loaded, but its space is always there. */
export function CheckItOut({ isShown, onPress }: { isShown: boolean; onPress: () => void }) {
  return (
    <View style={styles.place}>
      {isShown && (
        <Animated.View entering={FadeIn.duration(500)}>
          <BouncyButton
            accessibilityLabel="Check it out!"
            buttonType={BouncyButtonType.GREEN_BLACK}
            onPress={onPress}
          >
            <Text fontSize={16} weight="semibold">
              Check it out!
            </Text>
          </BouncyButton>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * `minHeight` holds the place while it is empty, so the video doesn't move when the button comes.
 */
const styles = StyleSheet.create({
  place: {
    minHeight: normalize(72),
    marginHorizontal: normalize(6),
    paddingVertical: normalize(12),
  },
});
