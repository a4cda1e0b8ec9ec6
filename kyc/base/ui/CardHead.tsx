import type { ReactNode } from 'react';
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import type { ColorRole, TextVariant } from '../theme/theme';
import { Icon, type IconSize } from './Icon';
import { Text } from './Text';

interface CardFrameProps {
  hasError?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Border and background of a document's card. The border is red after an error. */
export function CardFrame({ hasError, style, children }: CardFrameProps) {
  const { errorRed, stroke, cardBackground } = useTheme().colors;
  const colors = { borderColor: hasError ? errorRed : stroke, backgroundColor: cardBackground };
  return <View style={[styles.frame, colors, style]}>{children}</View>;
}

interface CardHeadProps {
  icon?: ImageSourcePropType;
  iconSize?: IconSize;
  title?: string;
  titleVariant?: TextVariant;
  /** Shown right after the title. */
  tag?: ReactNode;
  info?: string;
  infoVariant?: TextVariant;
  infoColor?: ColorRole;
  /** Shown at the right end of the row. */
  children?: ReactNode;
  /** Called for a press on the row, except on a button in `children`. */
  onPress?: () => void;
  /**
   * Whether `children` contain a button. Screen readers then offer that button instead of the row.
   */
  hasButton: boolean;
  style?: StyleProp<ViewStyle>;
}

/** First row of a card: icon, title and info text, and `children` for the action. */
export function CardHead({
  icon,
  iconSize = 's',
  title,
  titleVariant = 'h2Bold',
  tag,
  info,
  infoVariant,
  infoColor,
  children,
  onPress,
  hasButton,
  style,
}: CardHeadProps) {
  const content = (
    <>
      <Icon src={icon} variant={iconSize} />
      <View style={styles.heading}>
        <View style={styles.title}>
          <Text accessibilityRole="header" style={styles.shrinking} variant={titleVariant}>
            {title}
          </Text>
          {tag}
        </View>
        {info ? (
          <Text color={infoColor} variant={infoVariant}>
            {info}
          </Text>
        ) : null}
      </View>
      {children}
    </>
  );
  return onPress ? (
    <TouchableOpacity
      accessibilityLabel={title}
      accessibilityRole={hasButton ? undefined : 'button'}
      accessible={!hasButton}
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.row, style]}
    >
      {content}
    </TouchableOpacity>
  ) : (
    <View style={[styles.row, style]}>{content}</View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    borderWidth: 1,
    borderRadius: responsivePX(12),
    padding: responsivePX(11),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsivePX(10), minHeight: 32 },
  heading: { flex: 1 },
  // A tag that doesn't fit beside the title wraps to the next line.
  title: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: responsivePX(6),
  },
  shrinking: { flexShrink: 1 },
});
