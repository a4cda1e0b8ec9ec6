import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { debouncedFuntion } from '@platform/core/utils/presses';
import { stringFormatting } from '@platform/core/utils/text';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { TextInput } from '@platform/ui/fields';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** A second press within this time is one too many. */
const PRESS_GUARD = 2000;

interface Props {
  email: string;
  setEmail: (email: string) => void;
  issue: string;
  setIssue: (issue: string) => void;
  issueCharacterLimit: number;
  submitEnabled: boolean;
  handleReportIssue: () => void;
}

export function FormContainer({
  email,
  setEmail,
  issue,
  setIssue,
  issueCharacterLimit,
  submitEnabled,
  handleReportIssue,
}: Props) {
  const [isAsked, setAsked] = useState(false);
  const isTooShort = issue.length < issueCharacterLimit;
  const submit = useRef(() => {});
  useEffect(() => {
    submit.current = isTooShort ? () => setAsked(true) : handleReportIssue;
  });
  const [press] = useState(() => debouncedFuntion(() => submit.current(), PRESS_GUARD));
  return (
    <View style={styles.form}>
      <Label text="Email" />
      <TextInput
        accessibilityLabel="Email"
        inputMode="email"
        onChangeText={setEmail}
        placeholder="Enter your Email Id"
        placeholderTextColor="#FFFFFF80"
        style={styles.field}
        value={email}
      />
      <Label text="Issue" />
      <TextInput
        accessibilityLabel="Issue"
        multiline
        numberOfLines={6}
        onChangeText={setIssue}
        placeholder="Write down your issue"
        placeholderTextColor="#FFFFFF80"
        style={[styles.field, styles.issue]}
        value={issue}
      />
      {isAsked && isTooShort && (
        <VXText color="#FF606A" type={fontType.BC_12}>
          {`${issue.length}/${issueCharacterLimit} ${stringFormatting(
            textsOf('formContainer')('minCharactersRequired'),
            [issueCharacterLimit],
          )}`}
        </VXText>
      )}
      <GradientButtonWithLoader
        buttonLabel="Submit"
        customButtonContainerStyle={!submitEnabled && { opacity: 0.3 }}
        disabled={!submitEnabled}
        onButtonPress={press}
      />
    </View>
  );
}

function Label({ text }: { text: string }) {
  return (
    <VXText color="#FFFFFFB3" type={fontType.BC_12}>
      {text}
    </VXText>
  );
}

const styles = StyleSheet.create({
  form: { gap: normalize(8) },
  field: {
    minHeight: normalize(48),
    padding: normalize(12),
    borderWidth: 1,
    borderColor: '#48306C',
    borderRadius: normalize(10),
    backgroundColor: '#24143C',
    color: '#FFFFFF',
  },
  issue: { height: normalize(132), marginBottom: normalize(8), textAlignVertical: 'top' },
});
