/*
 * Lists the changed policies with their links and sends the player's consent when the button is
 * pressed. A failed attempt shows an error and can be repeated until the configured number of
 * retries is used up; then the consent is stored and the parent is told to go on as after a
 * success. The popup doesn't hide itself, so the parent has to remove it in onAcceptSuccess.
 */
import { openLink } from '@device/links/links';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { noop } from '@platform/core/store';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { DimmingSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noticeStyles } from '../noticeStyles';
import {
  addUserConsent,
  getConfigData,
  type Policy,
  PolicyUpdatesEvents,
  storeConsent,
  trackPolicies,
} from './policyUpdates';

const text = textsOf('policyUpdates');

interface Props {
  /**
   * The policyType is the React key of each row, so it has to be unique in this list.
   */
  policies: readonly Policy[];
  /**
   * Also called when the consent was only stored, so it doesn't prove that the server has received
   * it.
   */
  onAcceptSuccess: () => void;
}

/**
 * Asks the player to accept new policies. There is no other way to close it. If sending the consent
 * fails several times, it is saved on the phone and sent at a later start of the app.
 */
export function PolicyUpdatePopup({ policies, onAcceptSuccess }: Props) {
  const [isSending, setSending] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  // A ref, because the new count is needed right after the increase and isn't shown. State would
  // keep the old value until the next render. The count starts at 0 again when the popup is
  // mounted anew.
  const attempts = useRef(0);
  const policyCount = policies.length;
  useEffect(
    () => trackPolicies(PolicyUpdatesEvents.MPF_POLICY_UPDATES_POPUP_SHOW, { policyCount }),
    [policyCount],
  );

  async function accept(): Promise<void> {
    setSending(true);
    setFailed(false);
    // Counted before the request, so the first failure already reports a requestsCount of 1.
    attempts.current += 1;
    const { isAccepted, error } = await addUserConsent(policies);
    if (isAccepted) {
      trackPolicies(PolicyUpdatesEvents.MPF_POLICY_UPDATES_POPUP_CONTINUE_SUCCESS);
      // isSending stays true here and after storing the consent, so the loader remains until the
      // parent removes the popup.
      onAcceptSuccess();
      return;
    }
    trackPolicies(PolicyUpdatesEvents.MPF_POLICY_UPDATES_POPUP_CONTINUE_FAILURE, {
      requestsCount: attempts.current,
      error,
    });
    // The first attempt isn't a retry. If NUM_OF_RETRY is 2, failures 1 and 2 show the error, and
    // failure 3 stores the consent and goes on.
    if (attempts.current > getConfigData().NUM_OF_RETRY) {
      storeConsent(policies);
      onAcceptSuccess();
      return;
    }
    // Reached only while the player may still retry. The error replaces the info text, and the
    // loader stops.
    setFailed(true);
    setSending(false);
  }

  // The sheet gets no `closable` and no `onDismiss`, so the button is the only element here that
  // leads to onAcceptSuccess. A policy link that fails to open is ignored and leaves the popup as
  // it is.
  return (
    <BottomSheet handleBackPress style={noticeStyles.sheet}>
      <Image source={platformImages.Report} style={styles.picture} />
      <VXText style={noticeStyles.title} type={fontType.BC_16} weight={FONTS.semiBold}>
        {text('popupTitleText')}
      </VXText>
      <View style={styles.list}>
        {policies.map(({ policyType, link, iconUrl }) => (
          <DimmingSurface
            accessibilityLabel={policyType}
            key={policyType}
            onPress={() => void openLink(link).catch(noop)}
            style={styles.row}
          >
            <Image
              source={iconUrl ? { uri: iconUrl } : platformImages.Report}
              style={styles.icon}
            />
            <VXText style={styles.name} type={fontType.BC_14}>
              {policyType}
            </VXText>
            <Image source={platformImages.navigate_in_curved} style={styles.icon} />
          </DimmingSurface>
        ))}
      </View>
      <VXText
        color={hasFailed ? PALETTE.warning : PALETTE.quiet}
        role={hasFailed ? 'alert' : undefined}
        style={noticeStyles.text}
        type={fontType.BC_12}
      >
        {text(hasFailed ? 'acceptErrorText' : 'popupInfoText')}
      </VXText>
      <GradientButtonWithLoader
        buttonLabel={text('acceptBtnText')}
        inProgress={isSending}
        onButtonPress={() => void accept()}
        showLoader={isSending}
      />
    </BottomSheet>
  );
}

/**
 * The rows have a minimum height instead of a fixed one, so that a long name can wrap. The name
 * takes the width that the two icons leave.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: normalize(72), height: normalize(72) },
  list: { gap: normalize(8), marginTop: normalize(16) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    minHeight: normalize(48),
    paddingHorizontal: normalize(12),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
    backgroundColor: PALETTE.panel,
  },
  name: { flex: 1 },
  icon: { width: normalize(20), height: normalize(20) },
});
