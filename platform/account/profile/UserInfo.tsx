import { languagesJson, textsOf } from '@platform/config/languages';
import { rupeeSymbol } from '@platform/core/constants';
import { navigate } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { isFreeApp } from '@platform/core/utils/build';
import { getFormattedAmount } from '@platform/core/utils/format';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { CdnImages } from '@platform/ui/CdnImages';
import { platformImages } from '@platform/ui/images';
import { LineIcon, type LineIconName } from '@platform/ui/LineIcon';
import { COLORS, FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { GradContainerButton } from '@platform/ui/typedButtons';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ProfileEvents } from '../events';
import { AddressCard } from './AddressCard';
import { shareInvitation, verifyKyc } from './actions';
import { StatisticIcon } from './StatisticIcon';
import type { TotalSummary } from './statistics';

const text = textsOf('profileNew');

/** Who the player is, what is missing of him, and his figures of a lifetime. */
export function UserInfo({ total }: { total: TotalSummary }) {
  const profile = useSelector(({ profileStore }: PlatformState) => profileStore);
  const isFree = isFreeApp();
  return (
    <View style={styles.block}>
      <Band {...profile} />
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
          onPress={() => navigate(PlatformRoutes.ADD_MAIL)}
          text={text('completeVerifyEmail')}
        />
      )}
      <Totals {...total} />
    </View>
  );
}

type BandProps = Pick<
  PlatformState['profileStore'],
  'displayName' | 'mobileNumber' | 'emailId' | 'isKycVerified' | 'profileImage'
>;

function Band({ displayName, mobileNumber, emailId, isKycVerified, profileImage }: BandProps) {
  return (
    <ImageBackground
      imageStyle={styles.pattern}
      source={{ uri: CdnImages.profilePatternBg }}
      style={styles.band}
    >
      <Image
        source={profileImage ? { uri: profileImage } : platformImages.defaultProfile}
        style={styles.avatar}
      />
      <View style={styles.names}>
        <VXText numberOfLines={1} type={fontType.BC_18} weight={FONTS.semiBold}>
          {displayName}
        </VXText>
        {isKycVerified && (
          <View style={styles.verified}>
            <LineIcon color={COLORS.green9} name="circle-check" size={normalize(12)} />
            <VXText color="#8DF0C3" type={fontType.BC_10} weight={FONTS.medium}>
              {text('kycVerified')}
            </VXText>
          </View>
        )}
        <VXText color={COLORS.white9} numberOfLines={1} type={fontType.BC_10}>
          {`${mobileNumber} ${emailId ? `| ${emailId}` : ''}`}
        </VXText>
      </View>
      <RoundButton
        label={languagesJson.getValue('headerTitle', 'editProfile')}
        name="pencil"
        onPress={() => navigate(PlatformRoutes.UPDATE_PROFILE)}
      />
    </ImageBackground>
  );
}

interface RoundButtonProps {
  label: string;
  name: LineIconName;
  onPress: () => void;
}

function RoundButton({ label, name, onPress }: RoundButtonProps) {
  return (
    <RippleSurface
      accessibilityLabel={label}
      hitSlop={normalize(6)}
      onPress={onPress}
      style={styles.round}
    >
      <LineIcon name={name} size={normalize(16)} />
    </RippleSurface>
  );
}

function DeleteEntry() {
  const open = () => {
    navigate(PlatformRoutes.DELETE_ACCOUNT);
    trackAnalyticsEvent(EventCategory.PROFILE, ProfileEvents.MPF_DELETE_BUTTON_PRESSED);
  };
  return (
    <RippleSurface accessibilityLabel="Delete Account" onPress={open} style={styles.entry}>
      <Image source={platformImages.ic_delete_white} style={styles.bin} />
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
  colors: readonly [string, string];
  isStrong?: boolean;
  onPress: () => void;
}

function Prompt({ text: body, label, colors, isStrong = false, onPress }: PromptProps) {
  return (
    <LinearGradient colors={colors} end={{ x: 1, y: 0 }} start={{ x: 0, y: 0 }} style={styles.card}>
      <VXText style={styles.fill} type={fontType.BC_11}>
        {body}
      </VXText>
      <GradContainerButton
        accessibilityLabel={label}
        colors={isStrong ? COLORS.gradientButtonDefault : ['#48306C', '#372454']}
        containerStyle={styles.verify}
        onPress={onPress}
      >
        <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
          {label}
        </VXText>
        <LineIcon name="chevron-right" size={normalize(14)} />
      </GradContainerButton>
    </LinearGradient>
  );
}

function Totals({ gamesplayed, winning }: TotalSummary) {
  const isFree = isFreeApp();
  return (
    <LinearGradient colors={COLORS.missionGradient} style={styles.totals}>
      {gamesplayed !== undefined && gamesplayed >= 0 && (
        <View style={styles.total}>
          <StatisticIcon size={32} type="TOTAL_GAMES" />
          <VXText color={COLORS.white14} type={fontType.BC_10}>
            {text('totalGamesPlayed')}
          </VXText>
          <VXText type={fontType.BC_18} weight={FONTS.semiBold}>
            {gamesplayed}
          </VXText>
        </View>
      )}
      {!isFree && (
        <>
          <View style={styles.divider} />
          <View style={styles.total}>
            <StatisticIcon size={32} type="TOTAL_WINNINGS" />
            <VXText color={COLORS.white14} type={fontType.BC_10}>
              {text('totalWinnings')}
            </VXText>
            <VXText color={COLORS.yellow14} type={fontType.BC_18} weight={FONTS.semiBold}>
              {rupeeSymbol + getFormattedAmount(winning)}
            </VXText>
          </View>
          <RoundButton label="Share" name="share" onPress={() => void shareInvitation(winning)} />
        </>
      )}
    </LinearGradient>
  );
}

const frame = { borderWidth: 1, borderColor: COLORS.jacarta, borderRadius: normalize(10) } as const;
const row = { flexDirection: 'row', alignItems: 'center', gap: normalize(12) } as const;

const styles = StyleSheet.create({
  block: { gap: normalize(12) },
  fill: { flex: 1 },
  band: {
    ...row,
    ...frame,
    minHeight: normalize(96),
    padding: normalize(14),
    overflow: 'hidden',
    backgroundColor: '#3C2274',
  },
  pattern: { resizeMode: 'cover' },
  avatar: {
    width: normalize(66),
    height: normalize(66),
    borderWidth: normalize(2),
    borderColor: '#8A63C9',
    borderRadius: normalize(33),
  },
  names: { flex: 1, gap: normalize(3) },
  verified: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: normalize(4),
    paddingHorizontal: normalize(6),
    paddingVertical: normalize(2),
    borderRadius: normalize(10),
    backgroundColor: '#04462B',
  },
  round: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(34),
    height: normalize(34),
    borderWidth: 1,
    borderColor: '#6B4E99',
    borderRadius: normalize(17),
    backgroundColor: '#2A1C42',
  },
  entry: { ...row, ...frame, padding: normalize(14), backgroundColor: '#24143C' },
  bin: { width: normalize(18), height: normalize(18) },
  card: { ...row, ...frame, gap: normalize(8), padding: normalize(14) },
  verify: {
    flexDirection: 'row',
    gap: normalize(2),
    height: normalize(36),
    paddingHorizontal: normalize(10),
  },
  totals: { ...frame, flexDirection: 'row', padding: normalize(14) },
  total: { flex: 1, gap: normalize(4) },
  divider: { width: 1, marginRight: normalize(14), backgroundColor: COLORS.jacarta },
});
