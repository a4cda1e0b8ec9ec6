/*
 * Builds the main part of the profile screen from the profile slice of the store and from the
 * totals that the parent passes in. The kind of build decides the middle part: the free build
 * shows an entry for deleting the account, and other builds show the address card. Outside the
 * free build, a prompt also appears for each of KYC and email that is still missing. Both prompts
 * share one component, which hands its press handler to `useSlowPress` and shows the resulting
 * busy state in the button.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { navigate } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { isFreeApp } from '@platform/core/utils/build';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { LineIcon } from '@platform/ui/LineIcon';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface, useSlowPress } from '@platform/ui/touchables';
import { GradContainerButton } from '@platform/ui/typedButtons';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ProfileEvents } from '../events';
import { AddressCard } from './AddressCard';
import { ArrowOrSpinner } from './ArrowOrSpinner';
import { verifyKyc } from './actions';
import { frame, row } from './cardFrame';
import { PROFILE_IMAGE } from './constants';
import { ProfileHeader } from './ProfileHeader';
import { ProfileTotals } from './ProfileTotals';
import type { TotalSummary } from './statistics';

const text = textsOf('profileNew');

/** Shows the player's personal data, buttons for missing verifications, and total results. */
export function UserInfo({ total }: { total?: TotalSummary }) {
  // Selects the whole profile slice, so a change to any of its fields renders this block again.
  // That is how a prompt disappears once `isKycVerified` or `emailId` is filled in the store,
  // without any local state.
  const profile = useSelector(({ profileStore }: PlatformState) => profileStore);
  const isFree = isFreeApp();
  return (
    <View style={styles.block}>
      <ProfileHeader {...profile} />
      {isFree ? <DeleteEntry /> : <AddressCard address={profile.address} />}
      {!isFree && !profile.isKycVerified && (
        <Prompt
          colors={COLORS.teamCreationMatchDetails}
          isStrong
          label={text('verifyKyc')}
          onPress={verifyKyc}
          text={text('completeKyc')}
        />
      )}
      {!isFree && !profile.emailId && (
        <Prompt
          colors={COLORS.missionGradient}
          label={text('verifyEmail')}
          onPress={async () => navigate(PlatformRoutes.ADD_MAIL)}
          text={text('completeVerifyEmail')}
        />
      )}
      <ProfileTotals total={total} />
    </View>
  );
}

/**
 * Takes the place of the address card in the free build. The row only opens the deletion screen
 * and deletes nothing itself.
 */
function DeleteEntry() {
  const open = () => {
    navigate(PlatformRoutes.DELETE_ACCOUNT);
    trackAnalyticsEvent(EventCategory.PROFILE, ProfileEvents.MPF_DELETE_BUTTON_PRESSED);
  };
  return (
    <RippleSurface accessibilityLabel="Delete Account" onPress={open} style={styles.entry}>
      <Image source={platformImages[PROFILE_IMAGE.DELETE_WHITE]} style={styles.bin} />
      <VXText style={styles.fill} type={fontType.BC_14}>
        Delete Account
      </VXText>
      <LineIcon color={COLORS.white14} name="chevron-right" size={normalize(18)} />
    </RippleSurface>
  );
}

interface PromptProps {
  text: string;
  label: string;
  /**
   * Exactly two colours, drawn from left to right, since the gradient runs from x 0 to x 1 at the
   * same height.
   */
  colors: readonly [string, string];
  isStrong?: boolean;
  /**
   * Must return a promise, because `useSlowPress` receives it. This is why the email prompt wraps
   * `navigate` in an async function, while `verifyKyc` can be passed as it is.
   */
  onPress: () => Promise<void>;
}

/**
 * The `text` prop is renamed to `body` because `text` is already the lookup function for
 * translations in this module.
 */
function Prompt({ text: body, label, colors, isStrong = false, onPress }: PromptProps) {
  const { isBusy, press } = useSlowPress(onPress);
  return (
    <LinearGradient colors={colors} end={{ x: 1, y: 0 }} start={{ x: 0, y: 0 }} style={styles.card}>
      <VXText style={styles.fill} type={fontType.BC_11}>
        {body}
      </VXText>
      <GradContainerButton
        accessibilityLabel={label}
        colors={isStrong ? COLORS.gradientButtonDefault : [PALETTE.line, PALETTE.panelLight]}
        containerStyle={styles.verify}
        onPress={press}
      >
        <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
          {label}
        </VXText>
        <ArrowOrSpinner isBusy={isBusy} size={14} />
      </GradContainerButton>
    </LinearGradient>
  );
}

/**
 * In `card`, `gap` has to stay after the spread of `row`: the later key wins, so the gap is 8
 * instead of the 12 from `row`. `fill` lets the text take the free width, which pushes the chevron
 * or the button to the right edge.
 */
const styles = StyleSheet.create({
  block: { gap: normalize(12) },
  fill: { flex: 1 },
  entry: { ...row, ...frame, padding: normalize(14), backgroundColor: PALETTE.panel },
  bin: { width: normalize(18), height: normalize(18) },
  card: { ...row, ...frame, gap: normalize(8), padding: normalize(14) },
  verify: {
    flexDirection: 'row',
    gap: normalize(2),
    height: normalize(36),
    paddingHorizontal: normalize(10),
  },
});
