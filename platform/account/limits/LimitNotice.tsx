/*
 * Draws the card that the limit notices share: a picture, a message and one button in a blurred
 * popup. It keeps no state and does not know which limit was reached, since the caller passes the
 * finished message and both callbacks.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { BlurPopup } from '@platform/ui/BlurPopup';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';

interface Props {
  picture: ImageSourcePropType;
  message: string;
  /**
   * Runs when the button is pressed. It has to close the notice itself, because the card does not
   * call `onClose` afterwards.
   */
  onPress: () => void;
  /**
   * Runs when the popup is dismissed. Being separate from `onPress`, it lets the time limit notice
   * record a confirmation for the button alone.
   */
  onClose: () => void;
}

export function LimitNotice({ picture, message, onPress, onClose }: Props) {
  return (
    <BlurPopup onDismiss={onClose}>
      <LinearGradient colors={COLORS.missionGradient} style={styles.card}>
        <Image source={picture} style={styles.picture} />
        <VXText style={styles.message} type={fontType.BC_16} weight={FONTS.medium}>
          {message}
        </VXText>
        <GradientButtonWithLoader
          buttonLabel={textsOf('responsibleGaming')('okay')}
          customButtonContainerStyle={styles.button}
          onButtonPress={onPress}
        />
      </LinearGradient>
    </BlurPopup>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: normalize(12),
    padding: normalize(24),
    paddingTop: normalize(32),
    borderTopWidth: 1,
    borderColor: PALETTE.line,
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
  },
  picture: { width: normalize(88), height: normalize(88), resizeMode: 'contain' },
  message: { maxWidth: normalize(280), textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: normalize(8) },
});
