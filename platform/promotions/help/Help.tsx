/*
 * Holds the state of the help dialog: the two texts, the last failure and whether the report was
 * accepted. Every change of a text is also written to a map outside the component, from which the
 * form is filled when the dialog for the same game opens again. Sending runs from the form's
 * button through `press` to `send`, which waits for reportIssue and then either switches to the
 * confirmation or shows the reason for the failure.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { playerLifetime } from '@platform/core/lifetime';
import { normalize } from '@platform/core/screen';
import { getPlatformState } from '@platform/core/store';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { CdnImages } from '@platform/ui/CdnImages';
import { Image } from '@platform/ui/Image';
import { FONTS } from '@platform/ui/theme';
import { useSlowPress } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noticeStyles } from '../noticeStyles';
import { FormContainer } from './FormContainer';
import { reportIssue } from './reportIssue';

/**
 * Merges HELP into the shared Dialogs interface, so that DialogProps<'HELP'> knows the type of
 * `data`.
 */
declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    HELP: {
      id: number | string;
      idType: number;
      gamename: string;
      /** Shows a confirmation that says that the help desk will reply by e-mail. */
      showSuccessToast?: boolean;
      /** Minimum number of characters in the report. 0 means no minimum. */
      issueCharacterLimit?: number;
      landscape?: boolean;
    };
  }
}

/**
 * Reports that the player has not sent yet, by the id of the game. The form closes at a tap beside it,
 * which may be meant to hide the keyboard.
 */
const drafts = playerLifetime.createResettable(() => ({
  byGame: new Map<number | string, { email: string; issue: string }>(),
}));

/**
 * Reads the store at the time of the call and doesn't subscribe to it, so a change of the profile
 * doesn't overwrite what the player is typing.
 */
const knownEmail = () => getPlatformState().profileStore.emailId ?? '';

/** Form in which the player reports a problem with a game to the help desk. */
export default function Help({ onClose, data }: DialogProps<'HELP'>) {
  const { id, idType, gamename, showSuccessToast, issueCharacterLimit = 0, landscape } = data;
  // Read once on mounting, before the effect below first writes to the map. The initial texts
  // therefore belong to the id that the dialog was mounted with.
  const [draft] = useState(() => drafts.byGame.get(id));
  const [email, setEmail] = useState(() => draft?.email ?? knownEmail());
  const [issue, setIssue] = useState(draft?.issue ?? '');
  const [isReported, setReported] = useState(false);
  const [failure, setFailure] = useState<string>();
  useEffect(() => {
    // Only something that the player has entered counts as a draft. With no issue and the known
    // address, the entry is removed, and the next opening takes the address from the store again.
    // A changed address alone is enough to keep a draft.
    if (issue || email !== knownEmail()) {
      drafts.byGame.set(id, { email, issue });
    } else {
      drafts.byGame.delete(id);
    }
  }, [id, email, issue]);

  async function send(): Promise<void> {
    // Removes the message of the previous attempt, so that it isn't shown while a new one is
    // running.
    setFailure(undefined);
    const reason = await reportIssue({ id, idType, gamename, mail: email, description: issue });
    // Undefined is the sign of success here; a string is the reason for a failure.
    if (reason === undefined) {
      // Needed because the texts don't change on success, so the effect wouldn't remove the draft.
      // It also works if the dialog was closed during the request, since the map outlives the
      // component.
      drafts.byGame.delete(id);
      const event = 'MPF_CONTACT_SUPPORT_SUCCESS';
      trackAnalyticsEvent(EventCategory.GAMEPLAY, event, { game: gamename });
      setReported(true);
    } else {
      // The texts and the draft stay as they are, so the player can try again. With the reason "No
      // line." the English message is "Your report has not been sent. No line."
      setFailure(`${textsOf('formContainer')('notSent')} ${reason}`);
    }
  }
  const { isBusy, press } = useSlowPress(send);

  return (
    <BottomSheet closable landscape={landscape} onDismiss={onClose} style={noticeStyles.sheet}>
      <HeaderContainer gamename={gamename} />
      {isReported ? (
        <MessageContainer
          description={
            showSuccessToast
              ? textsOf('myGames')('reportedIssueDescription')
              : textsOf('messageContainer')('issueNoted')
          }
        />
      ) : (
        <FormContainer
          {...{ email, setEmail, issue, setIssue, issueCharacterLimit }}
          failure={failure}
          handleReportIssue={press}
          isSending={isBusy}
          submitEnabled={email.length > 0 && issue.length > 0}
        />
      )}
    </BottomSheet>
  );
}

function HeaderContainer({ gamename }: { gamename: string }) {
  return (
    <View style={styles.header}>
      <VXText type={fontType.BC_20} weight={FONTS.semiBold}>
        Help
      </VXText>
      <VXText color={PALETTE.dimmed} type={fontType.BC_12}>
        {gamename}
      </VXText>
    </View>
  );
}

/**
 * Replaces the form after success. The status role lets a screen reader announce the description
 * without moving the focus.
 */
function MessageContainer({ description }: { description: string }) {
  return (
    <View style={styles.message}>
      <Image source={{ uri: CdnImages.successTick }} style={styles.tick} />
      <VXText type={fontType.BC_18} weight={FONTS.semiBold}>
        Noted!
      </VXText>
      <View style={styles.divider} />
      <VXText role="status" color={PALETTE.quiet} style={styles.centred} type={fontType.BC_14}>
        {description}
      </VXText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: normalize(16) },
  message: { alignItems: 'center', gap: normalize(12) },
  tick: { width: normalize(62), height: normalize(62) },
  divider: { alignSelf: 'stretch', height: 1, backgroundColor: PALETTE.line },
  centred: { textAlign: 'center' },
});
