/*
 * Shows the fields for an e-mail address and an issue, one line for a problem and a submit button.
 * The parent owns both texts and passes them in with their setters, so the only state here is
 * whether the player has already tried to send a text that was too short. A press on the button
 * either refuses, which shows and announces the length, or calls handleReportIssue through a guard
 * against repeated presses.
 */
import { announce } from '@device/screen/announce';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { stringFormatting } from '@platform/core/utils/text';
import { PrimaryGradientButtonWithLoader } from '@platform/ui/buttons';
import { TextInput } from '@platform/ui/fields';
import { platformImages } from '@platform/ui/images';
import { usePressGuard } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

const text = textsOf('formContainer');

interface Props {
  email: string;
  setEmail: (email: string) => void;
  issue: string;
  setIssue: (issue: string) => void;
  /**
   * This is a minimum, not a maximum. With 0, no text is too short.
   */
  issueCharacterLimit: number;
  /**
   * Turns the whole button on or off. A text below the minimum length shouldn't clear it, because
   * the press has to reach `refuse` for the player to learn what is missing.
   */
  submitEnabled: boolean;
  isSending: boolean;
  /** Message about the last failed attempt to send the report. */
  failure?: string;
  handleReportIssue: () => void;
}

export function FormContainer({
  email,
  setEmail,
  issue,
  setIssue,
  issueCharacterLimit,
  submitEnabled,
  isSending,
  failure,
  handleReportIssue,
}: Props) {
  // Stays true after the first refused press, so from then on the count returns whenever the text
  // drops below the minimum. Before that, a player who is still typing sees no complaint.
  const [hasTriedToSend, setHasTriedToSend] = useState(false);
  // The length includes spaces and counts UTF-16 units, so many emoji count as two. With a minimum
  // of 5, "Late" is too short and "Later" is enough.
  const isTooShort = issue.length < issueCharacterLimit;
  // For 4 characters of 5, the English text is "4/5 (Minimum 5 characters required)".
  const lengthProblem = `${issue.length}/${issueCharacterLimit} ${stringFormatting(text('minCharactersRequired'), [issueCharacterLimit])}`;
  const showsLength = hasTriedToSend && isTooShort;
  // The length goes before an older failure, because another press would be refused until the text
  // is long enough.
  const problem = showsLength ? lengthProblem : failure;
  // Announces the problem itself, because the line on the screen has no alert role while it shows
  // the length.
  const refuse = () => {
    setHasTriedToSend(true);
    announce(lengthProblem);
  };
  // Blocks quick repeated presses only for sending. A player who has just completed a text that was
  // too short can send it at once.
  const send = usePressGuard(handleReportIssue);
  return (
    <View style={styles.form}>
      <Label text="Email" />
      <View style={[styles.field, styles.email]}>
        <Image source={platformImages.mail} style={styles.icon} />
        <TextInput
          accessibilityLabel="Email"
          inputMode="email"
          onChangeText={setEmail}
          placeholder="Enter your Email Id"
          placeholderTextColor={PALETTE.dimmed}
          style={[styles.input, styles.address]}
          value={email}
        />
      </View>
      <Label text="Issue" />
      <TextInput
        accessibilityLabel="Issue"
        multiline
        numberOfLines={6}
        onChangeText={setIssue}
        placeholder="Write down your issue"
        placeholderTextColor={PALETTE.dimmed}
        style={[styles.field, styles.input, styles.issue]}
        value={issue}
      />
      {problem ? (
        <VXText
          color={PALETTE.warning}
          // The length changes with each letter, which the screen reader must not say each time.
          role={showsLength ? undefined : 'alert'}
          type={fontType.BC_12}
        >
          {problem}
        </VXText>
      ) : null}
      <PrimaryGradientButtonWithLoader
        buttonLabel="Submit"
        disabled={!submitEnabled}
        onButtonPress={isTooShort ? refuse : send}
        showLoader={isSending}
      />
    </View>
  );
}

/**
 * The `text` parameter hides the module's `text` function, so translations can't be looked up in
 * here.
 */
function Label({ text }: { text: string }) {
  return (
    <VXText color={PALETTE.quiet} type={fontType.BC_12}>
      {text}
    </VXText>
  );
}

/**
 * The outline values remove the frame that a browser draws around a focused input. `minWidth: 0`
 * lets the address field shrink beside its icon.
 */
const styles = StyleSheet.create({
  form: { gap: normalize(8) },
  field: {
    minHeight: normalize(48),
    padding: normalize(12),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
    backgroundColor: PALETTE.panel,
  },
  email: { flexDirection: 'row', alignItems: 'center', gap: normalize(10) },
  icon: { width: normalize(18), height: normalize(18) },
  input: { color: '#FFFFFF', outlineStyle: 'solid', outlineWidth: 0 },
  address: { flex: 1, minWidth: 0 },
  issue: { height: normalize(132), marginBottom: normalize(8), textAlignVertical: 'top' },
});
