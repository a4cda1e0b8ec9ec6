/*
 * Supplies small coloured labels for cards: a message band with an optional icon, and status tags
 * with fixed texts. The tags share `Tag`, which takes its colours from the current theme and
 * derives a translucent background from one of them, whereas the message band has a fixed
 * background that callers can override by style.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { ColorRole, TextVariant } from '@kyc/base/theme/theme';
import { Icon } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { changeColorOpacity } from '../colors';

export interface MessageProps {
  message: string;
  /** URL of an icon before the text. */
  iconUri?: string;
  /** Default "h5Regular". */
  textVariant?: TextVariant;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A line of text with a coloured background. The default colours are those of a warning. */
export function MessageComponent({
  message,
  iconUri,
  textVariant = 'h5Regular',
  containerStyle,
  textStyle,
}: MessageProps) {
  return (
    <View style={[styles.message, containerStyle]}>
      {iconUri ? <Icon src={{ uri: iconUri }} variant="xxs" /> : null}
      <Text color="warningYellow" style={[styles.messageText, textStyle]} variant={textVariant}>
        {message}
      </Text>
    </View>
  );
}

interface TagProps {
  text: string;
  /**
   * A role in the theme and not a colour value, so the tag follows a change of theme.
   */
  color: ColorRole;
  /** Colour of the translucent background. Default: the colour of the text. */
  tint?: ColorRole;
}

function Tag({ text, color, tint = color }: TagProps) {
  const { colors } = useTheme();
  return (
    <Text
      color={color}
      style={[styles.tag, { backgroundColor: changeColorOpacity(colors[tint], 0.1) }]}
      variant="h5Bold"
    >
      {text}
    </Text>
  );
}

export const InProgressTagComponent = () => <Tag color="warningYellow" text="IN-PROGRESS" />;
/**
 * Unlike the other tags, this one takes its background from another role than its text.
 */
export const VerifiedTagComponent = () => (
  <Tag color="successGreen" text="VERIFIED" tint="primary" />
);
export const FailedTagComponent = () => <Tag color="errorRed" text="FAILED" />;

/**
 * `flexShrink` lets a long message wrap beside its icon, while a short one keeps its own width.
 * The radius of a tag is large compared with its height, which makes the ends round, and
 * `overflow` clips the background to them.
 */
const styles = StyleSheet.create({
  message: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    borderRadius: responsivePX(8),
    paddingHorizontal: responsivePX(8),
    paddingVertical: responsivePX(6),
    backgroundColor: 'rgba(248, 217, 28, 0.1)',
  },
  messageText: { flexShrink: 1 },
  tag: {
    overflow: 'hidden',
    borderRadius: responsivePX(100),
    paddingHorizontal: responsivePX(8),
    paddingVertical: responsivePX(1.5),
    textAlign: 'center',
  },
});
