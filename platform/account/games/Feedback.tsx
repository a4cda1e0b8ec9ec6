/*
 * Shows a question with two thumb buttons, and replaces it with thanks after a press. The answer
 * goes to analytics together with the name of the game. Whether the player has answered is known
 * only to the mounted component, so opening the page again asks again.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { COLORS } from '@platform/ui/colors';
import { LineIcon } from '@platform/ui/LineIcon';
import { fontType, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GameplayEvents } from '../events';

const text = textsOf('gameDetails');

/** Asks whether the page was helpful. The choice is only tracked by analytics. */
export function Feedback({ gameName }: { gameName: string }) {
  const [isAnswered, setAnswered] = useState(false);
  // Both buttons share this handler. Setting the state removes them with the next render, which is
  // what ends the choice.
  const answer = (response: 'yes' | 'no') => {
    const event = GameplayEvents.MPF_MYGAMES_USER_FEEDBACK;
    trackAnalyticsEvent(EventCategory.GAMEPLAY, event, { response, game: gameName });
    setAnswered(true);
  };
  return (
    <View style={styles.row}>
      <VXText color={COLORS.white14} style={styles.question} type={fontType.BC_12}>
        {text(isAnswered ? 'thanksMessage' : 'feedbackMessage')}
      </VXText>
      {!isAnswered && (
        <>
          <Thumb label="Yes" name="thumb-up" onPress={() => answer('yes')} />
          <Thumb label="No" name="thumb-down" onPress={() => answer('no')} />
        </>
      )}
    </View>
  );
}

/**
 * `label` is the text for screen readers, as the button itself contains only an icon.
 */
interface ThumbProps {
  label: string;
  name: 'thumb-up' | 'thumb-down';
  onPress: () => void;
}

/**
 * The icon is filled only while the finger is down. No chosen state is needed because the buttons
 * disappear after the answer.
 */
function Thumb({ label, name, onPress }: ThumbProps) {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      hitSlop={normalize(4)}
      onPress={onPress}
      style={styles.thumb}
    >
      {({ pressed }) => <LineIcon isFilled={pressed} name={name} size={normalize(18)} />}
    </Pressable>
  );
}

/**
 * `minHeight` equals the height of a thumb, so the row doesn't shrink when the buttons disappear.
 * The gap of 12 leaves room for a `hitSlop` of 4 on both neighbours (4 + 4 = 8), so their touch
 * areas don't overlap.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    minHeight: normalize(36),
    marginTop: normalize(16),
  },
  question: { flex: 1 },
  thumb: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(36),
    height: normalize(36),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(18),
    backgroundColor: PALETTE.sheet,
  },
});
