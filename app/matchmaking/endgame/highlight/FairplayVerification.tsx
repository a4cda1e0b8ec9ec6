/*
 * Turns the status of the fair play check into an animation, a heading, a list of info points and,
 * for a violation, a bar with a button. The status is the only input: each part is derived from it
 * on every render, and nothing is stored here. The container stays mounted while the status
 * changes, but the heading is keyed by the status, so the old heading leaves while the new one
 * enters. The button is the way out after a violation, and where it leads depends on whether the
 * violation is hard or soft.
 */
import fairplayFail from '@app/assets/animations/fairplayFail.json';
import fairplayPass from '@app/assets/animations/fairplayPass.json';
import fairplayScan from '@app/assets/animations/fairplayScan.json';
import { SUPPORT_EMAIL } from '@app/config/environment';
import { CloseConnectionAndNavigateToLobby, clearTable } from '@app/gametable/leaveTable';
import { DOT_STRING } from '@app/ui/amounts';
import { BouncyButton } from '@app/ui/BouncyButton';
import { BouncyButtonType } from '@app/ui/buttonColors';
import { LottieView } from '@app/ui/LottieView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { logoutUser } from '@platform/core/actions/auth';
import { openAdLink } from '@platform/core/phone';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  SlideInDown,
  SlideInLeft,
  SlideOutRight,
  ZoomOut,
} from 'react-native-reanimated';
import { FAIR_PLAY_STATUS } from '../../vocabulary';
import { type FairPlayStatus, getFairplayInfoPoints, getFairplayMainText } from '../endGameConfig';

/**
 * These names serve below both as keys of the animation table and in the comparisons.
 */
const { LOADING, VERIFIED, VIOLATED_HARD, VIOLATED_SOFT } = FAIR_PLAY_STATUS;

/**
 * There is no entry for NONE, so the component must return before it looks up an animation. Both
 * kinds of violation share one animation, and differ in what the button does.
 */
const ANIMATIONS = {
  [LOADING]: fairplayScan,
  [VERIFIED]: fairplayPass,
  [VIOLATED_HARD]: fairplayFail,
  [VIOLATED_SOFT]: fairplayFail,
};

/** Placeholder in the configured texts for the support's e-mail address. */
const SUPPORT = '$SUPPORT$';

/**
 * The heading of the running check fades in, and each outcome slides in from the left.
 */
const getTextEnteringAnim = (status: FairPlayStatus) =>
  status === LOADING ? FadeIn.duration(500) : SlideInLeft.duration(500);
/**
 * A heading leaves with the animation from its own last render. When LOADING changes to VERIFIED,
 * the old heading was rendered with LOADING and slides out to the right, while the new one comes
 * from the left. A heading with an outcome has no exit animation.
 */
const getTextExitingAnim = (status: FairPlayStatus) =>
  status === LOADING ? SlideOutRight.duration(500) : undefined;

interface Props {
  fairplayStatus?: FairPlayStatus;
}

/** Shows that the moves of the game are being checked, and then the outcome. */
export function FairplayVerification({ fairplayStatus = FAIR_PLAY_STATUS.NONE }: Props) {
  // A status that is left out counts as NONE through the default value, so both cases show
  // nothing.
  if (fairplayStatus === FAIR_PLAY_STATUS.NONE) {
    return null;
  }
  // Only a violation gets the button. While the check runs, and after it has been passed, there is
  // nothing to press except the support link in the points.
  const isViolated = fairplayStatus === VIOLATED_HARD || fairplayStatus === VIOLATED_SOFT;
  return (
    <View style={styles.column}>
      <Animated.View
        entering={FadeIn.duration(500)}
        exiting={ZoomOut.duration(200)}
        style={styles.animation}
      >
        <LottieView
          source={ANIMATIONS[fairplayStatus]}
          autoPlay
          loop={fairplayStatus === LOADING}
          resizeMode="cover"
          style={styles.animation}
        />
      </Animated.View>
      <View style={styles.texts}>
        <Animated.View
          key={fairplayStatus}
          entering={getTextEnteringAnim(fairplayStatus)}
          exiting={getTextExitingAnim(fairplayStatus)}
        >
          <Text role="alert" fontSize={20} weight="semibold" textAlign="center">
            {getFairplayMainText(fairplayStatus)}
          </Text>
        </Animated.View>
        <InfoPoints points={getFairplayInfoPoints(fairplayStatus)} />
      </View>
      {isViolated && (
        <Animated.View entering={SlideInDown.duration(500)} style={styles.bar}>
          <BouncyButton
            accessibilityLabel="Okay, got it"
            buttonType={BouncyButtonType.BLACK_WHITE}
            onPress={() => handleCtaClick(fairplayStatus)}
            style={styles.button}
          >
            <Text fontSize={16} weight="semibold">
              Okay, got it
            </Text>
          </BouncyButton>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * Lists the points under the heading. The fade plays when the list appears, and not when one
 * filled list replaces another, because the view then stays mounted. The text of a point is its
 * key, so the points of one list must differ.
 */
function InfoPoints({ points }: { points: readonly string[] }) {
  // Without points the wrapper is left out too, so the fade can play later, when the first points
  // arrive.
  if (points.length === 0) {
    return null;
  }
  // Splitting at the placeholder puts a link into each gap. For example, "Write to $SUPPORT$
  // today" gives the pieces "Write to " and " today", and the link goes before the second. A point
  // without the placeholder stays one piece and gets no link.
  return (
    <Animated.View entering={FadeIn.duration(500)} style={styles.info}>
      <View style={styles.points}>
        {points.map((point) => (
          <View key={point} style={styles.point}>
            <Text fontSize={16} lineHeight={normalize(24)}>
              {DOT_STRING}
            </Text>
            <Text fontSize={16} lineHeight={normalize(24)} flex={1}>
              {point.split(SUPPORT).map((text, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the texts never change their order.
                <Fragment key={index}>
                  {index > 0 && <SupportLink />}
                  {text}
                </Fragment>
              ))}
            </Text>
          </View>
        ))}
      </View>
    </Animated.View>
  );
}

/**
 * Stands in the middle of a sentence, so its font size and line height must match those of the
 * point around it.
 */
function SupportLink() {
  return (
    <Text
      accessibilityRole="link"
      fontSize={16}
      lineHeight={normalize(24)}
      onPress={handleSupportClick}
      style={styles.link}
    >
      {SUPPORT_EMAIL}
    </Text>
  );
}

/**
 * The handler does not wait for the mail app, and drops whatever the call returns.
 */
const handleSupportClick = () => void openAdLink(`mailto:${SUPPORT_EMAIL}`);

/**
 * A hard violation ends the session, and a soft one only leads back to the lobby.
 */
function handleCtaClick(fairplayStatus: FairPlayStatus): void {
  // The table is cleared before the logout is dispatched. The return keeps the navigation to the
  // lobby from running as well.
  if (fairplayStatus === VIOLATED_HARD) {
    clearTable();
    dispatchAction(logoutUser());
    return;
  }
  CloseConnectionAndNavigateToLobby();
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  animation: { width: normalize(146), height: normalize(146) },
  texts: { alignSelf: 'stretch', marginTop: normalize(12) },
  // Absolute, so that the heading above stays in the centre of the screen.
  info: { position: 'absolute', top: '100%', left: 0, right: 0 },
  points: {
    gap: normalize(8),
    marginTop: normalize(12),
    paddingHorizontal: normalize(32),
    opacity: 0.8,
  },
  point: { flexDirection: 'row', gap: normalize(10) },
  link: { textDecorationLine: 'underline' },
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingVertical: normalize(12),
    paddingHorizontal: normalize(16),
    borderTopWidth: 1,
    borderColor: COLORS.purple7,
    backgroundColor: PALETTE.panel,
  },
  button: { height: normalize(50) },
});
