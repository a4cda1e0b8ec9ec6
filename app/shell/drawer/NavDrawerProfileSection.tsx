/*
 * Draws the strip at the top of the drawer: the player's picture and name, which lead to the
 * profile, and a button that closes the menu. It keeps no state and passes both presses to
 * callbacks from its parent.
 */
import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Column, Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

interface Props {
  closeDrawer: () => void;
  onClickProfile: () => void;
  userName?: string;
  /**
   * Null, undefined and an empty string all count as no picture: the image then gets no source,
   * only its fallback.
   */
  profileImage?: string | null;
}

export function NavDrawerProfileSection({
  closeDrawer,
  onClickProfile,
  userName,
  profileImage,
}: Props) {
  // The two touch areas are siblings, not nested, so closing the menu doesn't also open the
  // profile.
  return (
    <Row style={styles.strip}>
      <TouchableView
        onPress={onClickProfile}
        accessibilityLabel={`My Profile, ${userName}`}
        style={styles.profile}
      >
        <View style={styles.ring}>
          <Image
            source={profileImage ? { uri: profileImage } : undefined}
            fallback={lobbyImages.fallbackProfileImage}
            width={normalize(46)}
            height={normalize(46)}
            borderRadius={normalize(23)}
            resizeMode="cover"
          />
        </View>
        <Column style={styles.names}>
          <Text weight="semibold" fontSize={20} lineHeight={normalize(26)} numberOfLines={1}>
            {userName}
          </Text>
          <Row contentGravity="flex-start" gap={normalize(4)}>
            <Text fontSize={10} lineHeight={normalize(14)} color={PALETTE.link}>
              My Profile
            </Text>
            <Image
              source={lobbyImages.rightArrowProfile}
              width={normalize(12)}
              height={normalize(12)}
            />
          </Row>
        </Column>
      </TouchableView>
      <TouchableView onPress={closeDrawer} accessibilityLabel="Close menu" hitSlop={normalize(6)}>
        <Image source={lobbyImages.hamburgerClose} width={normalize(36)} height={normalize(36)} />
      </TouchableView>
    </Row>
  );
}

/**
 * The ring adds 2 of padding and 1.5 of border on each side of the 46 wide picture, which makes
 * 53. Its radius of 27 is just over half of that, so it stays a circle; a larger picture needs a
 * larger radius. React Native doesn't shrink views by default, so both profile and names need
 * flexShrink: without it a long name could push the close button out of the strip instead of being
 * cut to one line.
 */
const styles = StyleSheet.create({
  strip: { paddingHorizontal: normalize(16), paddingVertical: normalize(12), gap: normalize(12) },
  profile: { flexDirection: 'row', alignItems: 'center', gap: normalize(11), flexShrink: 1 },
  ring: {
    padding: normalize(2),
    borderWidth: normalize(1.5),
    borderColor: '#8A63C9',
    borderRadius: normalize(27),
  },
  names: { flexShrink: 1 },
});
