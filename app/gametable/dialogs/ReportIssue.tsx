/*
 * Collects an email address and a description and sends them with the id of the current battle.
 * The texts and the sending flag live in `ReportIssue`, while a field keeps only its own focus and
 * passes changes up. A toast tells of success and failure alike, but only success closes the
 * sheet, so after a failure the texts are still there to send again.
 */
import { RARA_TARVINE_FRESHDESK_ID } from '@app/config/constants';
import type { TableDialogProps } from '@app/store/dialogs';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Button } from '@app/ui/Button';
import { ClosableSheet } from '@app/ui/dialogs/ClosableSheet';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { ShowToast } from '@platform/core/utils/messages';
import { reportIssue } from '@platform/promotions/help/reportIssue';
import { TextInput } from '@platform/ui/fields';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The table's own report form. Currently unused: the settings open the platform's help dialog. */
export default function ReportIssue({ onClose }: TableDialogProps) {
  const [mail, setMail] = useState('');
  const [description, setDescription] = useState('');
  const [isSending, setSending] = useState(false);
  const submit = async () => {
    // Disables the button while the request runs, so that another press doesn't send the same
    // report again.
    setSending(true);
    const id = gameTableVariables.BattleId;
    const about = { id, idType: RARA_TARVINE_FRESHDESK_ID, gamename: 'Rara Tarvine' };
    const errorText = await reportIssue({ ...about, mail, description });
    setSending(false);
    ShowToast(errorText ?? 'Noted!');
    // `reportIssue` returns undefined on success and otherwise the error text. The comparison with
    // undefined matters: an empty error text still counts as a failure and keeps the sheet open.
    if (errorText === undefined) {
      onClose();
    }
  };
  // Trimming serves only the check: a text of spaces keeps the button disabled, but spaces around
  // a real text are passed on with it.
  return (
    <ClosableSheet onClose={onClose} sheetStyle={styles.sheet}>
      <Text fontSize={16} weight="semibold">
        Report Issue
      </Text>
      <ReportIssueField
        autoFocus
        name="Email"
        onChangeText={setMail}
        placeholderText="Write down your email"
      />
      <ReportIssueField
        multiline
        name="Issue"
        onChangeText={setDescription}
        placeholderText="Write down your Issue"
        textInputHeight={100}
      />
      <Button
        text="Submit"
        fontSize={16}
        height={normalize(48)}
        disabled={!mail.trim() || !description.trim() || isSending}
        isLoading={isSending}
        onPress={() => void submit()}
      />
    </ClosableSheet>
  );
}

interface FieldProps {
  name: string;
  placeholderText: string;
  onChangeText: (text: string) => void;
  /**
   * In units before scaling, as the field itself applies `normalize`. Without it, the height is
   * that of a single line, 42.
   */
  textInputHeight?: number;
  multiline?: boolean;
  autoFocus?: boolean;
}

/**
 * The input gets no `value`, so it holds its text itself and the parent's state merely follows.
 * Setting that state from elsewhere wouldn't change what the player sees.
 */
function ReportIssueField({ name, placeholderText, textInputHeight = 42, ...input }: FieldProps) {
  const [isFocused, setFocused] = useState(false);
  // The remaining props are spread first, so those written after them win. In the style array
  // later entries win as well: `focused` must follow `input` for its border colour to show, and
  // false entries are ignored.
  return (
    <View style={styles.field}>
      <Text fontSize={12} color={COLORS.White7}>
        {name}
      </Text>
      <TextInput
        {...input}
        accessibilityLabel={name}
        onBlur={() => setFocused(false)}
        onFocus={() => setFocused(true)}
        placeholder={placeholderText}
        placeholderTextColor={COLORS.White5}
        style={[
          styles.input,
          { height: normalize(textInputHeight) },
          isFocused && styles.focused,
          input.multiline && styles.multiline,
        ]}
      />
    </View>
  );
}

/**
 * Android centres the text of a tall field vertically unless `textAlignVertical` says otherwise.
 */
const styles = StyleSheet.create({
  sheet: { gap: normalize(16) },
  field: { gap: normalize(4) },
  input: {
    paddingHorizontal: normalize(12),
    borderRadius: normalize(4),
    borderWidth: 1,
    borderColor: COLORS.purple7,
    fontSize: normalize(12),
    color: COLORS.White,
    backgroundColor: PALETTE.panel,
  },
  focused: { borderColor: COLORS.White5 },
  multiline: { paddingVertical: normalize(10), textAlignVertical: 'top' },
});
