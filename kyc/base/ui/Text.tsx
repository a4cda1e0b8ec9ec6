/*
 * Draws text in the theme's fonts and colours, and builds links on top of that. `HyperLink` passes
 * its props through `Text`, so both share the same defaults.
 */
import { openLink } from '@device/links/links';
import { textForRole } from '@device/views/textForRole';
import type { TextProps as SystemTextProps } from 'react-native';
import { useTheme } from '../theme/context';
import type { ColorRole, TextVariant } from '../theme/theme';

export interface TextProps extends SystemTextProps {
  /** Default "h3Regular". */
  variant?: TextVariant;
  /** Default "primaryText". */
  color?: ColorRole;
}

/**
 * Props and `style` of the caller come after the defaults and can override them, including the
 * font scaling.
 */
export function Text({ variant = 'h3Regular', color = 'primaryText', style, ...rest }: TextProps) {
  const { colors, typography } = useTheme();
  const SystemText = textForRole(rest);
  return (
    <SystemText
      allowFontScaling={false}
      {...rest}
      style={[typography[variant], { color: colors[color], includeFontPadding: false }, style]}
    />
  );
}

export interface HyperLinkProps extends TextProps {
  url: string;
}

/** A link that opens `url` outside the app. */
export function HyperLink({ url, style, ...rest }: HyperLinkProps) {
  // `onPress` follows the caller's props and replaces theirs. If the link can't be opened, the
  // press has no effect.
  const { primary } = useTheme().colors;
  return (
    <Text
      accessibilityRole="link"
      {...rest}
      onPress={() => openLink(url).catch(() => {})}
      style={[{ color: primary, textDecorationLine: 'underline' }, style]}
    />
  );
}
