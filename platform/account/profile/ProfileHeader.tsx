/*
 * Draws the band with the player's picture, name and contact data on a patterned background. It
 * gets all values as props and doesn't read the store itself. The edit button only navigates to
 * the screen for changing the profile, so a new name shows here once the parent passes it in.
 */
import { languagesJson, textsOf } from '@platform/config/languages';
import { navigate } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { LineIcon } from '@platform/ui/LineIcon';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { ImageBackground, StyleSheet, View } from 'react-native';
import { frame, row } from './cardFrame';
import { RoundButton } from './RoundButton';

/**
 * Takes the field types from the store's profile, so a change of a type there reaches this
 * component at compile time.
 */
type Props = Pick<
  PlatformState['profileStore'],
  'displayName' | 'mobileNumber' | 'emailId' | 'isKycVerified' | 'profileImage'
>;

/** Shows the player's name, picture, mobile number and email, with a button to edit the name. */
export function ProfileHeader({
  displayName,
  mobileNumber,
  emailId,
  isKycVerified,
  profileImage,
}: Props) {
  // Missing contact data is removed before joining, so a player with only a mobile number sees no
  // stray separator. A `null` picture becomes `undefined`, since `uri` accepts no `null`, and
  // `fallback` supplies the default picture. The name and the contact line are each limited to one
  // line, so long values don't make the band higher.
  return (
    <ImageBackground
      imageStyle={styles.pattern}
      source={{ uri: CdnImages.profilePatternBg }}
      style={styles.band}
    >
      <Image
        fallback={platformImages.defaultProfile}
        source={{ uri: profileImage ?? undefined }}
        style={styles.avatar}
      />
      <View style={styles.names}>
        <VXText
          numberOfLines={1}
          style={styles.besideEdit}
          type={fontType.BC_18}
          weight={FONTS.semiBold}
        >
          {displayName}
        </VXText>
        {isKycVerified && (
          <View style={styles.verified}>
            <LineIcon color={COLORS.green9} name="circle-check" size={normalize(12)} />
            <VXText color="#8DF0C3" type={fontType.BC_10} weight={FONTS.medium}>
              {textsOf('profileNew')('kycVerified')}
            </VXText>
          </View>
        )}
        <VXText color={COLORS.white9} numberOfLines={1} type={fontType.BC_10}>
          {[mobileNumber, emailId].filter(Boolean).join(' | ')}
        </VXText>
      </View>
      <View style={styles.edit}>
        <RoundButton
          label={languagesJson.getValue('headerTitle', 'editProfile')}
          name="pencil"
          onPress={() => navigate(PlatformRoutes.UPDATE_PROFILE)}
        />
      </View>
    </ImageBackground>
  );
}

/**
 * `besideEdit` keeps the name clear of the button: that is 34 wide and ends where the names column
 * ends, so a margin of 40 leaves a gap of 6. Change it together with the size in `RoundButton`. In
 * `band`, the later properties override equal ones from `row` and `frame`. The radius of `avatar`
 * is half its width, which makes it a circle.
 */
const styles = StyleSheet.create({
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
  besideEdit: { marginRight: normalize(40) },
  // The button overlaps the texts, because mobile number and email need the full width.
  edit: { position: 'absolute', top: normalize(14), right: normalize(14) },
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
});
