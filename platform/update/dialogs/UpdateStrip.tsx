/*
 * Draws a small update offer that slides in at the lower left of the screen. It holds no state:
 * the caller supplies the label, the optional title and picture, and the handlers for the update
 * button and the cross.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { UpdateButton } from '@platform/ui/featurePopup/UpdateButton';
import { Image } from '@platform/ui/Image';
import { withWrap } from '@platform/ui/popups';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';

/** Above the tab bar, at the left edge: the buttons of the battles are at the right edge. */
const POSITION = { bottom: normalize(60), left: 0, width: normalize(196) };
/**
 * Also sets how far the cross rises above the box: 34 * 0.72 is about 24, so only the lowest 10 or
 * so overlap it. The `viewBox` has the same size, which puts the centre of the drawing at 17.
 */
const CLOSE_ICON_SIZE = 34;

interface Props {
  /**
   * Without an address no image is drawn, and the title takes the full width.
   */
  picture?: string;
  /**
   * An empty title counts as missing too, and is replaced by the default text.
   */
  title?: string;
  buttonText: string;
  /**
   * Disables only the update button. The cross still works, so the player can dismiss the offer
   * while an update is running.
   */
  disabled?: boolean;
  onPress: () => void;
  onClose: () => void;
}

function Strip({ picture, title, buttonText, disabled, onPress, onClose }: Props) {
  // Looked up on each render, unlike the titles that `FlexibleUpdate` reads once when its module
  // loads.
  const text = textsOf('appUpdate');
  return (
    <Animated.View entering={FadeInDown} style={styles.strip}>
      <RippleSurface accessibilityLabel="Close" hitSlop={8} onPress={onClose} style={styles.cross}>
        <Svg height={CLOSE_ICON_SIZE} viewBox="0 0 34 34" width={CLOSE_ICON_SIZE}>
          <Circle cx={17} cy={17} fill="#FFFFFF" r={17} />
          <Path
            d="M12 12 22 22M22 12 12 22"
            stroke={COLORS.night}
            strokeLinecap="round"
            strokeWidth={2}
          />
        </Svg>
      </RippleSurface>
      <View style={styles.head}>
        {picture ? <Image source={{ uri: picture }} style={styles.picture} /> : null}
        <VXText
          color={COLORS.night}
          style={styles.title}
          type={fontType.BC_12}
          weight={FONTS.semiBold}
        >
          {title || text('updateStateText')}
        </VXText>
      </View>
      <VXText color={COLORS.grey16} type={fontType.BC_10}>
        {text('downloadText')}
      </VXText>
      <UpdateButton
        disabled={disabled}
        fontSize={12}
        label={buttonText}
        onPress={onPress}
        style={styles.button}
      />
    </Animated.View>
  );
}

/** Small box that offers an update. The player can use the screen behind it. */
export const UpdateStrip = withWrap(Strip);

/**
 * Only the top right corner is rounded, because the left side touches the screen edge. `flex: 1`
 * on the title makes a long text wrap beside the picture.
 */
const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    ...POSITION,
    gap: normalize(8),
    padding: normalize(12),
    borderTopRightRadius: normalize(10),
    backgroundColor: '#FFFFFF',
    boxShadow: '0 -2px 10px rgba(0, 0, 0, 0.25)',
  },
  cross: { position: 'absolute', top: -CLOSE_ICON_SIZE * 0.72, left: normalize(10) },
  picture: { width: normalize(32), height: normalize(32), resizeMode: 'contain' },
  head: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  title: { flex: 1 },
  button: { paddingVertical: normalize(8) },
});
