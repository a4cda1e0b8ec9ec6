/*
 * Lays a row over the top of its parent, with a label on the left and a button on the right.
 * `isDownloading` only selects how the button looks and is announced: both variants call
 * `onClose`, and nothing here touches the download itself.
 */
import { normalize } from '@platform/core/screen';
import { CloseButton } from '@platform/ui/CloseIcon';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

/**
 * Marks the screen that offers the paid app as an advertisement, and adds a button to leave it. A
 * running download continues in the background.
 */
export function AdFrame({
  isDownloading,
  onClose,
}: {
  isDownloading: boolean;
  onClose: () => void;
}) {
  // With its outline the circle reaches from 0.5 to 37.5, so it just fits the view box of 38.
  return (
    <View style={styles.frame}>
      <VXText style={styles.label} type={fontType.BC_10} weight={FONTS.semiBold}>
        Ad
      </VXText>
      {isDownloading ? (
        <RippleSurface accessibilityLabel="Go on in the background" hitSlop={8} onPress={onClose}>
          <Svg height={38} viewBox="0 0 38 38" width={38}>
            <Circle cx={19} cy={19} fill="#3A2464" r={18} stroke="#6B4E99" />
            <Path
              d="M19 12v13M13 19.5l6 6 6-6"
              fill="none"
              stroke="#FFFFFF"
              strokeLinecap="round"
              strokeWidth={1.9}
            />
          </Svg>
        </RippleSurface>
      ) : (
        <CloseButton onPress={onClose} />
      )}
    </View>
  );
}

/**
 * The frame is as wide as its parent apart from the margins. "box-none" lets touches between the
 * label and the button through to the content below, while the button still receives its own.
 * "flex-start" keeps the label from being stretched to the height of the button.
 */
const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: normalize(12),
    left: normalize(14),
    right: normalize(14),
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  label: {
    paddingHorizontal: normalize(6),
    paddingVertical: normalize(1),
    borderRadius: normalize(4),
    borderWidth: 1,
    borderColor: '#FFFFFF80',
  },
});
