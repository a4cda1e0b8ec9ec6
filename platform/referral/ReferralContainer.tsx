/*
 * Decides from the remote configuration whether the player gets the referral screen or a centred
 * notice. The check comes before `ReferralRoot` is mounted, so a blocked screen neither loads
 * referral data nor runs the effects of that component.
 */
import type { ScreenProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { getReferralConfig, type ReferralConfig } from './config';
import { ReferralRoot } from './ReferralRoot';

/** Shows the referral screen, or only a notice if the remote configuration has disabled it. */
export default function ReferralContainer(props: ScreenProps<'InviteFriends'>) {
  // A configuration without `referralBlock` counts as not blocked.
  const { referralBlock = {} } = getReferralConfig();
  return referralBlock.isBlocked ? (
    <View style={styles.screen}>
      <BlockScreen {...referralBlock} />
    </View>
  ) : (
    <ReferralRoot {...props} />
  );
}

/**
 * Fills its parent but brings no background of its own; the container above adds that. Without
 * `imageUri` it falls back to the tinted alert icon, and an empty or missing `desc` leaves out the
 * second text.
 */
export function BlockScreen({ title, desc, imageUri }: ReferralConfig['referralBlock']) {
  return (
    <View style={styles.notice}>
      {imageUri ? (
        <Image source={{ uri: imageUri }} style={styles.picture} />
      ) : (
        <Image source={platformImages.alert} style={styles.picture} tintColor={COLORS.purple18} />
      )}
      <VXText style={styles.text} type={fontType.BC_14}>
        {title}
      </VXText>
      {desc ? (
        <VXText style={styles.text} type={fontType.BC_10}>
          {desc}
        </VXText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.bodyColor },
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(15),
    padding: normalize(32),
  },
  picture: { width: normalize(50), height: normalize(50) },
  text: { textAlign: 'center' },
});
