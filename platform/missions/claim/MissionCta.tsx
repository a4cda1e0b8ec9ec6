/*
 * Handles the press on a mission's button: it reports the press, then either claims the reward or
 * leads the player to the task. A claim runs through claimReward, which shows the outcome itself,
 * while this component tracks the waiting time and tells its parent about a success. Redirects go
 * to redirectPage, which receives the toast, the link opener and the report to the server as
 * functions.
 */
import { openAppPath } from '@platform/core/appLinks';
import { normalize } from '@platform/core/screen';
import { showToastMessage } from '@platform/core/utils/messages';
import { ButtonBackground } from '@platform/ui/ButtonBackground';
import { COLORS } from '@platform/ui/colors';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { DebouncedButton } from '@platform/ui/touchables';
import { fontType } from '@platform/ui/VXText';
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { trackMission } from '../events';
import { type MissionItem, sendExternalMissionAction } from '../missionsApi';
import { toSpokenText } from '../texts';
import { claimReward } from './claimReward';
import { redirectPage } from './redirectPage';

interface Props {
  id: string;
  missionId: string;
  /** Label of the button. "#dc#" is shown as the discount-credit logo. */
  text: string;
  /** True if a press claims the reward. */
  isClaimButton?: boolean;
  redirect?: string;
  redirectParams?: MissionItem['params'];
  deeplink?: string;
  /** Name of the screen that shows the button. */
  page: string;
  mName: string;
  cNm?: string;
  fromDetailsPage?: boolean;
  onClaim?: () => void;
  smaller?: boolean;
  isRakeback?: boolean;
}

/** Button that claims the mission's reward, or opens the screen where the task can be done. */
export function MissionCta({
  text,
  isClaimButton = false,
  redirect,
  redirectParams,
  deeplink,
  fromDetailsPage = false,
  onClaim,
  smaller,
  isRakeback,
  ...mission
}: Props) {
  // The rest object holds exactly id, missionId, mName, cNm and page. Together with
  // fromDetailsPage these are the fields of a Claim, so a new prop must be destructured above or
  // it would be passed on with the claim.
  const { id, missionId, mName, cNm, page } = mission;
  const [loading, setLoading] = useState(false);
  // A ref, because a second press can come before the next render updates the state.
  const isBusy = useRef(false);

  async function claim(): Promise<void> {
    // Set before the first await, so a press during the request already finds it true. The state
    // beside it only drives the spinner.
    isBusy.current = true;
    setLoading(true);
    const isClaimed = await claimReward({ ...mission, fromDetailsPage });
    isBusy.current = false;
    setLoading(false);
    // The parent hears only of a success; after a failure the button can be pressed again.
    if (isClaimed) {
      onClaim?.();
    }
  }

  // The busy check comes before the tracking, so ignored presses are not counted. Redirects do not
  // set the flag.
  function press(): void {
    if (isBusy.current) {
      return;
    }
    // A claim is reported with a fixed English label, independent of the translated one on the
    // button. Otherwise the raw text is sent, including any "#dc#".
    trackMission('MPF_MISSION_CARD_NEXT_CTA', {
      missionName: mName,
      id,
      missionId,
      missionType: cNm,
      parentScreen: page,
      nextClick: isClaimButton ? 'Claim Reward' : text,
      fromDetailsPage,
    });
    if (isClaimButton) {
      void claim();
      return;
    }
    redirectPage(
      { redirect, params: redirectParams, dl: deeplink },
      {
        toast: showToastMessage,
        // Not awaited, so the redirect does not wait for the server.
        reportExternal: () => void sendExternalMissionAction({ missionId, id }),
        page,
        linkTo: openAppPath,
      },
    );
  }

  // Used only if the button is not smaller. A rakeback button, for example, gets BC_14 for a claim
  // and BC_16 for a redirect, but a smaller one has BC_16 in both cases.
  const normalType = isRakeback
    ? isClaimButton
      ? fontType.BC_14
      : fontType.BC_16
    : fontType.BC_20;
  // While loading, the label turns transparent instead of being removed, so the button keeps its
  // width under the spinner. The text shadow is dropped too, as its own colour would stay visible.
  return (
    <DebouncedButton
      accessibilityLabel={toSpokenText(text)}
      aria-busy={loading}
      onPress={press}
      style={[styles.button, !smaller && !isRakeback && styles.large]}
      withRipple
    >
      <ButtonBackground buttonStyle={styles.button} colors={[COLORS.green19, COLORS.green24]} />
      <TextWithLogo
        text={text}
        textColor={loading ? 'transparent' : COLORS.white}
        textStyle={!loading && styles.raised}
        type={smaller ? fontType.BC_16 : normalType}
        weight={FONTS.semiBold}
      />
      {loading && (
        <View style={styles.loader}>
          <ActivityIndicator accessibilityLabel="Loading" color={COLORS.white} />
        </View>
      )}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: normalize(40),
    paddingHorizontal: normalize(20),
    borderRadius: normalize(6),
    overflow: 'hidden',
  },
  large: {
    minHeight: normalize(56),
    paddingHorizontal: normalize(32),
    borderRadius: normalize(10),
  },
  raised: {
    textShadowColor: 'rgba(0, 62, 30, 0.45)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 1,
  },
  loader: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
