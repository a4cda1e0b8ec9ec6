/*
 * Lets the player edit the displayed name and sends it to the server. The form keeps the text and
 * checks it with `findNameProblem`; only a name without a problem reaches `save` in the screen,
 * which dispatches the update. While the reply is pending, `isSaving` flows back into the form and
 * shows the loader. The reply ends in a snackbar and, if accepted, usually in leaving the screen.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { updateProfileDataAction } from '@platform/core/actions/profile';
import type { ScreenProps } from '@platform/core/area';
import { type CallResult, type Envelope, isAccepted } from '@platform/core/reply';
import { normalize } from '@platform/core/screen';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { showMessageHandler, snackbarMessageLength } from '@platform/core/utils/messages';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { TextInput } from '@platform/ui/fields';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { usePressGuard } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { PROFILE_IMAGE } from './constants';
import { findNameProblem } from './displayName';

const title = textsOf('headerTitle');

/** Returns the server's reason for a refusal, from a normal reply or from an HTTP error. */
function reasonOf(result: CallResult): string | undefined {
  // An error without a response, such as a lost connection, has no data here, so the function ends
  // with `undefined`.
  const reply = result.success ? result.body : result.error.response?.data;
  // For `{ status: { errors: [{ data: 'Name taken' }] } }` this gives 'Name taken'. Only the first
  // error counts, and a missing level gives `undefined`. The cast proves nothing at run time,
  // which is why the next line checks the type.
  const reason = (reply as Envelope | undefined)?.status?.errors?.[0]?.data;
  return typeof reason === 'string' && reason ? reason : undefined;
}

function showSnackbar(message: string | undefined, backgroundColor: string): void {
  const duration = snackbarMessageLength.LENGT_SHORT;
  showMessageHandler({ title: message, duration, backgroundColor });
}

/** Lets the player change the displayed name. */
export default function UpdateProfile({ navigation }: ScreenProps<'UpdateProfile'>) {
  // Read once on mount and not subscribed, so a change of the profile in the store doesn't alter
  // the starting name while the player is typing.
  const [userName] = useState(() => getPlatformState().profileStore.displayName ?? '');
  const [isSaving, setSaving] = useState(false);
  const save = (displayName: string) => {
    setSaving(true);
    dispatchAction(
      updateProfileDataAction({ displayName }, (result) => {
        // Comes before the check so that the loader ends after a refusal too, and the player can
        // try again.
        setSaving(false);
        if (isAccepted(result)) {
          showSnackbar(textsOf('profileNew')('profileUpdateSuccess'), COLORS.contestGreen);
          // Don't close another screen that the player has opened in the meantime.
          if (navigation.isFocused()) {
            navigation.goBack();
          }
        } else {
          // The screen stays open with the typed name, ready for a correction.
          showSnackbar(reasonOf(result), COLORS.contestRed);
        }
      }),
    );
  };
  return (
    <View style={styles.screen}>
      <DefaultHeader goBack={() => navigation.goBack()} pageNameCt={title('editProfile')} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.scrolling}>
        <UpdateProfileContainer handleSubmit={save} isSaving={isSaving} userName={userName} />
      </ScrollView>
    </View>
  );
}

interface FormProps {
  userName?: string;
  isSaving?: boolean;
  /**
   * Gets only names in which `findNameProblem` has found nothing.
   */
  handleSubmit: (name: string) => void;
}

export function UpdateProfileContainer({ userName = '', isSaving, handleSubmit }: FormProps) {
  // `userName` only sets the initial text. A later change of the prop doesn't replace what is in
  // the field, but it does shift the comparison that disables the button.
  const [name, setName] = useState(userName);
  // An empty string means that there is no problem to show.
  const [problem, setProblem] = useState('');
  // Blocks quick repeated presses only for sending. A player who has just corrected a name can send
  // it at once.
  const send = usePressGuard(() => handleSubmit(name));
  // The check runs on each press, outside the guard. With 'A!' refused, `send` isn't called and
  // the guard stays unused, so a press right after the correction to 'Asha.Rao' goes through.
  const submit = () => {
    const found = findNameProblem(name);
    // Also set when nothing was found, which removes an earlier message.
    setProblem(found);
    if (!found) {
      send();
    }
  };
  const label = textsOf('personalDetails')('name');
  // Typing clears the message and the red border at once; the changed name is checked only at the
  // next press. The button is disabled for an empty name and for the unchanged one. That
  // comparison is exact, so an added space already enables it and leaves the decision to
  // `findNameProblem`.
  return (
    <View style={styles.card}>
      <VXText color={COLORS.black1} type={fontType.BC_16} weight={FONTS.semiBold}>
        {title('updateProfile')}
      </VXText>
      <VXText color={COLORS.black17} style={styles.label} type={fontType.BC_10}>
        {label}
      </VXText>
      <View style={[styles.box, problem !== '' && styles.wrong]}>
        <Image
          source={platformImages[PROFILE_IMAGE.USER]}
          style={styles.icon}
          tintColor={PALETTE.brand}
        />
        <TextInput
          accessibilityLabel={label}
          autoCorrect={false}
          onChangeText={(changed) => {
            setName(changed);
            setProblem('');
          }}
          placeholder={textsOf('withdrawCash')('namePlaceholder')}
          placeholderTextColor="#8A96B1"
          style={styles.input}
          value={name}
        />
      </View>
      {problem ? (
        <VXText color={COLORS.red1} role="alert" style={styles.problem} type={fontType.BC_10}>
          {problem}
        </VXText>
      ) : null}
      <GradientButtonWithLoader
        buttonLabel={title('updateProfile')}
        customButtonContainerStyle={styles.button}
        customDisabledLabelStyle={styles.disabledLabel}
        disableGradientArray={['#D6D9E1', '#D6D9E1']}
        disabled={name === '' || name === userName}
        inProgress={isSaving}
        onButtonPress={submit}
        showLoader={isSaving}
      />
    </View>
  );
}

/**
 * `wrong` sets only the border colour and has to follow `box` in the style array, because later
 * styles win. The border width stays the same, so an error doesn't shift the field.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BG },
  scrolling: { flex: 1 },
  card: {
    margin: normalize(16),
    padding: normalize(16),
    borderRadius: normalize(10),
    backgroundColor: COLORS.white,
  },
  label: { marginTop: normalize(16), marginBottom: normalize(4) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    height: normalize(48),
    paddingHorizontal: normalize(12),
    borderWidth: 1.5,
    borderColor: COLORS.green1,
    borderRadius: normalize(4),
  },
  wrong: { borderColor: COLORS.red1 },
  icon: { width: normalize(16), height: normalize(16) },
  input: { flex: 1, minWidth: 0, fontSize: normalize(13), color: COLORS.black1 },
  problem: { marginTop: normalize(8) },
  button: { marginTop: normalize(20), paddingVertical: normalize(12) },
  disabledLabel: { color: '#41465D' },
});
