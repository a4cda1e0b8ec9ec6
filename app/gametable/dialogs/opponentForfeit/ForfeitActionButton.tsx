/*
 * Draws one choice as a button, with an optional countdown bar, spinner and tag. The parent owns
 * the choice: the button reports a tap through `onPress` and the end of the countdown through
 * `onProgressEnd`, and gets the outcome back as props. In `LeaderboardOpponentForfeit` a choice
 * sets `isLoading` on the chosen button, `disableButton` on the others and `endProgressAnimation`
 * on all of them.
 */
import { lobbyImages } from '@app/assets/images';
import type { ForfeitTimer } from '@app/protocol/table/tableSchema';
import { BouncyButton } from '@app/ui/BouncyButton';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { announce } from '@device/screen/announce';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { OpaqueProgressAnimation } from './OpaqueProgressAnimation';

interface Props {
  userForfeitAction: ForfeitTimer['forfeitActions'][number];
  /** Seconds until the server chooses automatically. */
  timer: number;
  onPress: () => void;
  /**
   * Comes from the progress bar, so an action without `showTimerAnimation` doesn't call it.
   */
  onProgressEnd: () => void;
  /** True once another action has been chosen. */
  disableButton: boolean;
  /**
   * Stops the countdown and also removes it from the spoken label.
   */
  endProgressAnimation: boolean;
  /**
   * Shows a spinner instead of the message and the bar. The accessibility label stays, so the
   * button can still be found by name.
   */
  isLoading: boolean;
  showInWinningZoneTag: boolean;
}

/** Button for one of the actions that the player can choose after the opponent has left. */
export function ForfeitActionButton({
  userForfeitAction: { message, highlight, showTimerAnimation },
  timer,
  onPress,
  onProgressEnd,
  disableButton,
  endProgressAnimation,
  isLoading,
  showInWinningZoneTag,
}: Props) {
  const color = highlight ? COLORS.White : COLORS.Black;
  const isCounting = showTimerAnimation && !endProgressAnimation;
  // With "Keep this score" and a `timer` of 10 this gives "Keep this score, automatic after 10
  // seconds". After a choice it is the message alone.
  const label = isCounting ? `${message}, automatic after ${timer} seconds` : message;
  // An effect event reads the current label without being a dependency, so a later change of
  // `timer` or of the label isn't announced again.
  const announceCountdown = useEffectEvent(() => isCounting && announce(label));
  useEffect(() => {
    announceCountdown();
  }, []);
  return (
    <View style={styles.place}>
      {showInWinningZoneTag && (
        <Row gap={normalize(4)} contentGravity="center" style={styles.tag}>
          <Image
            source={lobbyImages.goldCrown}
            tintColor={COLORS.Green4}
            width={normalize(12)}
            height={normalize(9)}
          />
          <Text fontSize={10} weight={700} color={COLORS.Green4}>
            {"You're in winning zone"}
          </Text>
        </Row>
      )}
      <BouncyButton
        accessibilityLabel={label}
        aria-busy={isLoading}
        buttonType={highlight ? 'GREEN_BLACK' : 'WHITE_BLACK'}
        disabled={disableButton}
        onPress={onPress}
        style={showInWinningZoneTag && styles.squareTop}
      >
        {isLoading ? (
          <ActivityIndicator color={color} />
        ) : (
          <>
            <Text fontSize={16} weight="semibold" color={color}>
              {message}
            </Text>
            {showTimerAnimation && (
              <OpaqueProgressAnimation
                duration={timer * 1000}
                onProgressEnd={onProgressEnd}
                endProgressAnimation={endProgressAnimation}
              />
            )}
          </>
        )}
        {disableButton && <View style={styles.shade} />}
      </BouncyButton>
    </View>
  );
}

/**
 * The tag has round upper corners and `squareTop` removes those of the button, so the two join
 * into one shape. `shade` is the button's last child and therefore covers its content.
 */
const styles = StyleSheet.create({
  place: { marginTop: normalize(11) },
  tag: {
    alignSelf: 'center',
    width: normalize(312),
    maxWidth: '100%',
    height: normalize(23),
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: '#D9F0DF',
  },
  squareTop: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.Black5 },
});
